/*
 * Creates the whole node tree of the result page once and hands its parts to a
 * ResultPrototypeLayout, which fills and places them later. Build hangs the view on the panel, and
 * BuildLook assembles header, scrolled content and action bar, leaving the hero card, sections and
 * rows to the smaller builders. One PrototypePage goes through them all and gathers the boxes,
 * texts, surfaces and buttons that the layout scales at each placing. Parts made with Filled alone
 * get their measures from the layout by name, so a new one also needs a line there.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Builds the result page. The layout gives everything its place and size.</summary>
public static class ResultPage
{
    /// <summary>
    /// The rows are made in advance and only shown or hidden afterwards. Painting stops at these
    /// counts: a fifth standing or a seventh detail is not shown.
    /// </summary>
    const int MostRows = 4, MostDetails = 6;

    /// <summary>Lays the page over a result panel, whose result it shows.</summary>
    public static ResultReferenceView Build(Node panel, LudoMivelAAAResultPanelController? source = null)
    {
        var root = panel.Filled("ResultView");
        return root.Add<ResultReferenceView>(view =>
        {
            (view.Source, view.Group) = (source, root.Add<FadeGroup>());
            // The look is built inside this callback because its buttons are wired to methods of
            // the view, which must exist by then.
            view.Look = BuildLook(root, view);
        });
    }

    static ResultPrototypeLayout BuildLook(Node root, ResultReferenceView view)
    {
        // Numbers given to its Place are prototype pixels relative to the parent node, and the
        // layout multiplies them by its unit.
        var page = new PrototypePage();
        var background = root.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true);
        background.KeepAspect = false;
        var safe = root.Filled("Safe");
        var scroll = BuildScroll(safe);
        // Relies on BuildScroll having set Content, hence the null-forgiving mark.
        var content = scroll.Content!.Node;

        var header = safe.Filled("Header");
        var back = page.IconButton(page.Place(header, "Back", 20, 22, 44, 44));
        Icon(page.Place(back.Node, "Icon", 12, 12, 20, 20), ActivityPrototypeIcon.Kind.Back);
        // The handler is bound by its name. Taking it with nameof lets the compiler notice when
        // the method is renamed.
        back.Clicked.AddInScene(view, nameof(view.PrototypeBack));
        var support = page.IconButton(page.Place(header, "Support", 366, 22, 44, 44));
        page.Place(support.Node, "Icon", 12, 12, 20, 20).Add<SettingsFullPageIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (SettingsFullPageIcon.Kind.Support, White, false));
        support.Clicked.AddInScene(view, nameof(view.OpenPrototypeSupport));

        var footer = safe.Filled("Footer");
        footer.Add<ProfilePrototypeGraphic>(fade => (fade.Shows, fade.TakesHits) = (ProfilePrototypeGraphic.Shape.Dock, false));
        var actions = safe.Filled("Actions");
        // These are the places of the compact page, side by side. The layout puts the buttons here
        // first and then overrides both, stacking them at full width when the page is not compact.
        var primary = page.Button(page.Place(actions, "Primary", 20, 8, 190, 49), 17, gold: true);
        var home = page.Button(page.Place(actions, "Home", 220, 8, 190, 49), 17);
        var note = content.Filled("Note");
        Icon(page.Place(note, "Icon", 0, 0, 16, 16), ActivityPrototypeIcon.Kind.Info).Color = ResultPrototypeLayout.ResultSecondary;

        // The initialisers run from top to bottom, and the rows need the card that BuildSection
        // gives out, so Standings must stay above Rows and Details above DetailRows. The two
        // button labels are looked up below their buttons, which therefore must each contain a
        // Label.
        return new()
        {
            Page = page,
            Safe = safe.Box,
            Background = background,
            Scroll = scroll,
            Header = header.Box,
            Heading = page.Write(page.Place(header, "Heading", 76, 20, 278, 28), 24, 700, ResultPrototypeLayout.ResultText),
            Caption = page.Write(page.Place(header, "Caption", 76, 49, 278, 19), 13, 500, ResultPrototypeLayout.ResultSecondary),
            Hero = BuildHero(page, content.Filled("Hero")),
            Standings = BuildSection(page, content, "Standings", out var standings),
            Rows = [.. Enumerable.Range(1, MostRows).Select(i => BuildRow(page, standings.Filled($"Row{i}")))],
            Details = BuildSection(page, content, "Details", out var details),
            DetailRows = [.. Enumerable.Range(1, MostDetails).Select(i => BuildDetail(page, details.Filled($"Detail{i}")))],
            Note = note.Box,
            NoteText = page.Write(note.Filled("NoteText"), 13, 400, ResultPrototypeLayout.ResultSecondary, TextAlign.TopLeft),
            Footer = footer.Box,
            Actions = actions.Box,
            Primary = primary,
            PrimaryLabel = primary.Node.GetBelow<Label>()!,
            Home = home,
            HomeLabel = home.Node.GetBelow<Label>()!,
        };
    }

    /// <summary>
    /// The content hangs below the clipped viewport, while the ScrollView sits on the node around
    /// both. The layout sets the viewport's extent and the content's height at each placing.
    /// </summary>
    static ScrollView BuildScroll(Node safe)
    {
        var node = safe.Filled("Scroll");
        var viewport = node.Filled("Viewport");
        viewport.Add<Picture>().Color = Color.Clear;
        viewport.Add<ClipRect>();
        var content = viewport.Filled("Content");
        return node.Add<ScrollView>(view => (view.Viewport, view.Content) = (viewport.Box, content.Box));
    }

    static ResultHeroCard BuildHero(PrototypePage page, Node card)
    {
        var face = page.Face(page.Fill(card, "ResultPrototypeSurface"));
        var rings = page.Fill(card, "ResultPrototypeRings").Add<ProfilePrototypeGraphic>(ornament =>
            (ornament.Shows, ornament.TakesHits) = (ProfilePrototypeGraphic.Shape.SummaryRings, false));
        // Bursts is fixed here, so this page never takes the drifting branch. Whether they run is
        // decided at each paint.
        var fireworks = card.Filled("Fireworks").Add<ResultColourFireworks>(sparks => sparks.Bursts = true);
        var emblem = card.Filled("Emblem");
        var rays = page.Fill(emblem, "Rays", -40, -40, -40, -40).Add<ResultRays>();
        var emblemFace = page.Face(page.Fill(emblem, "Face"), radius: 22);
        var pill = card.Filled("Status");
        var money = card.Filled("Money").Write("", 34, Font.Bold, Gold);
        // Seen only while HasGradient is on, which painting allows for amounts with a gold accent.
        money.Gradient = new(Color.Hex("#FFF4D0"), Color.Hex("#EDBE5C"));
        return new()
        {
            Box = card.Box,
            Fade = card.Add<FadeGroup>(),
            Face = face,
            Rings = rings,
            Fireworks = fireworks,
            Rays = rays,
            Emblem = emblem.Box,
            EmblemFace = emblemFace,
            EmblemIcon = Icon(emblem.Filled("Icon"), ActivityPrototypeIcon.Kind.Cup),
            Pill = pill.Box,
            PillFace = page.Face(page.Fill(pill, "Face"), radius: 12),
            PillText = page.Write(page.Fill(pill, "Text"), 13, 700, Gold),
            Kicker = page.Write(card.Filled("Kicker"), 12, 700, Gold),
            Title = page.Write(card.Filled("Title"), 30, 700, ResultPrototypeLayout.ResultText),
            Subtitle = page.Write(card.Filled("Subtitle"), 15, 400, ResultPrototypeLayout.ResultSecondary),
            MoneyTitle = page.Write(card.Filled("MoneyTitle"), 13, 600, ResultPrototypeLayout.ResultSecondary),
            Money = money,
            MoneyFade = money.Node.Add<FadeGroup>(),
        };
    }

    /// <summary>
    /// Gives the card out as a node so that the caller can hang rows in it, while the returned
    /// section keeps only its box. The heading lies beside the card under the same fade, so both
    /// come in together.
    /// </summary>
    static ResultSection BuildSection(PrototypePage page, Node content, string name, out Node card)
    {
        var section = content.Filled(name);
        var title = page.Write(section.Filled("Heading"), 17, 700, ResultPrototypeLayout.ResultText, TextAlign.Left);
        card = section.Filled("Card");
        page.Face(page.Fill(card, "Face"));
        return new(section.Box, section.Add<FadeGroup>(), title, card.Box);
    }

    static ResultViewRow BuildRow(PrototypePage page, Node row)
    {
        var number = page.Write(row.Filled("Rank"), 14, 600, ResultPrototypeLayout.ResultSecondary);
        var avatar = row.Filled("Avatar");
        var face = page.Face(page.Fill(avatar, "Face"), radius: 18);
        var initials = page.Write(page.Fill(avatar, "Initials"), 14, 700, White);
        var frame = row.Filled("ResultCountryFlag");
        page.Face(frame, radius: 3.5f).Depth = 0;
        frame.Add<ClipShape>();
        var flag = frame.Filled("Flag").Add<TexturePicture>();
        // The flag keeps its proportions inside the frame, and the frame's shape clips it to
        // rounded corners.
        flag.Node.Add<KeepAspect>().Mode = AspectMode.FitInParent;
        var name = page.Write(row.Filled("Name"), 16, 600, ResultPrototypeLayout.ResultText, TextAlign.Left);
        var subtitle = page.Write(row.Filled("Subtitle"), 13, 400, ResultPrototypeLayout.ResultSecondary, TextAlign.Left);
        // Both stay on one line and end in dots when too long. The layout counts on that: it gives
        // them fixed heights and does not measure them.
        foreach (var line in (ReadOnlySpan<Label>)[name, subtitle]) (line.Wrap, line.Overflow) = (false, TextOverflow.Ellipsis);
        // Names and the initials taken from them are shown letter for letter, so a name containing
        // markup signs does not change its own look.
        name.Markup = initials.Markup = false;
        var score = page.Write(row.Filled("Score"), 22, 700, ResultPrototypeLayout.ResultText, TextAlign.Right);
        // Five of these arguments are labels, so a swapped pair would still compile and show texts
        // in the wrong places. Keep them in the order of the record.
        return new(row, number, avatar, face, initials, name, subtitle, score, flag);
    }

    /// <summary>
    /// Label and value are built in the order of the record, which PlaceDetails also relies on when
    /// it takes the row apart.
    /// </summary>
    static ResultViewDetail BuildDetail(PrototypePage page, Node row) => new(
        row,
        page.Write(row.Filled("Label"), 13, 400, ResultPrototypeLayout.ResultSecondary, TextAlign.Left),
        page.Write(row.Filled("Value"), 14, 600, ResultPrototypeLayout.ResultText, TextAlign.Right));

    /// <summary>
    /// Icons let hits through, so a press on one reaches the button below it. The colour starts as
    /// white and a caller may replace it, as the note does.
    /// </summary>
    static ActivityPrototypeIcon Icon(Node node, ActivityPrototypeIcon.Kind kind) => node.Add<ActivityPrototypeIcon>(icon =>
        (icon.Shows, icon.Color, icon.TakesHits) = (kind, White, false));
}
