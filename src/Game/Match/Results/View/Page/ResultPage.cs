/*
 * Makes the nodes of the result page and hands them over as a ResultPrototypeLayout, which later
 * paints and places them. Build adds the view, BuildLook fills the view's Look, and BuildScroll
 * supplies the part that scrolls inside the safe area. Boxes from page.Placed and texts from
 * page.Write carry prototype pixels, which the layout multiplies by its unit. Nodes made with
 * Filled, such as the header and the actions, get their place from the layout's own code instead.
 * No result is read here; the words come with Paint.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;
using static LudoMivel.Game.ResultPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>Builds the result page. The layout gives everything its place and size.</summary>
public static partial class ResultPage
{
    /// <summary>
    /// The rows are made once and reused. The layout shows as many as a result fills, hides the
    /// rest and drops lines beyond these counts, so a longer table needs a higher number here.
    /// </summary>
    const int MostRows = 4, MostDetails = 6;

    /// <summary>Lays the page over a result panel, whose result it shows.</summary>
    public static ResultReferenceView Build(Node panel, LudoMivelAAAResultPanelController? source = null)
    {
        var root = panel.Filled("ResultView");
        return root.Add<ResultReferenceView>(view =>
        {
            (view.Source, view.Group) = (source, root.Add<FadeGroup>());
            // The look comes before the loop below, which can only reach labels that exist by
            // then.
            view.Look = BuildLook(root, view);
            // Names, countries, titles of events and reasons come from outside.
            foreach (var text in root.AllBelow<Label>(inactive: true)) text.Markup = false;
        });
    }

    static ResultPrototypeLayout BuildLook(Node root, ResultReferenceView view)
    {
        // Gathers what it makes, so that Place can later go through its boxes, types, surfaces and
        // controls and scale them together.
        var page = new PrototypePage();
        var background = root.Filled("Background").Show("LudoMivelFullPhoneBackground", takesHits: true);
        background.KeepAspect = false;
        var safe = root.Filled("Safe");
        var scroll = BuildScroll(safe);
        var content = scroll.Content!.Node;

        var header = safe.Filled("Header");
        var back = page.IconButton(page.Placed(header, "Back", 20, 22, 44, 44));
        Icon(page.Placed(back.Node, "Icon", 12, 12, 20, 20), ActivityPrototypeIcon.Kind.Back).Color = Gold;
        back.Clicked.AddInScene(view, nameof(view.PrototypeBack));
        var support = page.IconButton(page.Placed(header, "Support", 366, 22, 44, 44));
        page.Placed(support.Node, "Icon", 12, 12, 20, 20).Add<SettingsFullPageIcon>(icon =>
            (icon.Shows, icon.Color, icon.TakesHits) = (SettingsFullPageIcon.Kind.Support, Gold, false));
        support.Clicked.AddInScene(view, nameof(view.OpenPrototypeSupport));

        var footer = safe.Filled("Footer");
        footer.Add<ProfilePrototypeGraphic>(fade =>
            (fade.Shows, fade.TakesHits) = (ProfilePrototypeGraphic.Shape.Dock, false));
        var actions = safe.Filled("Actions");
        // The two buttons share the width evenly: 20 + 190 ends at 210, and after a gap of 10 the
        // other runs from 220 to 410, where the Support button ends as well.
        var primary = page.Button(page.Placed(actions, "Primary", 20, 8, 190, 49), 17, gold: true);
        var home = page.Button(page.Placed(actions, "Home", 220, 8, 190, 49), 17);
        var note = content.Filled("Note");
        Icon(page.Placed(note, "Icon", 0, 0, 16, 16), ActivityPrototypeIcon.Kind.Info).Color = ResultSecondary;

        // An initializer runs from top to bottom, so Standings and Details must stay above Rows
        // and DetailRows, which use the nodes they give out.
        return new()
        {
            Page = page,
            Safe = safe.Box,
            Background = background,
            Scroll = scroll,
            Header = header.Box,
            Heading = page.Write(page.Placed(header, "Heading", 76, 20, 278, 28), 24, 700, ResultText),
            Caption = page.Write(page.Placed(header, "Caption", 76, 49, 278, 19), 13, 500, ResultSecondary),
            Support = support,
            Hero = BuildHero(page, content.Filled("Hero")),
            Standings = BuildSection(page, content, "Standings", out var standings),
            Rows = [.. Enumerable.Range(1, MostRows).Select(i => BuildRow(page, standings.Filled($"Row{i}")))],
            Details = BuildSection(page, content, "Details", out var details),
            DetailRows =
                [.. Enumerable.Range(1, MostDetails).Select(i => BuildDetail(page, details.Filled($"Detail{i}")))],
            Note = note.Box,
            NoteText = page.Write(note.Filled("NoteText"), 13, 400, ResultSecondary, TextAlign.TopLeft),
            Footer = footer.Box,
            Actions = actions.Box,
            Primary = primary,
            PrimaryLabel = primary.Node.GetBelow<Label>()!,
            Home = home,
            HomeLabel = home.Node.GetBelow<Label>()!,
        };
    }

    /// <summary>
    /// Content sits inside the clipped viewport and is set before the view is returned, which is
    /// why BuildLook may read Content without a null check.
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
}
