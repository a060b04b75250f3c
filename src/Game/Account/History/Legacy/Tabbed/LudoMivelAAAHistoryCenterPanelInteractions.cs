namespace LudoMivel.Game.Legacy;

/// <summary>Gives the buttons of the tabbed history the usual press effects; see "Legacy.History.Tabs".</summary>
[Single]
public sealed class LudoMivelAAAHistoryCenterPanelInteractions : Component
{
    public void Install() => LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnPanel(Node);

    protected override void OnEnable() => Install();
}
