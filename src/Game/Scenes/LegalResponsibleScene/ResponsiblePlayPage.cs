/*
 * Builds the responsible play pages: an overview, four detail pages, the footer and a confirmation
 * overlay. Build adds the view and its controllers to the panel, then fills the view's fields
 * while the smaller methods make the cards. Two kinds of link tie the objects to their logic:
 * fields set on the view, and node names that start with Prefix. Many buttons and texts get no
 * handler or value here, so their names are part of the contract and must change together with the
 * code that looks them up.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.LudoMivelAAASettingsResponsiblePlayController;
using Kind = LudoMivel.Game.LegalPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>The objects of <see cref="ResponsibleHtmlPage"/>, named for the sheet's controller.</summary>
static class ResponsiblePlayPage
{
    /// <summary>
    /// One icon for each heading after the first, in the same order. A further heading without an
    /// icon would make Overview run past the end of this array.
    /// </summary>
    static readonly Kind[] Icons = [Kind.Wallet, Kind.Bell, Kind.Clock, Kind.Shield];

    /// <summary>
    /// Limit names the row and the input, Total names the text with the amount used, and Caption is
    /// what the player reads. For deposits, the weekly entry gives "DepositWeeklyInput" and
    /// "DepositWeekText", both after Prefix.
    /// </summary>
    static readonly (string Limit, string Total, string Caption)[] Spans =
        [("Daily", "Today", "Today"), ("Weekly", "Week", "This week"), ("Monthly", "Month", "This month")];

    public static void Build(Node panel)
    {
        var look = panel.Add<ResponsibleHtmlPage>();
        look.state = panel.Add<LudoMivelAAASettingsResponsiblePlayController>();
        // This has to be set before the body is filled, because the overview and details nodes are
        // stored on it further down.
        look.legacyBack = panel.Add<ResponsibleReferenceView>();
        panel.Add<LudoMivelAAAResponsiblePlayPanelController>();

        var page = panel.DesignPage();
        var body = page.PageBody("ResponsiblePlayPanelScroll");
        look.scroll = body.GetAbove<ScrollView>(inactive: true)!;
        (look.heading, look.subtitle) = page.PageHeader("ResponsiblePlayPanelBackButton", buttons: 2);
        page.HeaderAction("ResponsiblePlayV3SupportButton", Kind.Support);
        page.HeaderAction("ResponsiblePlayPanelRefreshButton", Kind.Refresh, place: 1);

        Status(body.Item(Prefix + "StatusCard").Column());
        Overview(look, look.legacyBack.overview = body.Item("Overview").Column(10));
        var details = look.legacyBack.details = body.Item("Details").Column(14);
        // The pages stand in the order of Icons: limits, reminders, break, exclusion. A new page
        // needs a place here, a heading and an icon.
        look.pages =
        [
            details.Item("LimitsPage").Column(14).With(Limits),
            details.Item("RemindersPage").Column(14).With(reminders => Reminders(look, reminders)),
            Breaks(details.Item("BreakPage"), coolOff: true, "How long a break?",
                "A cool-off closes deposits, coin packs and paid games for a short time. It ends by itself."),
            Breaks(details.Item("ExclusionPage"), coolOff: false, "How long an exclusion?",
                "Self-exclusion closes deposits, coin packs and paid games for a month or more."),
        ];

        look.footer = page.PageFooter("ResponsiblePlayFooter");
        // The save and history buttons have the same height and offset, so they cover the same
        // spot and should not be shown together. The view holds both nodes, which lets it switch
        // between them.
        look.save = page.Footed(Prefix + "SaveLimitsButton", 50, up: 22, sides: DesignWords.Margin);
        look.saveLabel =
            look.save.SlabButton("Save limits", gold: true, size: 16).Node.GetBelow<Label>(inactive: true)!;
        look.history = page.Footed("ResponsiblePlayV3HistoryButton", 50, up: 22, sides: DesignWords.Margin);
        look.history.SlabButton("View transaction history");
        // The overlay fills the whole page, not the scrolling body, so it stays in place wherever
        // the player has scrolled.
        Confirmation(page.Filled(Prefix + "ConfirmOverlay").Hidden());
    }

    static void Status(Node card)
    {
        card.Slab(14).PrototypeRim = Color.Hex("#B99B5C");
        var inner = card.Item("Inner").Column(3).Padded(16, 12, 16, 11);
        inner.Prose("StatusCaption", "YOUR STATUS", 11, Font.Bold, Gold);
        // The text is empty until code that knows this name fills it in.
        inner.Prose(Prefix + "StatusText", "", 15, Font.SemiBold, White);
    }

    static void Overview(ResponsibleHtmlPage look, Node overview)
    {
        overview.Item("Hero").HeroSlab("YOU ARE IN CONTROL", "Keep it a game",
            "Decide what you spend, and step away whenever you need to.", "Brand/mivelHappy");
        overview.Item("Gap").High(2);
        // Index must come before Skip, so that numbers start at 1. Heading 1 then gets
        // "Entry1Button", Icons[0] and Open(1); in the other order the first lookup would be
        // Icons[-1].
        foreach (var (index, (title, line)) in ResponsibleHtmlPage.Headings.Index().Skip(1))
            overview.Item($"Entry{index}Button").LinkRow(Icons[index - 1], title, line).Calling(() => look.Open(index));
    }

    static void Limits(Node page)
    {
        Limit("Deposit", "Deposit limits", "The most you can add to your wallet.");
        Limit("Paid", "Paid-play limits", "The most you can spend on entries and coin packs.");
        page.Prose("LimitsNote", "Leave a field empty for no limit. A limit applies as soon as you save it.", 13,
            Font.Regular, Muted);

        // Makes one card with a row for each of the three spans. Called for two kinds, it gives
        // six inputs and six amounts, told apart by kind and span in their names.
        void Limit(string kind, string title, string text)
        {
            var card = Section(page.Item(kind + "Card"), title, text);
            foreach (var (limit, total, caption) in Spans)
            {
                var row = card.Item(limit + "Row").High(48);
                row.Placed("Caption", 0, 3, 190, 22).Say(limit, 15, Font.SemiBold, White, TextAlign.Left);
                var used = row.Placed("Used", 0, 26, 190, 18).Row(6, Alignment.Left);
                used.Item("Span").Write(caption, 13, Font.Regular, Muted);
                used.Item($"{Prefix}{kind}{total}Text").Write("", 13, Font.Bold, Gold);
                var input = row.Hung($"{Prefix}{kind}{limit}Input", Anchor.Right, default, new(150, 44))
                    .SlabInput("No limit");
                // Nine digits reach 999,999,999, which still fits in an int; ten could pass its
                // maximum of 2,147,483,647.
                input.Limit = 9;
            }
        }
    }

    static void Reminders(ResponsibleHtmlPage look, Node page)
    {
        var chips = Section(page.Item("ReminderCard"), "Reality check", "How often would you like to check in?")
            .Item("Chips").High(46).Row(8);
        foreach (var minutes in RealityCheckOptions)
        {
            var chip = chips.Item($"{Prefix}Reality{minutes}Button").Share(1).SlabButton($"{minutes} min", size: 14)
                .Node;
            // Surface and label are kept as a pair, in the order of RealityCheckOptions, so a
            // position in this list is also a position in the options.
            look.reminders.Add((chip.Get<ProfileCardSurface>()!, chip.GetBelow<Label>(inactive: true)!));
        }

        // The wide padding of 86 keeps the text clear of the switch, which hangs 18 in from the
        // right edge.
        var card = Section(page.Item("MarketingCard"), "Marketing opt-out", "No offers or promotions from us.")
            .Padded(18, 18, 86, 16);
        look.marketing = SettingsPage.Switch(
            card.Hung(Prefix + "MarketingSwitch", Anchor.Right, new(-18, 0), SettingsPage.SwitchSize).Loose());
        look.marketing.Node.Tappable().ShowsState = false;
    }

    /// <summary>
    /// Fills one page with the choices whose IsCoolOff equals the flag. Build calls it once with
    /// true and once with false, so a choice lands on exactly one of the two pages.
    /// </summary>
    static Node Breaks(Node page, bool coolOff, string title, string text)
    {
        // Two columns of 172 and a gap of 10 make the grid 354 wide.
        var choices = Section(page, title, text).Item("Choices").Grid(new(172, 52), new(10, 10), columns: 2);
        foreach (var choice in PendingExclusion.All.Where(choice => choice.IsCoolOff == coolOff))
            choices.Item(Prefix + choice.Button).SlabButton(choice.Caption).Node.Get<ProfileCardSurface>()!
                .PrototypeRim = Color.Hex(coolOff ? "#476684" : "#805162");
        page.Prose("BreakNote", "Once it has begun, nobody can shorten it. You can still withdraw and play free "
            + "matches. Tournaments are closed, even with a free entry.", 13, Font.Regular, Muted);
        return page;
    }

    /// <summary>
    /// Title and body start empty, so one dialog can serve different questions; the names are what
    /// the controller finds them by.
    /// </summary>
    static void Confirmation(Node overlay)
    {
        overlay.Scrim(Prefix + "ConfirmScrim");
        var card = overlay.Centred("ConfirmCard", 386, 0).Column(12).Padded(24).Fitted();
        // The card takes hits itself, so a tap on it does not fall through to the scrim behind.
        card.Slab(22).TakesHits = true;
        card.Prose("ConfirmEyebrow", "BEFORE YOU CONTINUE", 11, Font.Bold, Gold);
        card.Prose(Prefix + "ConfirmTitle", "", 22, Font.Bold, White);
        card.Prose(Prefix + "ConfirmBody", "", 15, Font.Regular, Muted);
        var actions = card.Item("ConfirmActions").High(58).Row(10).Padded(top: 10);
        actions.Item(Prefix + "ConfirmCancelButton").Share(1).SlabButton("Cancel");
        // SlabButton brings the surface, so the button can be recoloured only after that call.
        var proceed = actions.Item(Prefix + "ConfirmProceedButton").Share(1).SlabButton("Confirm").Node
            .Get<ProfileCardSurface>()!;
        (proceed.PrototypeTop, proceed.PrototypeBottom, proceed.PrototypeRim) =
            (Color.Hex("#6B3447"), Color.Hex("#402135"), Color.Hex("#B87C90"));
    }

    /// <summary>
    /// Turns the node into a slab with a title and a line of text, and returns the same node. What
    /// callers add to it afterwards comes below the text.
    /// </summary>
    static Node Section(Node card, string title, string text)
    {
        card.SlabColumn().Prose("SectionTitle", title, 18, Font.Bold, White);
        card.Prose("SectionText", text, 13, Font.Regular, Muted);
        return card;
    }
}
