namespace LudoMivel.Game;

/// <summary>The search for one paid match, for a program that is started straight into it.</summary>
public static class QuickMatchScene
{
    public static readonly SceneEntry Entry = new(SceneNames.QuickMatch, Build);

    static readonly Vector2 Middle = new(0.5f), Top = new(0.5f, 1), Bottom = new(0.5f, 0);

    static void Build(Scene scene)
    {
        new Node("EventSystem").Add<InputRouter>();
        var client = new Node("Backend").Add<LudoMivelBackendClient>(c => c.config = LudoMivelBackendConfig.Load());
        var canvas = new Node("QuickMatchCanvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        canvas.Add<HitTester>();
        canvas.Filled("Background").Show("LudoMivelFullPhoneBackground").KeepAspect = false;
        canvas.Hung("Wordmark", Middle, new Vector2(0, 660), new Vector2(560, 170)).Show("Brand/wordmark");

        var card = canvas.Hung("Card", Middle, new Vector2(0, -40), new Vector2(960, 1080));
        card.Surface(new(AppVisualPalette.NavyTop, AppVisualPalette.NavyBottom, AppVisualPalette.GoldRim, 48,
            AppVisualPalette.SurfaceDepth));
        var seats = card.Hung("Seats", Top, new Vector2(0, -430), Vector2.Zero);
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
            view.Cancel = Action(card, "Cancel", 0, PracticeButton.Navy);
            view.Home = Action(card, "Home", -216, PracticeButton.Navy);
            view.Again = Action(card, "Search again", 216, PracticeButton.Gold);
        });
    }

    static Node Line(Node card, string name, float y, float height) =>
        card.Hung(name, Top, new Vector2(0, y), new Vector2(840, height));

    static Button Action(Node card, string text, float x, SurfaceLook look) =>
        PracticeButton.Build(card.Hung(text, Bottom, new Vector2(x, 56), new Vector2(400, 120)), look, text);

    static SearchSeat Seat(Node seats, int no)
    {
        var seat = seats.Hung($"Seat{no}", Middle, Vector2.Zero, new Vector2(280));
        seat.Filled("Rim", 12, 12, 12, 12).Surface(PracticeButton.Navy with { Radius = 128 });
        var frame = seat.Filled("Frame", 22, 22, 22, 22);
        frame.Surface(SurfaceLook.Navy with { Radius = 118 });
        frame.Add<ClipShape>();
        var face = frame.Filled("Face").Show("Avatars/default");
        var spinner = seat.Filled("Spinner", 12, 12, 12, 12);
        spinner.Add<Turning>(turning => turning.DegreesPerSecond = -240);
        spinner.Hung("Dot", Top, new Vector2(0, 14), new Vector2(30)).Surface(PracticeButton.Gold with { Radius = 15 });
        var name = seat.Hung("Name", Bottom, new Vector2(0, -66), new Vector2(290, 60))
            .Write("", 44, Font.Bold, AppVisualPalette.Text);
        (name.Overflow, name.Markup) = (TextOverflow.Ellipsis, false);
        return new(seat, face, name, spinner);
    }
}
