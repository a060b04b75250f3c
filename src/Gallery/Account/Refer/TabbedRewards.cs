/*
 * Builds a rewards centre with a daily tab and a refer tab, and offers it in two set-ups. Build
 * makes the shared tree of nodes, with Daily and Refer filling one tab each and Lines, Key,
 * Figures and Rows making the repeated parts. OnTheBinder adds two overlays and a controller, and
 * leaves showing the panel to its caller. WithDirectTabs makes its own canvas, adds the binder,
 * view and layout driver, shows the panel and then wires the tabs. Most labels start empty, so
 * their words have to be written after the build.
 */
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The rewards centre with two tabs, under the names by which it is laid out and written.</summary>
static class TabbedRewards
{
    /// <summary>
    /// Unlike WithDirectTabs, this makes no canvas and no backend client; it builds on the layer it
    /// is given and answers the panel.
    /// </summary>
    public static Node OnTheBinder(Node layer)
    {
        var panel = Build(layer);
        RewardsCentre.Overlay(panel, "RewardsCenterClaimOverlay", "RewardsCenterClaimRewardButton", "Claim reward");
        RewardsCentre.Overlay(panel, "RewardsCenterShareOverlay", "RewardsCenterShareNowButton", "Share");
        return panel.Carrying<LudoMivelAAARewardsCenterPanelController>();
    }

    /// <summary>
    /// The order matters: the components go on before the panel is made active, the tabs are bound
    /// and coloured once it is, and the first tab is chosen at the end.
    /// </summary>
    public static void WithDirectTabs()
    {
        Stage.Input();
        var canvas = Stage.Canvas("RewardsCanvas").Carrying<SelfStyled>();
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        var panel = Build(canvas);
        panel.Carrying<LudoMivelAAARewardsCenterPanelBackendBinder>().Carrying<TabbedRewardsView>()
            .Carrying<LudoMivelAAARewardsCenterPanelLayoutDriver>().Carrying<OnlyALook>().Active = true;
        // The binder is looked up when the button is pressed, and the outcome of the claim is
        // dropped by the empty callback.
        panel.Maybe<Button>("RewardsCenterClaimButton")
            .Wire(() => panel.Get<LudoMivelAAARewardsCenterPanelBackendBinder>()!.ClaimDailyReward((_, _) => { }));
        LudoMivelAAARewardsCenterDirectTabBinder.Bind();
        foreach (var tab in panel.FindBelow("RewardsCenterTabRow")!.AllBelow<Button>())
        {
            // The tab on show is switched off.
            (tab.TargetGraphic!.Color, tab.Colors) = (Color.White, new()
            {
                Normal = NavyTop, Hover = NavyTop, Selected = NavyTop, Pressed = NavyBottom,
                Disabled = Color.Hex("#8A6512"),
            });
            // A press on a tab also brings the layout up to date and scrolls back to the top, so a
            // new tab does not open halfway down.
            tab.Calling(() =>
                LudoMivelAAARewardsCenterPanelLayoutUtility.EnsureRewardsLayoutVisible(panel, scrollToTop: true));
        }
        // Daily is the tab that Build leaves visible, so the first choice agrees with the nodes as
        // they were made.
        LudoMivelAAARewardsCenterDirectTabBinder.ShowTab("daily");
    }

    /// <summary>
    /// Node names are the link to the code that fills and drives the screen, so renaming one here
    /// can cut it off without a compile error.
    /// </summary>
    static Node Build(Node layer) => layer.Panel("RewardsCenterPanel", "Rewards Center").Holding(page =>
    {
        page.Item("RewardsFunctionalRoot");
        var tabs = page.Item("RewardsCenterTabRow").High(110).Row(20);
        foreach (var name in (string[])["Daily", "Refer"])
            tabs.Item("RewardsCenterTab_" + name).High(110).Share(1).Tint(NavyTop, corner: 22).Node.Tappable().Node
                .Filled("Label").Write(name, 40, Font.Bold, Text);
        var hero = page.Card("RewardsSummaryHero");
        Lines(hero, ("Eyebrow", 32), ("PanelSummaryTitle", 66), ("PanelSummarySub", 34));
        // The caption stands until something else writes to the label; no claim state is read
        // here.
        Key(hero, "RewardsCenterClaimButton", "CHECKING", Color.Black);
        Lines(hero.Item("RewardsStreakPill").Column(), ("Label", 32));
        Daily(page.Item("RewardsCenterDailyPanel").Topped("RewardsDailyScrollGrid", 0));
        // Only this tab's panel starts hidden, so that the two do not show together before a tab
        // is chosen.
        Refer(page.Item("RewardsCenterReferPanel").Hidden().Topped("RewardsReferScrollGrid", 0));
    });

    static void Daily(Node grid)
    {
        var today = grid.Card("RewardsTodayWideCard");
        Lines(today, ("RewardsTodayAmount", 72), ("RewardsTodayNote", 32));
        var track = today.Item("RewardsDayTrack").Row(10);
        // Days count from 1 up to and including RewardsCard.Week, giving RewardsDay1, RewardsDay2
        // and so on. Lines writes to the left, so the labels are centred afterwards; inactive ones
        // are included because the panel may not be showing yet.
        for (var day = 1; day <= RewardsCard.Week; day++)
            Lines(track.Item($"RewardsDay{day}").High(150).Tint(Color.Clear, corner: 18)
                .Node.Column(6, Alignment.Center),
                ("Amount", 26), ("Unit", 22)).AllBelow<Label>(inactive: true)
                    .ForEach(text => text.Align = TextAlign.Center);
        Key(today, "RewardsCenterCopyCodeButton", "Copy referral code", Text);
        Key(today, "RewardsCenterShareInviteButton", "Share invite", Text);
        Figures(grid.Card("RewardsNextClaimCard").Item("RewardsNextClaimStats"), "RewardsNextClaimAvailable",
            "RewardsNextClaimStreak");
        Rows(grid.Card("RewardsTasksCard").Item("RewardsTaskList"), "RewardsTaskLogin", "RewardsTaskPracticeWin",
            "RewardsTaskInvite");
        Rows(grid.Card("RewardsRecentCard").Item("RewardsRecentList"), "RewardsRecentDay2", "RewardsRecentPractice");
    }

    static void Refer(Node grid)
    {
        Lines(grid.Card("RewardsReferCodeCard"), ("RewardsCenterReferCodeText", 72));
        Figures(grid.Card("RewardsReferProgressCard").Item("RewardsReferSummaryRow"), "RewardsReferSummaryRow_A",
            "RewardsReferSummaryRow_B", "RewardsReferSummaryRow_C");
        // Stays hidden with empty labels, as a pattern of a friend's row: rank, then title over
        // subtitle, then value. The middle part takes the width that is left.
        var friend = grid.Item("RewardsReferRowTemplate").Hidden().High(150).Row(24).Padded(24)
            .Surface(SurfaceLook.Navy).Node;
        Lines(friend.Item("Rank").Column(), ("Label", 36));
        Lines(friend.Item("Copy").Column().Share(1), ("Title", 36), ("Sub", 28));
        Lines(friend, ("Value", 36));
    }

    static Node Lines(Node parent, params (string Name, float Size)[] lines)
    {
        foreach (var (name, size) in lines)
            parent.Item(name).High(size * 1.3f)
                .Write("", size, size < 36 ? Font.Regular : Font.Bold, Text, TextAlign.Left);
        return parent;
    }

    static void Key(Node parent, string name, string text, Color ink) => parent.Item(name).High(100)
        .Tint(NavyTop, corner: 22).Node.Tappable().Node.Filled("Label").Write(text, 36, Font.Bold, ink);

    /// <summary>
    /// Each name becomes a centred column with a Label over a Value, both empty, and the columns
    /// then stand side by side in a row.
    /// </summary>
    static void Figures(Node row, params string[] names)
    {
        foreach (var name in names) Lines(row.Item(name).Column(8, Alignment.Center), ("Label", 28), ("Value", 48));
        row.Row(20);
    }

    /// <summary>
    /// Makes tappable rows of a glyph, a title over a subtitle, and a side text. The side text goes
    /// straight into the row, while the other two get columns of their own.
    /// </summary>
    static void Rows(Node list, params string[] names)
    {
        foreach (var name in names)
        {
            var row = list.Item(name).Row(24).Padded(24).Tint(NavyBottom, corner: 22).Node.Tappable().Node;
            Lines(row.Item("LiIcon").Column(), ("Glyph", 44));
            Lines(row.Item("LiMain").Column(), ("LiTitle", 36), ("LiSub", 28));
            Lines(row, ("LiSide", 32));
        }
        list.Column();
    }
}
