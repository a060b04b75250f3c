namespace LudoMivel.Game;

/// <summary>Marks a shop that its builder has laid out and styled, so that no pass does.</summary>
[Single]
public sealed class LudoMivelMivelShopFreshLayoutMarker : Component, IScreenOwner
{
    public ScreenKind Screen => ScreenKind.Page;

    public static bool Marks(Node panel) => panel.Get<LudoMivelMivelShopFreshLayoutMarker>() is not null
        || panel.MaybeBelow("MivelShopFreshAuthoredRoot") is not null;

    public bool StyleText(Label text) => true;
}
