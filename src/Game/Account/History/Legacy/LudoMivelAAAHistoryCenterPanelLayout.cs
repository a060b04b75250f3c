namespace LudoMivel.Game.Legacy;

/// <summary>Repairs the scroll views of the tabbed history panel. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAHistoryCenterPanelLayout : Component
{
    public bool applyOnEnable = true;

    public static void Apply(Node panel) { }

    public static void RepairScrollStructure(Node panel) { }
}
