using static LudoMivel.Game.Legacy.LudoMivelAAAHistoryCenterPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the history that is built in code laid out; see "Legacy.History.Built".</summary>
[Single]
public sealed class LudoMivelAAAHistoryCenterPanelLayoutDriver()
    : PanelLayoutDriver(HasFunctionalHistoryLayout, ApplyHistoryLayout)
{
    protected override bool FollowsResizing => !IsPending && !LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly;
}
