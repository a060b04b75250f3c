namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the one-page shop panel laid out. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopPanelLayoutDriver : Component
{
    public void ConfigureBakedMivelShopSceneMode(bool enabled) { }
}
