namespace LudoMivel.Game.Legacy;

/// <summary>Lays out the shop panel with two tab pages. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAMivelShopPanelLayout : Component
{
    public static void Apply(Node panel) { }

    public static void RepairScrollStructure(Node panel) { }

    public static void RefreshOffersTab(Node panel) { }

    public void ApplyAgain() { }
}
