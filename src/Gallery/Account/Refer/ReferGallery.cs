/*
 * Lists the older refer-and-earn and rewards screens as named entries, and builds one of them, the
 * V3 refer page, itself. An entry only holds a function, so nothing is built until that function
 * is called. BuildV3 makes the main page and two inner panels, with Texts and Buttons filling the
 * cards and rows, and returns the finished panel so that YellowRewards can repaint it.
 */
using static LudoMivel.Gallery.RealHome;
using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Gallery;

/// <summary>The older refer-and-earn and rewards screens.</summary>
public static class ReferGallery
{
    const string V3 = "ReferEarnV3";

    /// <summary>
    /// The Yellow refer entry runs BuildV3 first and passes on its panel, so a changed node name in
    /// BuildV3 also has to be changed in YellowRewards.Refer, which finds nodes by name.
    /// </summary>
    public static readonly SceneEntry[] Entries =
    [
        new("Legacy.Refer.V3", _ => BuildV3()),
        new("Legacy.Refer.Yellow", _ => YellowRewards.Refer(BuildV3())),
        new("Legacy.Refer.Stacked", _ => StackedRefer.Build()),
        new("Legacy.Refer.Cards", _ => OlderRewards.Cards()),
        WithPanel("Legacy.Rewards.Tabs", TabbedRewards.OnTheBinder),
        new("Legacy.Rewards.DirectTabs", _ => TabbedRewards.WithDirectTabs()),
        new("Legacy.Rewards.Yellow", _ => YellowRewards.Centre()),
    ];

    /// <summary>
    /// Answers a panel that is already active; whatever a caller does to it happens on a live
    /// screen.
    /// </summary>
    static Node BuildV3()
    {
        Stage.Input();
        var canvas = Stage.Canvas("ReferCanvas");
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        var panel = canvas.Panel("ReferEarnPanel", "Refer & Earn").Carrying<LudoMivelAAAReferEarnV3Controller>();
        var controller = panel.Add<LudoMivelAAAReferEarnPanelController>();
        App.Back.Add(controller, BackRanks.UtilityScene, controller.TryHandleBack);
        panel.Item(V3 + "Root");
        panel.Holding(page =>
        {
            Texts(page.Card(V3 + "Hero"), "StatusPillText", "HeroSubtitle", "QualifiedText", "EarnedText");
            var code = page.Card(V3 + "CodeCard");
            code.Prose("ReferEarnReferCodeText", "—", 64, Font.Bold, GoldRim);
            Buttons(code.Item("ShareActions"), ("ReferEarnCopyCodeButton", "Copy"),
                ("ReferEarnShareLinkButton", "Copy link"), ("ReferEarnShareWhatsAppButton", "Share"));
            Texts(page.Card(V3 + "ProgressCard"), "ProgressLabel", "MilestoneProgressText");
            var next = Texts(page.Card(V3 + "NextMilestoneCard"), "MilestoneRewardText");
            // The left and right edges are both 0, so the fill starts with no width, as an empty
            // bar.
            next.Item("Track").High(24).Tint(NavyBottom).Node.Between(V3 + "MilestoneFill", 0, 0, 0, 1).Tint(GoldRim);
            Buttons(page.Item(V3 + "NavigationRow"), (V3 + "HowButton", "How it works"),
                (V3 + "MilestonesButton", "Milestones"));
            Texts(page.Card(V3 + "IntegrityNote"), "IntegrityText");
            RewardsReferScene.ApplyCodeSheet(panel, panel.ScaledPage(), page.Item("ReferEarnApplyCodeEntryButton")
                .High(110).Button(SurfaceLook.NavyButton, "HAVE A REFERRAL CODE?  APPLY IT"));
        });
        Inner("How", "How it works", "HowStep1", "HowStep2", "HowStep3", "HowStep4", "HowNote");
        Inner("Milestones", "Milestones", "ActivePillText", "MilestoneInvitedValue", "MilestoneJoinedValue",
            "MilestoneQualifiedValue", "MilestoneEarnedValue");
        panel.Active = true;
        return panel;

        // The panel comes with a back button named after itself, such as
        // ReferEarnV3HowPanelBackButton. It is renamed to ReferEarnV3HowBackButton, without the
        // "Panel", and must exist, as the result of the search is used unchecked.
        void Inner(string name, string title, params string[] texts) => panel.Panel($"{V3}{name}Panel", title)
            .With(inner => inner.FindBelow(inner.Name + "BackButton")!.Name = $"{V3}{name}BackButton")
            .Holding(page => Texts(page.Card($"{V3}{name}Card"), texts).Item($"{V3}{name}PanelContent").Column());
    }

    /// <summary>
    /// Adds one empty paragraph for each name, prefixed with V3, and answers the same card so that
    /// calls can be chained.
    /// </summary>
    static Node Texts(Node card, params string[] names)
    {
        foreach (var name in names)
        {
            // The first word found inside the name becomes a caption above the paragraph, and case
            // counts. MilestoneEarnedValue gets "Earned", while HeroSubtitle matches none of the
            // four and gets no caption.
            var caption = Array.Find(["Invited", "Joined", "Qualified", "Earned"], name.Contains);
            if (caption is not null) card.Prose("Caption", caption, 28, Font.Bold, GoldRim);
            card.Paragraph(V3 + name, "", 38);
        }
        return card;
    }

    /// <summary>
    /// Turns the node into a row of fixed height, in which the buttons share the width equally.
    /// Names are used as given, so callers add any prefix themselves.
    /// </summary>
    static void Buttons(Node row, params (string Name, string Caption)[] buttons)
    {
        row.High(110).Row(20);
        foreach (var (name, caption) in buttons) row.Item(name).Share(1).Button(SurfaceLook.NavyButton, caption);
    }
}
