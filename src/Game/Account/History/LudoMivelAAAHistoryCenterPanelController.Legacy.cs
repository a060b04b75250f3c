using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The tabbed panel, which the timeline replaced; shown in "Legacy.History.Tabs".
public sealed partial class LudoMivelAAAHistoryCenterPanelController
{
    HistoryTabbedPanel Tabbed => field ??= new(this, Binder);

    /// <summary>Before the binder's first load, which the lists draw.</summary>
    void PrepareTabbed()
    {
        Node.GetOrAdd<LudoMivelAAAHistoryCenterPanelLayout>();
        Node.GetOrAdd<HistoryLists>();
    }
}
