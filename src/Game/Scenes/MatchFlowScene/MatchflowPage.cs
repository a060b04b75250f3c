/*
 * Builds the visible matching page on top of a panel that already holds a sheet, fades that sheet
 * out and leaves it in place as the source of texts. Build collects the sheet's labels by name
 * through Native, then BuildLayout creates the page's own nodes and returns the
 * MatchFlowPrototypeLayout that names them. The handles are split between two objects: the
 * MatchflowReferenceView takes some, the layout the rest. Fact, Versus and Seat each make one
 * repeated or compound piece. The sheet has to exist before Build runs, with the node names that
 * PurpleSheet.Build gives it.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Builds the matching page over a sheet. Lengths are the prototype's pixels.</summary>
static class MatchflowPage
{
    static readonly Color Line = Color.Hex("#47648080"), Groove = Color.Hex("#06121F");

    /// <summary>
    /// Returns the view with its fields already filled, because the lookups and the layout run
    /// inside the callback handed to Add. The root is made under the same panel as the sheet, so a
    /// new page node must not take a name that is looked up from the sheet.
    /// </summary>
    public static MatchflowReferenceView Build(Node panel)
    {
        // The sheet below only holds what the page mirrors.
        panel.Child("SheetCard")!.Add<FadeGroup>().SetShown(false);
        // Runs before the page's root exists, so it reaches the sheet's labels, inactive ones
        // included, and leaves the page's own labels alone.
        foreach (var unseen in panel.AllBelow<Label>(inactive: true)) unseen.Verbatim = true;
        var root = panel.Filled("MatchflowPage");
        return root.Add<MatchflowReferenceView>(view =>
        {
            // The name is passed without its ending: Native turns "MatchFlowTitle" into
            // "MatchFlowTitleText".
            view.NativeTitle = Native(panel, "MatchFlowTitle");
            view.NativeTimer = Native(panel, "MatchFlowTimerPill");
            view.NativeStatus = Native(panel, "MatchFlowStatusTitle");
            view.NativeDescription = Native(panel, "MatchFlowStatusDesc");
            view.NativeProgress = panel.FindBelow("MatchFlowProgressFill")!.Box;
            view.Prototype = BuildLayout(panel, root, view);
            // Has to follow BuildLayout, or there would be no labels to find. Inactive ones are
            // included because Timer is created hidden. Without markup, tags inside a player's
            // name show as plain characters, and overlong text ends in an ellipsis.
            foreach (var text in root.AllBelow<Label>(inactive: true))
                (text.Markup, text.Overflow) = (false, TextOverflow.Ellipsis);
        });
    }

    /// <summary>
    /// Fills fields of the view as it goes and returns the remaining handles as the layout. Placed
    /// takes left, top, width and height; the numbers fit a page 430 wide with margins of 20, as in
    /// the Cancel button, where 318 + 92 = 410.
    /// </summary>
    static MatchFlowPrototypeLayout BuildLayout(Node panel, Node root, MatchflowReferenceView view)
    {
        var page = new PrototypePage();
        var background = root.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true);
        background.KeepAspect = false;
        var safe = root.Filled("Safe");
        var (scroll, header, footer) = (safe.Filled("PageScroll"), safe.Filled("Header"), safe.Filled("Footer"));
        // Clear but taking hits, so a drag that starts in a gap between cards still lands on the
        // scrolling area.
        var viewport = scroll.Filled("PageViewport").Clipped().Tint(Color.Clear, takesHits: true).Node;
        var content = viewport.Filled("PageContent");

        page.Placed(header, "Wordmark", 20, 20, 132, 38).Show("Brand/wordmark");
        view.Cancel = page.Button(page.Placed(header, "MatchFlowHelpButton", 318, 18, 92, 42), 14);
        // This Button call is given no wording, so the label is fetched from below the button and
        // set here.
        view.Cancel.Node.GetBelow<Label>(inactive: true)!.Text = "Cancel";
        page.Write(page.Filled(footer, "Motto"), 11, 500, Muted.WithAlpha(0.6f)).Text = "Play responsibly.";

        var hero = content.Filled("Hero");
        // Shares its centre with the Emblem added later: -10 + 70 = 60 and -22 + 70 = 48, against
        // 20 + 40 = 60 and 8 + 40 = 48. Move or resize one and the other has to follow.
        Glow(page.Placed(hero, "Halo", -10, -22, 140, 140)).Color = Gold.WithAlpha(0.22f);
        view.Title = page.Write(page.Placed(hero, "Title", 112, 14, 298, 42), 32, 700, White, TextAlign.Left);
        view.Subtitle = page.Write(page.Placed(hero, "Caption", 112, 57, 298, 20), 14, 500, Muted, TextAlign.Left);

        var summary = page.Face(content.Filled("Summary"), radius: 16).Node;
        // Column 0 is made here because the view holds it; columns 1 to 3 are made in the
        // initializer below and go to the layout.
        view.EntryDetails = Fact(page, summary, 0, "Entry", White);

        var section = content.Filled("Section");
        page.Write(page.Filled(section, "Heading"), 14, 700, White, TextAlign.Left).Text = "At the table";
        var list = content.Filled("Seats");
        // The full number of seats is made up front. PurpleSheet counts its rows with the same
        // SheetSeat.Most, so seat i here has a row i there.
        view.Seats = [.. Enumerable.Range(0, SheetSeat.Most).Select(i => Seat(page, list.Filled($"Seat{i}")))];
        view.Versus = Versus(page, list.Filled("Versus"));

        var queue = page.Face(content.Filled("Queue")).Node;
        view.Status = page.Write(queue.Filled("Status"), 16, 700, White);
        view.Description = page.Write(queue.Filled("Description"), 13, 400, Muted);
        view.Timer = queue.Filled("Timer").Hidden().Write("", 12, Font.Regular, Muted);
        var track = queue.Filled("Track").Tint(Groove, corner: 8).Node;
        view.Progress = track.Filled("Progress").Tint(Gold, corner: 8).Box;

        var info = content.Filled("Info");
        page.Placed(info, "Icon", 0, 2, 18, 18).Add<ActivityPrototypeIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (ActivityPrototypeIcon.Kind.Check, Green, false));
        // The initializer also creates nodes, and C# runs its members in written order.
        // Rearranging them changes the order in which siblings are added, for example Emblem after
        // Halo.
        return new()
        {
            Page = page,
            Background = background,
            Safe = safe.Box,
            Header = header.Box,
            Footer = footer.Box,
            Scroll = scroll.Add<ScrollView>(it => (it.Viewport, it.Content) = (viewport.Box, content.Box)),
            Emblem = page.Placed(hero, "Emblem", 20, 8, 80, 80).Show("Modes/duel"),
            Caption = view.Subtitle,
            Summary = summary.Box,
            Prize = Fact(page, summary, 1, "Prize pool", Gold),
            PlayerCount = Fact(page, summary, 2, "Players", White),
            DurationText = Fact(page, summary, 3, "Duration", White),
            Split = page.Write(page.Placed(content, "Split", 20, 168, 390, 16), 12, 600, Gold),
            Section = section.Box,
            RosterCount = page.Write(page.Filled(section, "Count"), 13, 600, Gold, TextAlign.Right),
            List = list.Box,
            Queue = queue.Box,
            Pulse = queue.Filled("Pulse").Tint(Gold, corner: 9),
            Countdown = page.Write(queue.Filled("Countdown"), 30, 700, Gold),
            Track = track.Box,
            QueueHint = page.Write(queue.Filled("QueueHint"), 11.5f, 400, Muted),
            Info = info.Box,
            InfoTitle = page.Write(page.Placed(info, "Heading", 28, 2, 356, 18), 13, 600, White, TextAlign.Left),
            InfoText = page.Write(page.Placed(info, "Text", 28, 21, 356, 18), 12, 400, Muted, TextAlign.Left),
            PhaseSource = Native(panel, "MatchFlowPhase"),
            DuelPrizeSource = Native(panel, "DuelMatchFlowPrize"),
            ArenaPrizeSource = Native(panel, "ArenaMatchFlowPrize"),
            SplitSource = Native(panel, "ArenaMatchFlowSplit"),
        };
    }

    /// <summary>One of the summary's four columns; the amounts have the wider ones.</summary>
    static Label Fact(PrototypePage page, Node summary, int column, string name, Color ink)
    {
        // Five edges bound four columns, so column must be 0 to 3. Column 1 runs from 108 to 222,
        // which makes it 114 wide; its texts start at 110 and are 110 wide, 2 clear of either
        // side.
        ReadOnlySpan<float> edges = [0, 108, 222, 300, 390];
        var (left, width) = (edges[column], edges[column + 1] - edges[column]);
        // The divider stands on a column's left edge, so the first column, at the card's own edge,
        // gets none.
        if (column > 0) page.Placed(summary, "Divider", left, 15, 1, 33).Tint(Line);
        page.Write(page.Placed(summary, name, left + 2, 11, width - 4, 16), 11.5f, 500, Muted).Text = name;
        // The caption is fixed, so just the value's label goes back to the caller to be filled.
        return page.Write(page.Placed(summary, "Value", left + 2, 29, width - 4, 23), 16, 700, ink);
    }

    static Label Versus(PrototypePage page, Node node)
    {
        // The two lines cover 60 to 172 and 218 to 330. The gap between them is centred on 195,
        // half of the 390 column, where the text sits.
        page.Placed(node, "Line", 60, 5, 112, 1).Tint(Gold.WithAlpha(0.35f));
        page.Placed(node, "Line", 218, 5, 112, 1).Tint(Gold.WithAlpha(0.35f));
        // The text is written on the row's own node, and the negative margins let the letters
        // reach 8 beyond it above and below, so the row can be lower than the text.
        var text = page.Write(node, 12, 700, Gold, TextAlign.Midline);
        (text.Text, text.Margins) = ("VS", new(0, -8, 0, -8));
        return text;
    }

    /// <summary>
    /// Gives the parts names and styles but no positions or wording; both are left to whoever holds
    /// the returned MatchflowSeat.
    /// </summary>
    static MatchflowSeat Seat(PrototypePage page, Node row)
    {
        page.Face(row);
        // No colour is set here, unlike the hero's Halo.
        var glow = Glow(row.Filled("Glow"));
        var ring = row.Filled("Ring").Add<MatchflowSearchRing>(ring => ring.TakesHits = false);
        var (avatar, badge) = (page.Face(row.Filled("Face"), radius: 26), page.Face(row.Filled("Badge"), radius: 12));
        return new()
        {
            Row = row,
            Glow = glow,
            Ring = ring,
            Avatar = avatar,
            Photo = LudoMivelAvatarRuntime.EnsurePhotoLayer(avatar.Node, "Photo", inset: 3),
            Initials = page.Write(avatar.Node.Filled("Initials"), 21, 700, White),
            Name = page.Write(row.Filled("Name"), 16, 700, White),
            Subtitle = page.Write(row.Filled("Subtitle"), 11.5f, 400, Muted),
            Country = page.Write(row.Filled("Country"), 12, 400, Muted, TextAlign.Left),
            Flag = row.Filled("FlagHolder").Filled("Flag").Add<TexturePicture>(),
            BadgeFace = badge,
            Badge = page.Write(badge.Node.Filled("Text"), 12, 600, White),
        };
    }

    /// <summary>
    /// Takes no hits, so a glow larger than its surroundings does not swallow touches meant for
    /// what lies under it.
    /// </summary>
    static Picture Glow(Node node) => node.Add<Picture>(glow =>
        (glow.Sprite, glow.TakesHits) = (LudoMivelAAAHomeUiSpriteUtility.GetSoftCircleSprite(), false));

    /// <summary>
    /// The ! only quiets the compiler: if FindText gives null for a misspelt name, that null is
    /// passed on and shows up later, where the label is used.
    /// </summary>
    static Label Native(Node panel, string name) => MatchflowReferenceView.FindText(panel, name + "Text")!;
}
