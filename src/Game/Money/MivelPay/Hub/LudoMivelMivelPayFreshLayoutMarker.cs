namespace LudoMivel.Game;

/// <summary>Marks a page of the services that its builder has laid out and styled, so that no pass does.</summary>
[Single]
public sealed class LudoMivelMivelPayFreshLayoutMarker : Component, IScreenOwner
{
    public ScreenKind Screen => ScreenKind.Page;

    public bool StyleText(Label text) => true;
}
