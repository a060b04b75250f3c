using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// What the prototype layout replaced; shown in "Legacy.History.Comfort".
public static partial class HistorySceneLooks
{
    static void InstallOlderLook(Node node)
    {
        LudoMivelAAAHistoryActionButtonRuntime.ConfigureAction(node);
        if (node.Get<HistoryReferenceTheme>() is not null) node.GetOrAdd<HistoryIconConsistency>();
        if (node.Name == "HistoryDetailSheet") node.GetOrAdd<HistoryReceiptPolish>();
        if (node.Name == "HistoryFilterSheet") node.GetOrAdd<HistoryFilterPanelPolish>();
    }
}
