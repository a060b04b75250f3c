/*
 * Builds the contest pieces that the normal screens do not show by themselves. The panels of home
 * come from OlderCupPanels and are placed through PanelOfHome, while the start overlay, the
 * countdown and the titles are built here on a canvas from Page. The builders make the nodes first
 * and then hand them to the contest components or wire their buttons.
 */
using static LudoMivel.Gallery.RealHome;

namespace LudoMivel.Gallery;

/// <summary>The pieces of the contests' screens that no player meets, and their older generations.</summary>
public static class CupGallery
{
    public static readonly SceneEntry[] Entries =
    [
        new("Cup.StartOverlay", _ => BuildStartOverlay()),
        new("Cup.Countdown", _ => BuildCountdown()),
        PanelOfHome("Legacy.Cup.Hero", Routes.LocalCup, OlderCupPanels.WithHero),
        PanelOfHome("Cup.Polished", Routes.LocalCup, OlderCupPanels.Polished),
        PanelOfHome("Legacy.Cup.Grid", Routes.GlobalCombat, OlderCupPanels.WithGrid),
        PanelOfHome("Cup.Polished.Grid", Routes.GlobalCombat, OlderCupPanels.PolishedGrid),
        new("Legacy.Cup.Titles", _ => BuildTitles()),
    ];

    static Node Page()
    {
        Stage.Input();
        return Stage.Canvas("CupCanvas").Backed();
    }

    static void BuildStartOverlay()
    {
        var panel = Page().Filled("GlobalCombatPanel");
        // The two buttons looked up below are not made in this method, so the look and the
        // controller must both be in place before the search, which throws if a name is missing.
        CupLook.Cyan.Apply(panel);
        var controller = panel.Add<LudoMivelAAAGlobalCombatPanelController>(added => added.BakedSceneMode = true);
        panel.FindBelow("CombatV5RulesButton")!.Get<Button>()!.Calling(controller.OpenRulesPanel);
        // The Live tab is borrowed as a way into the start flow, and its label is changed to
        // match. No event is passed.
        panel.FindBelow("CombatEventTabLive")!.Get<Button>()!.Calling(() => controller.ShowStartFlow(null));
        panel.FindBelow("CombatEventTabLive")!.GetBelow<Label>()!.Text = "Start";
        panel.Add<OnlyALook>();
    }

    /// <summary>The short countdown line and the rules that rise over the panel.</summary>
    static void BuildCountdown()
    {
        var page = Page();
        var texts = page.Filled("Texts", 60, 60, 60, 200).Column(24);
        // The right side runs from left to right and each call adds a line, so the order of the
        // texts is also their order on the page. The last two start empty.
        texts.Add<LudoMivelGlobalCombatUiMirror>(mirror =>
            (mirror.timerLabelText, mirror.timerValueText, mirror.smallTimerText, mirror.heroLiveBadgeText) =
            (Text("STARTS IN"), Text("02:10:05"), Text(""), Text("")));
        var open = texts.Item("Open").High(110).FilledButton("Rules", CupLook.Cyan.Accent, CupLook.Cyan.Ink);

        var overlay = page.Filled("Rules");
        var card = overlay.Drawer("Backdrop", CupLook.Cyan.Hero);
        card.Lines("Body", "Only your highest valid score is ranked", 34, Color.White);
        var close = card.Item("Close").High(110).FilledButton("Close", CupLook.Cyan.Accent, CupLook.Cyan.Ink);
        // Open and close are two buttons of this page, and the third is the drawer's backdrop. It
        // must be a direct child of the overlay and carry a Button, or there is nothing to tap
        // beside the card.
        page.Add<LudoMivelGlobalCombatRulesDropup>(rules =>
            (rules.overlayRoot, rules.openButton, rules.closeButton, rules.backdropButton) =
            (overlay, open.Get<Button>(), close.Get<Button>(), overlay.MaybeChild("Backdrop")!.Get<Button>()));

        Label Text(string text) =>
            texts.Item("Line").High(60).Lettered(text, 44, Color.White, TextAlign.Left);
    }

    /// <summary>
    /// Stacks one row for each title style and then the tab and button states, all in one column
    /// for comparison.
    /// </summary>
    static void BuildTitles()
    {
        var page = Page().Filled("Titles", 60, 60, 60, 120).Column(24).Carrying<OnlyALook>();
        Title().Add<LudoMivelLocalCupExactPrototypeTitleV2>();
        Title().Add<LudoMivelLocalCupTitleNewLineV1>();
        Title().Add<LudoMivelLocalCupTitle3DClassicStyleV1>();
        var raised = Title().Carrying<LudoMivelLocalCupTitle3DV1>();
        // The depth copy goes into the title's row, not into the title, and is moved ahead of it
        // among the row's children.
        raised.Parent!.Item("CupTitleDepth3D").Carrying<Label>().MoveFirst();

        // The node's own words are made clear and four layers stand in for them: two lines, 90
        // apart, each with a dark copy 5 lower. The dark copy comes first in each pair, so the
        // bright one follows it. The layers start without text.
        var separate = Title().Carrying<LudoMivelLocalCupSeparateTitleClassicParityV1>();
        separate.Get<Label>()!.Color = Color.Clear;
        var layers = separate.Filled("MivelCupTitleVisual");
        foreach (var (down, ink) in ((float, string)[])[(5, "#6F2C00"), (0, "#FFFFFF"), (95, "#6F2C00"),
            (90, "#FFD400")])
            layers.Topped("Layer", 90, down).Write("", 72, Font.Bold, Color.Hex(ink));

        Button("Live").Add<LudoMivelLocalCupTabStateV1>().SetActiveState(true);
        Button("Rules").Add<LudoMivelLocalCupButtonStateV1>();
        Button("Join Now")
            .Add<LudoMivelLocalCupButtonStateV1>().Role = LudoMivelLocalCupButtonStateV1.VisualRole.PrimaryCta;

        // Every title has a row of its own, and the returned node is the label inside it, which is
        // where the style components go.
        Node Title() =>
            page.Item("Row").High(190).Filled("CupTitleText").Write("Mivel Cup", 72, Font.Bold, Color.White).Node;

        // The face is the returned node and the words are a child named Label, so a state
        // component sits on the face.
        Node Button(string text) => page.Item(text).High(110).RoundFace(Color.Black, 32).Pressable()
            .With(button => button.Filled("Label").Lettered(text, 36, Color.White));
    }
}
