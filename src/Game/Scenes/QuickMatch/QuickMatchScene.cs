/*
 * Sets up a page that searches for one match: a backend client, a card and the two components that
 * run and show the search. The client is made first because MatchSearch needs it, and MatchSearch
 * before MatchSearchView, which reads from it. Build gives the view its empty labels, four seats
 * and three buttons; Line, Action and Seat only make those pieces.
 */
namespace LudoMivel.Game;

/// <summary>The search for one paid match, for a program that is started straight into it.</summary>
public static class QuickMatchScene
{
    public static readonly SceneEntry Entry = new(SceneNames.QuickMatch, Build);

    static void Build(Scene scene)
    {
        Stage.Input();
        var client = new Node("Backend").Add<LudoMivelBackendClient>(c => c.config = LudoMivelBackendConfig.Load());
        var canvas = Stage.Canvas("QuickMatchCanvas").Carrying<FitWholePage>().Backed();
        canvas.Hung("Wordmark", Anchor.Middle, new(0, 660), new(560, 170)).Show("Brand/wordmark");

        var card = canvas.Hung("Card", Anchor.Middle, new(0, -40), new(960, 1080));
        card.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.GoldRim, 48,
            AppVisualPalette.SurfaceDepth));
        // A point without size; all four seats are hung on its middle with no offset, so they lie
        // on top of each other until they are moved apart.
        var seats = card.Hung("Seats", Anchor.Top, new(0, -430), Vector2.Zero);
        var search = card.Add<MatchSearch>(s => s.Client = client);
        card.Add<MatchSearchView>(view =>
        {
            view.Search = search;
            view.Title = Line(card, "Title", -56, 90).Write("", 68, Font.Black, AppVisualPalette.Text);
            view.Fee = Line(card, "Fee", -152, 56).Write("", 42, Font.Bold, AppVisualPalette.GoldRim);
            view.Seats = [.. Enumerable.Range(1, 4).Select(no => Seat(seats, no))];
            view.Message = Line(card, "Message", -650, 150).Write("", 38, Font.Medium, AppVisualPalette.Muted);
            view.Message.Wrap = true;
            view.Seconds = Line(card, "Seconds", -776, 90).Write("", 64, Font.Black, AppVisualPalette.GoldRim);
            view.Cancel = Action(card, "Cancel", 0, SurfaceLook.NavyButton);
            // Home and Search again leave 32 between them (432 apart, each 400 wide), while Cancel
            // in the centre would overlap both, so it cannot be shown together with them.
            view.Home = Action(card, "Home", -216, SurfaceLook.NavyButton);
            view.Again = Action(card, "Search again", 216, SurfaceLook.GoldButton);
        });
    }

    static Node Line(Node card, string name, float y, float height) =>
        card.Hung(name, Anchor.Top, new(0, y), new(840, height));

    /// <summary>
    /// The text is both the caption and the node's name, so rewording a button also renames it.
    /// </summary>
    static Button Action(Node card, string text, float x, SurfaceLook look) =>
        card.Hung(text, Anchor.Bottom, new(x, 56), new(400, 120)).Button(look, text);

    static SearchSeat Seat(Node seats, int no)
    {
        var seat = seats.Hung($"Seat{no}", Anchor.Middle, Vector2.Zero, new(280));
        // Insets and radii make circles: 280 less 12 on each side is 256 with radius 128, and the
        // frame's 236 has 118. A new seat size needs new radii.
        seat.Filled("Rim", 12, 12, 12, 12).Surface(SurfaceLook.NavyButton with { Radius = 128 });
        var frame = seat.Filled("Frame", 22, 22, 22, 22);
        frame.Surface(SurfaceLook.Navy with { Radius = 118 });
        frame.Add<ClipShape>();
        var face = frame.Filled("Face").Show("Avatars/default");
        var spinner = seat.Filled("Spinner", 12, 12, 12, 12);
        // A full turn takes 1.5 seconds. The dot sits near the top edge of the turning node, so it
        // travels round the rim.
        spinner.Add<Turning>(turning => turning.DegreesPerSecond = -240);
        spinner.Hung("Dot", Anchor.Top, new(0, 14), new(30)).Surface(SurfaceLook.GoldButton with { Radius = 15 });
        var name = seat.Hung("Name", Anchor.Bottom, new(0, -66), new(290, 60))
            .Write("", 44, Font.Bold, AppVisualPalette.Text);
        (name.Overflow, name.Markup) = (TextOverflow.Ellipsis, false);
        return new(seat, face, name, spinner);
    }
}
