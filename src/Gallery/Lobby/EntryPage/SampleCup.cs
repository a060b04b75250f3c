/*
 * Build lays out one cup page through a GameModePage frame, gathers the parts in a CupForm and
 * wires the clicks. The frame must come first, because the small helpers for items, lines, texts
 * and buttons go through it. Two popups and a confirmation sheet are built hidden under the same
 * node, and Opens links the buttons that show or hide them. The finished form is wrapped as
 * Prototype, which is then applied on each late update.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Gallery;

/// <summary>A cup's page with a made-up event, and everything that opens over it.</summary>
public sealed class SampleCup : Component, IGameModePage
{
    /// <summary>
    /// Two entrants stand here against the three podium rows that Build makes, so the last row has
    /// no entrant to show.
    /// </summary>
    static readonly CupShown.CupEvent Event = new("Weekend Cup", null, 0, 1, "2 free attempts", "Saturday, 18:00", "D",
        "GMD", "25,000", [new("Awa", "412", 1), new("Musa", "398", 2)]);

    /// <summary>
    /// Null until Build runs. Build assigns it before calling any helper, since they all
    /// dereference it.
    /// </summary>
    GameModePage frame = null!;

    /// <summary>
    /// Stays null until the last statement of Build, so a late update that comes earlier does
    /// nothing.
    /// </summary>
    public GameModePrototypeLayout? Prototype { get; private set; }

    public void Build()
    {
        frame = new(Node, "Mivel Cup", "Play your best. Climb the rankings.");
        var (hero, bar, body, podium) = (frame.Card("Hero"), Item("TabBar"), frame.Card("Event"), frame.Card("Podium"));
        // The badge is 26 high and its face gets a radius of 13, half of that, which rounds its
        // ends fully.
        var (section, badge) = (frame.Section("Section", ""), frame.Page.Placed(body, "Badge", 17, 16, 120, 26));
        frame.Art(hero, "Modes/mivelCup");
        // Tabs follows the order of the enum's values, and the loop below indexes it with
        // (int)tab, so CupTab has to count up from 0 without gaps. Pages is indexed too: 0 is the
        // rules popup and 1 the leaderboard. Each podium row has three labels at one height,
        // starting at x 60, 300 and 17.
        var form = new CupForm
        {
            Shown = new(CupTab.Live, Event),
            Hero = hero.Box,
            TabBar = bar.Box,
            Tabs = [.. Enum.GetNames<CupTab>().Select(name => Button(bar.Item(name + "Tab"), name))],
            EntrySection = section.Row.Box,
            SectionTitle = section.Title,
            SectionHint = section.Hint,
            Body = body.Box,
            Card = new(Line(body, 1), Line(body, 2), Text(badge.Filled("Word"), align: TextAlign.Center),
                frame.Page.Face(badge, radius: 13), Line(body, 3), Line(body, 4), Line(body, 5), Line(body, 6),
                [.. Enumerable.Range(0, 3).Select(i => (Line(podium, i, 60), Line(podium, i, 300), Line(podium, i)))]),
            Podium = podium.Box,
            Extra = Item("Extra").Box,
            Details = frame.Card("Details").Box,
            Rules = frame.RulesCard("How to play", "Rules, scoring and prizes").Box,
            Leaderboard = Button(Item("LeaderButton"), "Leaderboard"),
            Prizes = Button(Item("PrizeButton"), "Prize tiers"),
            Refresh = Button(Item("RefreshButton"), "Refresh"),
            Primary = frame.Action,
            ResultsAction = Button(frame.Page.Placed(frame.Dock, "ResultsButton", 20, 10, 390, 50), "Leaderboard"),
            Pages = [Popup("RulesPopup", isRules: true), Popup("LeaderPopup", isRules: false)],
            Confirmation = Confirmation(),
        };
        frame.Action.Node.GetBelow<Label>(inactive: true)!.Text = "Join";
        // Each click replaces Shown with a new value for its own tab. Upcoming carries a null
        // event, so whatever reads Shown must cope with that.
        foreach (var tab in Enum.GetValues<CupTab>())
            form.Tabs[(int)tab].Clicked.Add(() => form.Shown = new(tab, tab == CupTab.Upcoming ? null : Event));
        Opens(form.Rules.Node.Get<Button>()!, form.Pages[0].Overlay, true);
        Opens(form.Leaderboard, form.Pages[1].Overlay, true);
        Opens(form.Primary, form.Confirmation.Overlay, true);
        Prototype = frame.Around(form);
    }

    protected override void OnLateUpdate() => Prototype?.Apply();

    /// <summary>
    /// Both popups share one layout, and isRules picks what its single card holds: two rules texts,
    /// or one leaderboard row of four. Part adds a label as it is called, and only the chosen
    /// branch calls it, so the card gets no labels of the other kind.
    /// </summary>
    CupPopupPage Popup(string name, bool isRules)
    {
        var overlay = Node.Filled(name).Hidden().Tint(AppVisualPalette.NavyBottom, takesHits: true).Node;
        var safe = overlay.Filled("Safe");
        var (scroll, footer) = (safe.Item("List"), safe.Item("Foot"));
        var content = scroll.Filled("Viewport").Clipped().Topped("Content", 0);
        Opens(Button(frame.Page.Filled(footer, "CloseButton", 20, 20, 20, 10), "Close"), overlay, false);
        var card = frame.Page.Face(content.Item("Card")).Node;
        Label Part(string text) => card.Item("Part").Say(text, 36, Font.Regular, White, TextAlign.TopLeft);
        return new(overlay, safe.Box, safe.Item("Head").Box, footer.Box,
            scroll.Add<ScrollView>(view => (view.Viewport, view.Content) = (content.Box.Parent, content.Box)),
            isRules ? [new(card.Box, Part("Rules"), Part("Your best valid score counts on the leaderboard."))] : [])
        {
            IsRules = isRules,
            Rows = isRules ? null : [new(card.Box, Part("01"), Part("Awa"), Part("Gambia"), Part("412"))],
        };
    }

    /// <summary>
    /// Cancel and Confirm both do no more than hide the overlay, so confirming enters nothing.
    /// </summary>
    CupConfirmation Confirmation()
    {
        var overlay = Node.Filled("Confirmation").Hidden().Tint(new(0, 0, 0, 0.7f), takesHits: true).Node;
        var safe = overlay.Filled("Safe");
        var sheet = frame.Page.Face(safe.Item("Sheet")).Node;
        var (cancel, confirm) = (Button(sheet.Item("CancelButton"), "Cancel"), Button(sheet.Item("Yes"), "Confirm"));
        Opens(cancel, overlay, false);
        Opens(confirm, overlay, false);
        return new(overlay, safe.Box, sheet.Box, Text(sheet.Item("Question"), "2 free attempts"), cancel, confirm);
    }

    Node Item(string name) => frame.Content.Item(name);

    /// <summary>
    /// Rows are 40 apart and 30 high, from 20 down: row 3 starts at 140. The width is 373 - x, so
    /// the right edge stays at 373 wherever the line starts; x 300 leaves 73.
    /// </summary>
    Label Line(Node card, int row, float x = 17) =>
        Text(frame.Page.Placed(card, "Line", x, 20 + 40 * row, 373 - x, 30));

    Label Text(Node node, string text = "", TextAlign align = TextAlign.Left) =>
        frame.Text(node, text, 14, 600, White, align);

    Button Button(Node node, string caption)
    {
        var button = frame.Page.Button(node, 14);
        node.GetBelow<Label>(inactive: true)!.Text = caption;
        return button;
    }

    /// <summary>
    /// Sets a fixed state instead of toggling it, so a repeated click changes nothing.
    /// </summary>
    static void Opens(Button button, Node overlay, bool open) => button.Clicked.Add(() => overlay.Active = open);
}
