namespace LudoMivel.Game.Legacy;

/// <summary>Lays out the history panel that is built in code. Its passes: Not built yet.</summary>
public static class LudoMivelAAAHistoryCenterPanelLayoutUtility
{
    public static bool HasFunctionalHistoryLayout(Node panel) => Array.TrueForAll(
        ["HistoryFunctionalRoot", "HistoryCenterPanelChrome", "HistoryActivityCard"],
        name => panel.MaybeBelow(name) is not null);

    public static void ApplyHistoryLayout(Node panel, bool scrollToTop) { }

    public static void EnsureHistoryHeaderButtons(Node panel) { }
}
