namespace LudoMivel.Game.Legacy;

/// <summary>Drives the one-page shop panel. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopFunctionalController : Component
{
    public int wyvornCoins;

    public void RefreshWyvornCoinsLabel() { }
}
