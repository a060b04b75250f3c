/*
 * Builds the layers that lie over a contest's panel: schedule drawer, information pages or sheets,
 * start overlay and toast. Steps hands out named actions, and a layer comes into being when its
 * action is run. Layer makes the hidden root, then Sheet, Page or Phase lays out a part in it and
 * CupLists fills in the rows. Most texts start empty or with a placeholder. The parts are found
 * again by name, as CupSheets does with SheetOverlay and PanelScrim, so a renamed part must be
 * renamed there too.
 */
using static LudoMivel.Game.CupLook;
using static LudoMivel.Game.PanelTools;

namespace LudoMivel.Game;

/// <summary>What may lie over a contest's panel. All of it starts hidden.</summary>
public sealed class CupOverlays(CupLook look)
{
    /// <summary>
    /// Name becomes part of a node's name, such as ScheduleRow_Eventstarts, while Caption is just
    /// shown. A caption can change freely, a name cannot.
    /// </summary>
    static readonly (string Name, string Caption)[] ScheduleRows =
        [("Registration", "Registration"), ("Eventstarts", "Event starts"), ("Eventends", "Event ends")];

    /// <summary>
    /// Fills both the sheets and the local pages, so a change in CupLists shows in both.
    /// </summary>
    readonly CupLists lists = new(look);

    /// <summary>
    /// An iterator of deferred work: enumerating it builds nothing until a Run is called. A local
    /// contest yields Schedule, InformationPanels and Toast; another yields Schedule, the two
    /// Polish steps and Toast.
    /// </summary>
    public IEnumerable<(string Name, Action Run)> Steps(Node panel)
    {
        // Drawer returns the card above the backdrop, so Schedule writes into that card and not
        // into the layer.
        yield return ("Schedule", () => Schedule(Layer(panel, "V5ScheduleDrawer")
            .Drawer(look["V5ScheduleBackdropButton"], Card)));
        if (look.IsLocal)
            yield return ("InformationPanels", () => InformationPanels(Layer(panel, "InformationOverlay")));
        else
        {
            yield return ("PolishCombatSheetDrawers", () => PolishCombatSheetDrawers(panel));
            yield return ("PolishCombatStartOverlay", () => PolishCombatStartOverlay(panel));
        }
        yield return ("Toast", () => Layer(panel, "Toast").AcrossFoot(120, up: 230, sides: 72)
            .RoundFace(look.Emblem, 36).Edged(look.Accent)
            .Filled(look["ToastText"], 28, 8, 28, 8).Worded("", 30, Color.White, TextAlign.Center));
    }

    /// <summary>
    /// Makes the two sheets that CupSheets slides up. They lie hidden inside a hidden overlay, so
    /// both the overlay and a sheet must be activated before anything is seen.
    /// </summary>
    public void PolishCombatSheetDrawers(Node panel)
    {
        var overlay = Layer(panel, "SheetOverlay").Carrying<CupScreenOwner>();
        // The scrim starts clear because CupSheets darkens it as a sheet slides in. The tappable
        // node fills it, so a tap beside a sheet lands there.
        overlay.Filled(look["PanelScrim"]).Tint(Color.Clear).Node.Filled(look["PanelScrimButton"]).Tappable();
        var board = Sheet(overlay, "LeaderboardSheet", "Leaderboard");
        lists.Leaderboard(board.Filled("BodyScroll", 36, 36, 36, 150).Scrolling(14));

        var info = Sheet(overlay, "InfoSheet", look.Information.Title);
        // The title ends at 36 + 90 = 126 from the top, the tabs run from 150 to 240, and the body
        // starts at 262. Moving one means moving those below it.
        var tabs = info.Topped("Tabs", 90, down: 150, sides: 36).EnsureRow(14);
        foreach (var (name, text) in ((string, string)[])[("Tiers", "Prize tiers"), ("Rules", "Rules")])
            tabs.Item(look[$"InfoTab{name}Button"]).FixedHeight(90).Share(width: 1)
                .FilledButton(text, Color.Clear, Soft);
        var body = info.Filled(look["InfoBodyScroll"], 36, 36, 36, 262).Scrolling(18);
        // The summary goes straight into the body, while tiers and rules get a panel each, which
        // can be shown or hidden without touching the summary.
        lists.Summary(body);
        lists.Tiers(body.Item(look["InfoTiersPanel"]));
        lists.RuleCards(body.Item(look["InfoRulesPanel"]));
    }

    /// <summary>
    /// The three phases fill the same stage, one over the other. Waiting is left visible and the
    /// other two are hidden, so whoever moves on must hide one phase as it shows the next.
    /// </summary>
    public void PolishCombatStartOverlay(Node panel)
    {
        var overlay = Layer(panel, "StartOverlay").Carrying<FadeGroup>();
        // Takes hits so that taps do not reach the panel underneath.
        overlay.Tint(new(0.012f, 0.012f, 0.012f, 0.96f), takesHits: true);
        overlay.Topped(look["StartTopGlow"], 420).RoundFace(look.Accent.WithAlpha(0.18f));
        // What is kept as the stage is StageInner, not StartStage. Its inset of 6 leaves the outer
        // face visible as a rim, and its smaller radius follows the outer corner.
        var stage = overlay.Filled(look["StartStage"], 27, 27, 27, 27).RoundFace(look.Hero, 54)
            .Edged(look.Accent.WithAlpha(0.28f))
            .Filled("StageInner", 6, 6, 6, 6).RoundFace(Hex("#0C0C0C"), 49.5f);

        // Upper case by invariant rules, so that the player's language does not change the
        // letters; Turkish, for one, would turn "i" into a dotted capital.
        var waiting = Phase(stage, "Waiting", look.Kind.Name.ToUpperInvariant());
        waiting.Item("Orb").FixedHeight(200).Centred("WaitingOrb", 180, 180).RoundFace(look.Accent.WithAlpha(0.16f), 60)
            .Centred("Icon", 90, 90).Sign(LegalPrototypeIcon.Kind.Dice).Color = look.Accent;
        // Track gives the fill a right anchor of 0, so the bar is empty until that anchor is
        // moved; 0.4 would fill two fifths.
        waiting.Item("ProgressTrack").Track(look["ConnectProgressFill"], look.Accent);
        Step(waiting, look.IsLocal ? "Paid" : "Coins", "Entry confirmed", LegalPrototypeIcon.Kind.Wallet);
        Step(waiting, "Run", "Preparing your run", LegalPrototypeIcon.Kind.Target);
        Step(waiting, "Scene", "Opening the board", LegalPrototypeIcon.Kind.Dice);
        Close(waiting, "WaitingCloseButton");

        var countdown = Phase(stage, "Countdown", "STARTING").Hidden();
        // A line is 1.35 times its text size high, so this digit takes 260 × 1.35 = 351 of the
        // column.
        countdown.Line(look["CountdownText"], "3", 260, look.Accent, TextAlign.Center);
        countdown.Item(look["CountdownReplayButton"]).FixedHeight(110)
            .FilledButton("Restart countdown", look.Emblem, look.SoftAccent);
        Close(countdown, "CountdownCloseButton");
        Phase(stage, "Gameplay", "STARTING").Hidden()
            .Line("Title", "Opening the board", 44, Color.White, TextAlign.Center);
    }

    /// <summary>
    /// The hiding of a whole layer happens here. Sheets, pages and the later phases hide themselves
    /// as well, so showing a layer does not reveal them.
    /// </summary>
    Node Layer(Node panel, string part) => panel.Renew(panel, look[part]).Box.Stretch().Node.Hidden();

    void Schedule(Node card)
    {
        card.Line("Title", "Event schedule", 46, Color.White);
        foreach (var (name, caption) in ScheduleRows)
        {
            var row = card.Item(look["ScheduleRow_" + name]).FixedHeight(104).Glass(31.5f);
            // Anchors are shares of the row's width: the label ends at 38% and the value starts at
            // 40%, so the two cannot overlap however wide the card is.
            row.Between("Label", 0.04f, 0, 0.38f, 1).Lettered(caption, 28, Muted, TextAlign.Left);
            row.Between("Value", 0.4f, 0, 0.96f, 1).Lettered("", 30, Color.White, TextAlign.Right);
        }
        Close(card, "V5ScheduleCloseButton");
    }

    /// <summary>
    /// Three hidden pages in one overlay. The variables hold each page's scrolling column, which is
    /// what Page returns, so items added to them scroll with the rest.
    /// </summary>
    void InformationPanels(Node overlay)
    {
        overlay.Tint(Night, takesHits: true);
        var prizes = Page(overlay, "PrizeTiersPanel");
        var terms = prizes.Item("Terms").EnsureRow(18);
        terms.Stat("Pool", "PRIZE POOL", "CupPrizeTiersPoolValueText", look.SoftAccent);
        terms.Stat("Entry", "ENTRY FEE", "CupPrizeTiersEntryValueText", Color.White);
        terms.Stat("Status", "STATUS", "CupPrizeTierStatus", Color.White);
        lists.Tiers(prizes.Item("CupPrizeTiersList"));
        var board = Page(overlay, "LeaderboardPanel");
        board.Lines("CupLeaderboardPanelSubtitle", "", 28, Soft);
        lists.Leaderboard(board);
        var rules = Page(overlay, "RulesPanel");
        lists.RulesHero(rules.Item("CupRulesV5Hero"));
        lists.Summary(rules);
        lists.RuleCards(rules.Item("CupInfoRulesPanel"));
        // Page returned the column, so the page itself is looked up by its full name. The Page
        // call for RulesPanel must therefore come first, and look must turn that name into
        // CupRulesPanel.
        lists.RuleRows<LudoMivelLocalCupRulesV5Controller>(overlay.MaybeChild("CupRulesPanel")!, rules);
        rules.Item("WholeDocumentLink").FixedHeight(117)
            .FilledButton("Read the full document", look.Emblem, look.SoftAccent)
            .Add<LegalButtonLink>(link => link.url = Sites.Current.LegalPage("local-cup"));
    }

    /// <summary>A whole page with a header; what comes back is the column that scrolls.</summary>
    Node Page(Node overlay, string name)
    {
        var page = overlay.Filled(look[name]).Hidden().Carrying<SafeAreaFitter>();
        var header = page.Topped("Heading", 121.5f, 100, 36).EnsureRow(27);
        header.Item(look[name + "CloseButton"]).FixedSize(99, 99).Glass(31.5f).Pressable().Filled("Label")
            .Lettered("‹", 56, Color.White);
        var titles = header.Copy("Titles", 0);
        titles.Line("PanelEyebrow", "", 23, look.SoftAccent, spacing: 3.6f);
        titles.Line("PanelTitle", "", 44, Color.White);
        // The heading ends at 100 + 121.5 = 221.5 from the top, so the scrolling part starts at
        // 240 to stay clear of it.
        return page.Filled("PageScroll", 33, 0, 33, 240).Scrolling(18).Padded(3, 48, 3, 4);
    }

    /// <summary>
    /// The sheet gets a height of 0 here; CupSheets takes a height of 1 or less as unset and
    /// chooses one on opening. Blocking must follow RoundFace, since it needs a graphic to be
    /// there, and it keeps taps on the sheet from reaching the scrim's button.
    /// </summary>
    Node Sheet(Node overlay, string name, string title)
    {
        var sheet = overlay.Footed(look[name], 0).Hidden().RoundFace(look.Hero, 49.5f)
            .Edged(look.Accent.WithAlpha(0.22f)).Blocking();
        sheet.Topped("SheetTitle", 90, down: 36, sides: 44).Lettered(title, 44, Color.White, TextAlign.Left);
        sheet.Hung(look[name + "CloseButton"], Anchor.TopRight, new(-36), new(190, 90))
            .FilledButton("Close", White(0.08f), Color.White);
        return sheet;
    }

    /// <summary>
    /// Returns a visible column with its pill on top; callers hide the phases that come later.
    /// </summary>
    Node Phase(Node stage, string name, string pill)
    {
        var phase = stage.Filled(look[name + "Panel"]).RoundFace(look.Hero.WithAlpha(0.98f), 49.5f)
            .EnsureColumn(28, Alignment.Center, new(54));
        phase.Item("TopLine").FixedHeight(72).Centred("Pill", 400, 72).RoundFace(look.Accent, 18)
            .Filled("Label", 18, 0, 18).Lettered(pill, 28, look.Ink, spacing: 2.475f);
        return phase;
    }

    void Step(Node phase, string name, string text, LegalPrototypeIcon.Kind icon)
    {
        var row = phase.Item(look["ConnectStep" + name]).FixedHeight(126).RoundFace(look.Accent.WithAlpha(0.1f), 27)
            .EnsureRow(24, padding: new(24));
        row.Item("Leading").FixedSize(78, 78).RoundFace(look.Accent.WithAlpha(0.16f), 22.5f)
            .Centred("Icon", 44, 44).Sign(icon).Color = look.SoftAccent;
        row.Line("Title", text, 32, Color.White).Node.Share(width: 1);
        // Status is hidden while LoadingDot shows. Both are 56 wide, so swapping one for the other
        // when the step is done leaves the title where it is.
        row.Item("Status").FixedSize(56, 56).Hidden().Lettered("", 40, Color.White);
        row.Item("LoadingDot").FixedSize(56, 56).Lettered("…", 40, Muted);
    }

    /// <summary>
    /// Adds just the button, without a handler. Callers pass distinct names so that each button can
    /// be found by itself.
    /// </summary>
    void Close(Node card, string name) =>
        card.Item(look[name]).FixedHeight(110).FilledButton("Close", look.Accent, look.Ink);
}
