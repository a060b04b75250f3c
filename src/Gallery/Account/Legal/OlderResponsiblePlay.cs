/*
 * Rebuilds responsible play in four older looks from one set of methods. The constructor puts a
 * view and a presentation on the panel; Build then adds the controllers and makes the overview,
 * the details and the confirmation, each of which records its nodes in those two components. Order
 * matters in these records, since rows, heights, inputs and controls are appended as they are
 * made. The look decides on painted controls, artwork and spacing, and whether the presentation
 * stays at the end.
 */
using static LudoMivel.Game.AppVisualPalette;
using static LudoMivel.Game.LudoMivelAAASettingsResponsiblePlayController;
using Style = LudoMivel.Game.ResponsibleReferenceView.ControlStyle;

namespace LudoMivel.Gallery;

/// <summary>Responsible play as an overview and one page of sections, in each of its four older looks.</summary>
sealed class OlderResponsiblePlay(Node panel, OlderResponsiblePlay.Look generation)
{
    /// <summary>
    /// The margin at the left and right of the pages and of the cards within them.
    /// </summary>
    const float Sides = 40;

    /// <summary>
    /// Added by the initializers, so both components are on the panel before Build runs and the
    /// methods can fill them without a check.
    /// </summary>
    readonly ResponsibleReferenceView view = panel.Add<ResponsibleReferenceView>();
    readonly ResponsiblePresentation look = panel.Add<ResponsiblePresentation>();

    /// <summary>
    /// The order counts: looks are compared with &gt; and &gt;=, so each has the traits of those
    /// before it. A new one must be put in its right place.
    /// </summary>
    public enum Look { Scrolled, Polished, Redesign, Dashboard }

    /// <summary>Else the sheet's controller colours its plain chips and its switch.</summary>
    bool IsPainted => generation > Look.Scrolled;

    bool IsDashboard => generation == Look.Dashboard;

    /// <summary>
    /// Prepares input, canvas and backend client before the panel, whose controllers are added by
    /// the instance method of the same name.
    /// </summary>
    public static void Build(Look generation)
    {
        Stage.Input();
        var canvas = Stage.Canvas("ResponsibleCanvas").Carrying<SelfStyled>().Backed();
        canvas.Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load());
        new OlderResponsiblePlay(canvas.Filled("ResponsiblePlayPanel"), generation).Build();
    }

    /// <summary>
    /// Bold also decides the colour: headings in the main text colour, the rest muted.
    /// </summary>
    static Label Say(Node node, string text, float size, bool bold = false) =>
        node.Say(text, size, bold ? Font.Bold : Font.Regular, bold ? Text : Muted, TextAlign.TopLeft);

    /// <summary>
    /// Places by distance from the top of the parent, so the numbers passed here can be added up to
    /// check that blocks in a card do not meet.
    /// </summary>
    static Node At(Node parent, string name, float down, float height) => parent.Topped(name, height, down, Sides);

    void Build()
    {
        view.state = panel.Add<LudoMivelAAASettingsResponsiblePlayController>();
        var owner = panel.Add<LudoMivelAAAResponsiblePlayPanelController>();
        App.Back.Add(owner, BackRanks.UtilityScene, owner.TryHandleBack);
        // Opening the panel makes its owner get ready; the argument it receives is not needed.
        panel.Add<Opener>(it => it.Show = _ => owner.EnsureReady());

        Key("ResponsiblePlayPanelBackButton", "‹", Anchor.TopLeft, Sides).Calling(() => App.Back.Press());
        Key("ResponsiblePlayPanelRefreshButton", "↻", Anchor.TopRight, -Sides);
        look.heading = Say(panel.Placed("Heading", 170, 76, 620, 70), "Responsible Play", 56, bold: true);
        look.subtitle = Say(panel.Placed("Subtitle", 170, 146, 620, 44), "Your choices, your control", 32);
        look.footerLabel = panel.Footed("Footer", 60, up: 10).Write("", 28, Font.Regular, Muted);
        // The node is stored in the view and handed on in one step, so the view already knows its
        // page while that page is filled.
        Overview(view.overview = panel.Filled("Overview", Sides, 80, Sides, 220));
        Details(view.details = panel.Filled("Details", Sides, 30, Sides, 220));
        Confirmation(panel.Filled(Prefix + "ConfirmOverlay").Hidden());

        (view.polishedDetails, look.view, look.premiumDashboard) = (IsPainted, view, IsDashboard);
        // The presentation belongs to Redesign and Dashboard. It goes only now because the methods
        // above write to it in every look; the earlier two then keep the plain placement given
        // here.
        if (generation < Look.Redesign) look.DestroyNow();
        else look.headerSupport = Key("SupportButton", "?", Anchor.TopRight, -Sides - 116);

        // Distances count from the chosen corner, so keys on the right need a negative x. The
        // support key sits 116 further in than the refresh key: its width of 100 and a gap of 16.
        Button Key(string name, string sign, Vector2 corner, float x) =>
            panel.Hung(name, corner, new(x, -80), new(100)).Button(SurfaceLook.Navy, sign, size: 52);
    }

    void Overview(Node root)
    {
        var list = root.Scrolling(22);
        look.overviewScroll = root.Get<ScrollView>();
        // From Redesign on the overview is stilled; the details are stilled from Polished on.
        if (generation >= Look.Redesign) OlderSettingsWords.Still(list);

        var hero = Card("Hero", 390, "Keep it a game", "Decide what you spend, and step away when you need to.", 170);
        // An additional body text that belongs to no heading, so from here on the bodies are one
        // ahead of the headings and cannot be paired by index.
        look.cleanBodies = [.. look.cleanBodies, Say(At(hero, "HeroEyebrow", 110, 44), "YOU ARE IN CONTROL", 28)];
        Art(hero.Hung("Shield", Anchor.TopRight, new(-Sides), new(170)), ResponsibleArtwork.Kind.Shield);
        // The first heading is left out, and at least four must follow, as the view takes them by
        // index: limits, reality check, break, exclusion.
        var entries = ResponsibleHtmlPage.Headings[1..]
            .Select(entry => Entry(Card(entry.Title, 180, entry.Title, entry.Subtitle, IsDashboard ? 190 : 36)))
            .ToArray();
        (view.limitsButton, view.realityButton, view.breakButton, view.exclusionButton) =
            (entries[0], entries[1], entries[2], entries[3]);

        // Its heading and line are picked up as the last of their lists, so no other card may be
        // made between this line and the next.
        var support = Card("SupportCard", 176, "Talk to us", "Our team is here to help.", 34);
        (look.supportFace, look.supportHeading, look.supportCaption) =
            (support.Get<HomeReferenceSurface>(), look.cleanHeadings[^1], look.cleanBodies[^1]);
        look.supportAction = support.Tappable().Calling(LudoMivelWebSupportCenterLauncher.OpenHome);

        Button Entry(Node card)
        {
            // Integer division gives neighbours the same picture: places 1 and 2 give 0, places 3
            // and 4 give 1. Moving a card in the list can therefore change its art.
            if (IsDashboard)
                Art(card.Placed("Art", Sides, Sides, 120, 120), (ResponsibleArtwork.Kind)(card.SiblingIndex / 3));
            card.Add<ResponsibleCardMotion>(motion => motion.face = card.Get<HomeReferenceSurface>());
            return card.Tappable();
        }

        Node Card(string name, float height, string title, string line, float down)
        {
            // Each card adds one row and one height, so the two lists match by index; both must
            // grow together.
            var card = list.Item(name).High(height).Surface(SurfaceLook.Navy, takesHits: true).Node;
            look.cleanHeadings = [.. look.cleanHeadings, Say(At(card, "Title", down, 56), title, 44, bold: true)];
            // Starts 62 below the heading, which is 56 high, and so leaves 6 between them.
            look.cleanBodies = [.. look.cleanBodies, Say(At(card, "Line", down + 62, 80), line, 32)];
            (look.overviewRows, look.heights) = ([.. look.overviewRows, card.Box], [.. look.heights, height]);
            return card;
        }
    }

    void Details(Node root)
    {
        var head = root.Topped("DetailHead", 90);
        view.detailBack = head.Placed("DetailBack", 0, 0, 220, 90).Button(SurfaceLook.Navy, "Overview", size: 32);
        view.detailHeading = head.Filled("DetailHeading", 250).Write("", 44, Font.Bold, Text, TextAlign.Left);
        // The first two looks keep the scroll below the head: 90 for the head and 20 of space. The
        // later ones let it start at the top of the page.
        var scroll = root.Filled("ResponsiblePlayPanelScroll", top: generation < Look.Redesign ? 110 : 0);
        var list = scroll.Scrolling(16);
        view.nativeScroll = scroll.Get<ScrollView>();
        if (IsPainted) OlderSettingsWords.Still(list);

        // The sections are made in the order in which they stand in the list, and the view's rows
        // and heights follow that order.
        view.status = Section(Prefix + "StatusCard", 130);
        view.statusCopy =
            Say(view.status.Node.Filled("Inner").Filled(Prefix + "StatusText", Sides, 40, Sides, 42), "", 34);
        Activity((view.activity = Section("Activity", 290)).Node);
        Limits((view.limits = Section("Limits", 520)).Node);
        Reminders((view.reality = Section("Reminders", 520)).Node);
        Safety((view.safety = Section("Safety", 780)).Node);
        view.save = Control(Row(Prefix + "SaveLimitsButton", 120), "Save limits", Style.Gold);
        // Without a home controller, as in a scene that has no home, the tap does nothing.
        view.history = Control(Row("HistoryButton", 120), "View transaction history", Style.Navy)
            .Calling(() => LudoMivelAAAHomeController.Instance?.OpenTransactionHistory());
        view.note = Section("Note", 110);
        view.noteCopy = Say(view.note.Node.Filled("NoteCopy", Sides, 30, Sides, 32),
            "A limit applies as soon as you save it. A break cannot be shortened.", 30);

        Box Section(string name, float height) => Row(name, height).Surface(SurfaceLook.Navy, takesHits: true).Box;

        // Records the row and its height together, so that both lists match by index. Content must
        // therefore be added through Row or Section, not to the list itself.
        Node Row(string name, float height)
        {
            var row = list.Item(name).High(height);
            (view.detailRows, view.rowHeights) = ([.. view.detailRows, row.Box], [.. view.rowHeights, height]);
            return row;
        }
    }

    static void Activity(Node card)
    {
        Say(At(card, "Title", 32, 56), "Today, this week, this month", 40, bold: true);
        // The index places the rows at 120 and 190 and picks the caption; the word itself goes
        // into the names, as in the ending DepositTodayText.
        foreach (var (i, kind) in ((string[])["Deposit", "Paid"]).Index())
        {
            var row = At(card, kind, 120 + 70 * i, 50).Row(20);
            Say(row.Item("Caption").Share(1), i == 0 ? "Added" : "Spent", 34);
            foreach (var span in (string[])["Today", "Week", "Month"])
                Say(row.Item($"{Prefix}{kind}{span}Text").Share(1), "", 34, bold: true);
        }
    }

    void Limits(Node card)
    {
        // Both blocks are alike, the second 240 lower: its title is at 276 and its fields run from
        // 356 to 466, inside the card's 520.
        foreach (var (i, kind) in ((string[])["Deposit", "Paid"]).Index())
        {
            Say(At(card, "Title", 36 + 240 * i, 56), i == 0 ? "Deposit limits" : "Paid-play limits", 40, bold: true);
            var row = At(card, kind + "Limits", 116 + 240 * i, 110).Row(20);
            foreach (var span in (string[])["Daily", "Weekly", "Monthly"])
            {
                var field = row.Item($"{Prefix}{kind}{span}Input").Share(1);
                view.inputFaces = [.. view.inputFaces, field.Surface(SurfaceLook.Navy, takesHits: true)];
                var area = field.Filled("Area", 24, 0, 24).Clipped();
                var input = field.Add<InputField>(it => (it.Viewport, it.Placeholder, it.Label) = (area.Box,
                    area.Filled("Placeholder").Write(span, 32, Font.Regular, Muted.WithAlpha(0.6f), TextAlign.Left),
                    area.Filled("Text").Write("", 36, Font.Bold, Text, TextAlign.Left)));
                // Appended as made: daily, weekly and monthly for deposits, then the same for paid
                // play. Faces and inputs grow together and match by index.
                view.detailInputs = [.. view.detailInputs, input];
            }
        }
    }

    void Reminders(Node card)
    {
        Say(At(card, "Title", 36, 56), "Reality check", 40, bold: true);
        var chips = At(card, "Chips", 116, 110).Row(16);
        foreach (var minutes in RealityCheckOptions)
        {
            var chip = chips.Item($"{Prefix}Reality{minutes}Button").Share(1);
            // A painted chip goes through Control, which records it with its minutes; the plain
            // one is only a tinted button and does not enter the view's controls.
            if (IsPainted) Control(chip, $"{minutes} min", Style.Reminder, minutes);
            else chip.Tint(Text, corner: 28).Node.Tappable().Node
                .Filled("Text").Write($"{minutes} min", 36, Font.Bold, Text);
        }
        look.reminderNote = Say(At(card, "ReminderNote", 256, 80), "How often would you like to check in?", 32);
        Say(At(card, "Marketing", 390, 56), "Marketing opt-out", 40, bold: true);
        // Hung from the top right corner, hence the negative distances: 40 in from the side and
        // 376 down.
        var track = card.Hung(Prefix + "MarketingSwitch", Anchor.TopRight, new(-Sides, -376), new(144, 72));
        view.marketing = track.Tint(Color.Clear, corner: 36).Node.Tappable();
        // The painted switch keeps its width of 144 and gets a track inside it; the plain one is
        // narrowed to 106 and has no track.
        if (IsPainted) view.marketingTrack = track.Filled("Track").Surface(SurfaceLook.Navy with { Radius = 36 });
        else track.Box.SetWidth(106);
        // At 56 in a switch 72 high, it has 8 above and below, the same as its distance from the
        // left end. Its name differs between the plain and the painted look.
        view.marketingThumb = track.Hung(IsPainted ? "Thumb" : "Knob", Anchor.Left, new(8, 0), new(56))
            .Tint(Text, corner: 28).Box;
    }

    void Safety(Node card)
    {
        // On the dashboard the title moves below the artwork, which ends at 32 + 120 = 152.
        var down = IsDashboard ? 170 : 36;
        if (IsDashboard) Art(card.Placed("Pause", Sides, 32, 120, 120), ResponsibleArtwork.Kind.Pause);
        look.safetyTitle = Say(At(card, "Title", down, 56), "Step away", 44, bold: true);
        look.safetyCopy = Say(At(card, "Copy", down + 66, 90),
            "Deposits, coin packs and paid games are closed for the time you choose.", 32);
        look.coolLabel = Say(At(card, "CoolLabel", 210, 44), "Cool-off", 34, bold: true).Box;
        // The choices are cut by position: the first two are cool-offs, the next two fill one row
        // of self-exclusion and the rest another. Reordering PendingExclusion.All would put them
        // under the wrong label.
        look.coolRow = Choices("CoolRow", 264, PendingExclusion.All[..2]);
        look.excludeLabel = Say(At(card, "ExcludeLabel", 424, 44), "Self-exclusion", 34, bold: true).Box;
        look.excludeA = Choices("ExcludeA", 478, PendingExclusion.All[2..4]);
        look.excludeB = Choices("ExcludeB", 610, PendingExclusion.All[4..]);
        // Only the dashboard has the warning. It gets no place here, only a reference in the
        // presentation.
        if (!IsDashboard) return;
        look.safetyWarning = card.Item("Warning").Surface(SurfaceLook.Danger).Box;
        Say(look.safetyWarning.Node.Filled("Copy", 36, 36, 36, 36),
            "Once it has begun, nobody can shorten it. You can still withdraw and play for free.", 34);

        // Each choice is a danger control whose name comes from the choice itself, and the row's
        // box is returned for the presentation to hold.
        Box Choices(string name, float top, PendingExclusion[] choices) => At(card, name, top, 116).Row(20).With(row =>
        {
            foreach (var choice in choices)
                Control(row.Item(Prefix + choice.Button).Share(1), choice.Caption, Style.Danger);
        }).Box;
    }

    void Confirmation(Node overlay)
    {
        // Its own order of 100 lifts the dialog over the panel, and as a canvas of its own it
        // carries its own hit tester.
        overlay.Add<Canvas>(canvas => (canvas.HasOwnOrder, canvas.Order) = (true, 100)).Node.Carrying<HitTester>();
        // Fills the overlay, so a tap beside the card lands on the scrim and not on the page
        // beneath.
        overlay.Filled(Prefix + "ConfirmScrim").Tint(Color.Black.WithAlpha(0.7f)).Node.Tappable();
        var card = overlay.Centred("ConfirmCard", 960, 500).Surface(SurfaceLook.Navy, takesHits: true).Node;
        view.confirmTitle = Say(At(card, Prefix + "ConfirmTitle", 40, 64), "", 46, bold: true);
        view.confirmBody = Say(At(card, Prefix + "ConfirmBody", 128, 190), "", 34);
        var actions = At(card, "ConfirmActions", 348, 112).Row(20);
        Control(actions.Item(Prefix + "ConfirmCancelButton").Share(1), "Cancel", Style.Navy);
        Control(actions.Item(Prefix + "ConfirmProceedButton").Share(1), "Confirm", Style.Danger);
        (view.confirmRoot, view.confirmCard, view.confirmActions) = (overlay.Box, card.Box, actions.Box);
    }

    /// <summary>
    /// The picture takes no hits, so a tap on it reaches the card that it decorates.
    /// </summary>
    static void Art(Node node, ResponsibleArtwork.Kind kind) =>
        node.Add<ResponsibleArtwork>(art => (art.Shows, art.Color, art.TakesHits) = (kind, GoldRim, false));

    /// <summary>
    /// Makes the button and records it in the view with its face, label, style and minutes. Gold
    /// and Danger choose the surface; Navy and Reminder both pass false twice and so start with the
    /// same one. Minutes stay 0 except for the reminder chips.
    /// </summary>
    Button Control(Node node, string caption, Style style, int minutes = 0)
    {
        var button = node.Button(SurfacePaint.Role(style == Style.Gold, style == Style.Danger), caption, size: 36);
        view.controls =
            [.. view.controls, new(button, node.Get<HomeReferenceSurface>()!, node.FirstText, style, minutes)];
        return button;
    }
}
