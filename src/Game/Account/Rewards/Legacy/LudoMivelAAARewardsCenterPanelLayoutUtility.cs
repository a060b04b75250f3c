/*
 * Lays out the tabbed rewards panel with computed positions. EnsureRewardsLayoutVisible first
 * gives the cards their table heights through Block, then lets RewardsCardRepairs size their
 * insides, then stacks the Daily and Refer lists, and last the outer scroll content. That order
 * matters, because Stack reads the preferred heights that the earlier steps leave on the blocks.
 * Sizes are written unscaled and pass through Rf.
 */
using Common = LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Stacks the cards of the tabbed rewards centre by hand, at the heights of a table.
/// <see cref="LudoMivelAAARewardsCenterV3Controller"/> replaced it; shown in "Legacy.Rewards.Tabs".
/// </summary>
public static class LudoMivelAAARewardsCenterPanelLayoutUtility
{
    const string Hero = "RewardsSummaryHero", ReferHero = "RewardsReferSummaryHero";
    const float ContentSpacing = 12, NoteHeight = 48;

    static readonly Dictionary<string, float> Heights = new()
    {
        ["RewardsTodayWideCard"] = 256, ["RewardsNextClaimCard"] = 132, ["RewardsTasksCard"] = 276,
        ["RewardsRecentCard"] = 199, ["RewardsCenterNote"] = NoteHeight, ["RewardsDayTrack"] = 58, [Hero] = 220,
        [ReferHero] = 126, ["RewardsReferCodeCard"] = 118, ["RewardsReferProgressCard"] = 108,
        ["RewardsReferShareStack"] = 154, ["RewardsReferHowCard"] = 290, ["RewardsReferCenterNote"] = NoteHeight,
    };

    /// <summary>
    /// Stack gives these neither a position nor room, even when they are active.
    /// </summary>
    static readonly string[] Unstacked =
    [
        "RewardsFunctionalRoot", "RewardsCenterTabs", "RewardsTopSummaryRow", "RewardsReferEmptyState",
        "RewardsReferRowTemplate",
    ];

    public static float Rf(float px) => Common.Scaled(px);

    /// <summary>
    /// Set by key, so joining again replaces the entry instead of adding a second.
    /// </summary>
    public static void Join() => PanelHooks.Current.Layouts["RewardsCenterPanel"] =
        new(EnsureRewardsLayoutVisible) { When = HasFunctionalRewardsLayout };

    /// <summary>
    /// The three nodes must all be there; a null panel compares null with 3 and gives false.
    /// </summary>
    public static bool HasFunctionalRewardsLayout(Node? panel) =>
        panel?.EachNamed("RewardsFunctionalRoot", "RewardsCenterPanelChrome", Hero).Count() == 3;

    public static void EnsureRewardsLayoutVisible(Node panel, bool scrollToTop)
    {
        if (!HasFunctionalRewardsLayout(panel)) return;
        foreach (var hero in panel.EachNamed(Hero, ReferHero))
            LudoMivelAAATextEmojiSupport.ApplyAllInChildren(hero, cleanPrices: false);
        Common.LayoutChromeAndScrollViewport(panel, "RewardsCenterPanelChrome", "RewardsCenterPanelHeader",
            Common.PadTop, Common.PadBottom, Common.PadX, Common.ChromeScrollGap);
        Common.FixFunctionalHeaderTitleWrap(panel.MaybeBelow("RewardsCenterPanelHeaderTitleWrap")?.Box, Rf(180));
        Common.FixFunctionalHeaderIconButtons(panel.MaybeBelow("RewardsCenterPanelHeader"), Rf(42));
        // Names missing from the panel give null, which Block ignores, so one table serves panels
        // that lack some cards.
        foreach (var (name, height) in Heights) Block(panel.MaybeBelow(name), Rf(height));
        RewardsCardRepairs.Apply(panel);
        SanitizeRewardsHeroChrome(panel);
        foreach (var tab in (string[])["Daily", "Refer"])
        {
            // The nested list must lose its own scrolling first; its parent then takes the full
            // stacked height, so that the outer scroll moves everything.
            Common.FlattenNestedListScroll(panel, $"Rewards{tab}ListScroll", $"Rewards{tab}ScrollGrid");
            if (panel.MaybeBelow($"Rewards{tab}ScrollGrid") is { } grid) Block(grid.Parent, Stack(grid));
        }
        // Without an outer scroll or its content there is nothing left to stack, and the cards
        // keep the sizes set so far.
        if (Common.ResolveOuterPanelScroll(panel) is not { Content: { } content } scroll) return;
        Stack(content.Node);
        if (scrollToTop) Common.SafeScrollToTop(scroll);
    }

    public static void SanitizeRewardsHeroChrome(Node panel)
    {
        foreach (var hero in panel.EachNamed(Hero, ReferHero)) Common.RepairHeroSummaryRow(hero);
        RewardsCardRepairs.Hero(panel.MaybeBelow(Hero));
        RewardsCardRepairs.HardenClaimButton(panel.MaybeBelow("RewardsCenterClaimButton"));
        // Names are lowered before the test, so "HeroGlow" and "heroglow" both go. Inactive
        // pictures are included, as they could be shown later.
        foreach (var picture in panel.AllBelow<Picture>(inactive: true))
            if (picture.Node.Name.ToLowerInvariant().HoldsAny("glow", "sheen", "shine", "flare", "bloom"))
                picture.Node.Hidden().Destroy();
    }

    internal static void Block(Node? block, float height)
    {
        // A height of about zero leaves the block as it is, which is also what happens to the
        // parent of an empty list.
        if (block == null || height <= 0.01f) return;
        // Follows the chain of "Inner" children, so that no fitter on the way down works against
        // the height set here.
        for (var inner = block; inner is not null; inner = inner.MaybeChild("Inner")) inner.Unfit();
        block.Box.HangFromTop().SizeDelta = new(0, height);
        block.Box.AskForRow(height);
    }

    /// <summary>Answers how high it has become.</summary>
    static float Stack(Node stack)
    {
        Common.FinalizeManualScrollContent(stack.Box.HangFromTop());
        var y = 0f;
        foreach (var block in stack.Children)
        {
            if (!block.Active || Unstacked.Contains(block.Name)) continue;
            // A block without a preferred height is given a note's height, so it still takes up
            // room.
            var height = block.Get<LayoutHint>() is { PreferredHeight: > 0.01f } hint ? hint.PreferredHeight
                : Rf(NoteHeight);
            Block(block, height);
            // Positions run downwards and are therefore negative. Unscaled, blocks of 132 and 48
            // lie at 0 and -144, and the total is 192.
            block.Box.Position = new(0, -y);
            y += height + Rf(ContentSpacing);
        }
        // The loop adds a gap after the last block too, which is taken off here; an empty stack
        // would give -12 and is held at 0.
        var total = Math.Max(0, y - Rf(ContentSpacing));
        stack.Box.SizeDelta = new(0, total);
        return total;
    }
}
