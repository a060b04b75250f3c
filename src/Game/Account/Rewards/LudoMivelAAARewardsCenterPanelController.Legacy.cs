/*
 * Runs the two-tab layout, which is used when the node has no RewardsCenterV3Root below it. The
 * controller's OnWake calls EquipOlderCentre, which ties the claim button to the binder's
 * StateChanged, selects the daily tab and adds the components that fill, animate and lay out the
 * page. Later tab changes come through SelectTab to ShowDailyTab.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The centre with two tabs, which the V3 controller's pages replaced; shown in "Legacy.Rewards.Tabs".
public sealed partial class LudoMivelAAARewardsCenterPanelController
{
    /// <summary>
    /// The looks are fixed, with Daily drawn as the selected tab, because choosing "refer" leaves
    /// for another screen and never selects a tab here.
    /// </summary>
    static readonly (string Name, Color Fill, Color Border, Color Text)[] TabLooks =
    [
        ("RewardsCenterTab_Daily", Color.Hex("#FFD21E"), Color.Clear, Color.Hex("#141414")),
        ("RewardsCenterTab_Refer", Color.White.WithAlpha(0.055f), Color.White.WithAlpha(0.08f), Color.Hex("#C9C3CC")),
    ];

    bool IsRewardsCenterV3Layout => Node.MaybeBelow("RewardsCenterV3Root") is not null;

    void EquipOlderCentre()
    {
        Backend.StateChanged += ShowOlderClaim;
        // Called once by hand, since the event reports later changes and not the present state.
        ShowOlderClaim();
        ShowDailyTab(scrollToTop: false);
        Node.GetOrAdd<TabbedRewardsView>();
        Node.GetOrAdd<LudoMivelAAARewardsCenterPanelInteractions>();
        Node.GetOrAdd<LudoMivelAAARewardsCenterPanelLayoutDriver>();
    }

    void ShowDailyTab(bool scrollToTop)
    {
        foreach (var (name, fill, border, text) in TabLooks)
        {
            var tab = Node.MaybeBelow(name);
            tab?.Get<Picture>()?.Color = fill;
            tab?.Get<Outline>()?.Color = border;
            tab?.GetBelow<Label>(inactive: true)?.Color = text;
        }
        Node.MaybeBelow("RewardsCenterDailyPanel")?.Active = true;
        Node.MaybeBelow("RewardsCenterReferPanel")?.Active = false;
        Node.MaybeBelow("RewardsTopSummaryRow")?.Active = true;
        // Setting up passes false; opening the panel or tapping the tab passes true.
        if (scrollToTop) Node.AllBelow<ScrollView>().ForEach(LudoMivelAAAFinalPrototypeLayoutCommon.SafeScrollToTop);
    }

    void ShowOlderClaim()
    {
        foreach (var name in (string[])["RewardsCenterClaimButton", "RewardsCenterClaimCard"])
            Node.MaybeBelow(name)?.Get<Button>()?.Interactable = Backend.CanClaimDaily;
        // Failed and Unavailable share the last word. The button can be pressed in no state but
        // Claimable, so the other words tell why it is dead.
        Node.SetText("RewardsCenterClaimButton", Backend.State switch
        {
            RewardsState.SignedOut => "Sign In",
            RewardsState.Claiming => "CLAIMING...",
            RewardsState.Checking => "CHECKING",
            RewardsState.Claimed => "CLAIMED",
            RewardsState.Claimable => "Claim Now",
            _ => "UNAVAILABLE",
        });
    }
}
