/*
 * Builds modal panels of a fixed width whose height follows their content. Build creates the
 * hidden panel and returns it with its heading and close button; the caller then adds strips with
 * Content or Switches and up to two buttons with First and Second. The parts are placed from the
 * same constants, so a changed margin or row height moves them together. Shade is separate: it
 * makes a backdrop that the caller has to create and show itself.
 */
namespace LudoMivel.Game;

/// <summary>A closed panel over a board: a title and a cross, room for content, and two buttons at its foot.</summary>
sealed record ModalSheet(Node Node, Label Title, Button Close)
{
    /// <summary>
    /// Pass this as contentHeight when the sheet will hold Switches: three rows of 112, or 336.
    /// </summary>
    public const float SwitchesHeight = 3 * Row;

    /// <summary>
    /// Inner comes to 784. HeadRoom leaves 20 below the head, which starts 32 down and is 84 high.
    /// </summary>
    const float Width = 880, Margin = 48, Inner = Width - 2 * Margin, Gap = 24, Row = 112, HeadRoom = 136;

    public static readonly SurfaceLook Look = SurfaceLook.NavyButton with
    {
        Radius = 44,
        Depth = AppVisualPalette.SurfaceDepth,
    };

    /// <summary>
    /// The fixed 330 covers HeadRoom (136), the foot buttons with their margin (112 + 48) and 34 of
    /// space above them. Content taller than contentHeight eats into that space and then runs under
    /// the buttons. With SwitchesHeight the sheet is 666 high.
    /// </summary>
    public static ModalSheet Build(Node canvas, string name, string title, float contentHeight)
    {
        var sheet = canvas.Hung(name, Anchor.Middle, Vector2.Zero, new(Width, 330 + contentHeight))
            .Hidden().Whooshing();
        sheet.Surface(Look, takesHits: true);
        var head = sheet.Hung("ModalHead", Anchor.Top, new(0, -32), new(Inner, 84));
        var heading = head.Filled("Title", right: 126)
            .Write(title, 50, Font.Bold, AppVisualPalette.Text, TextAlign.Left);
        // Shifted 22 to the right, into the side margin of 48; the title stops 126 short of the
        // head's edge to stay clear of it.
        var close = head.Hung("CloseButton", Anchor.Right, new(22, 6), new(CloseCross.CanvasSide)).Crossed()
            .Button(SurfaceLook.NavyButton);
        return new(sheet, heading, close);
    }

    /// <summary>Darkens what lies below a sheet and takes its taps.</summary>
    public static Node Shade(Node canvas, string name)
    {
        var shade = canvas.Filled(name);
        shade.Add<Picture>(picture => picture.Color = AppVisualPalette.ModalScrim);
        shade.Active = false;
        return shade;
    }

    /// <summary>A strip of the content, measured from the content's top.</summary>
    public Node Content(string name, float height, float top = 0) =>
        Node.Hung(name, Anchor.TopLeft, new(Margin, -HeadRoom - top), new(Inner, height));

    /// <summary>The left button, for what the player is most likely to want.</summary>
    public Button First(string name, string text) => Foot(name, text, SurfaceLook.GoldButton, column: 0);

    public Button Second(string name, string text, SurfaceLook look) => Foot(name, text, look, column: 1);

    /// <summary>
    /// Fills the content from its top, so it can't share that area with other strips placed there.
    /// The order of the tuple is the order of the rows.
    /// </summary>
    public (Button Sound, Button Vibration, Button Beep) Switches() => (
        Switch("SoundToggle", 0, "Sound", MatchSwitch.Sound),
        Switch("VibrationToggle", 1, "Vibration", MatchSwitch.Vibration),
        Switch("Last3sBeepToggle", 2, "Beep in the last 3 seconds", MatchSwitch.Beep));

    /// <summary>
    /// Each button is (784 - 24) / 2 = 380 wide. Column 0 starts at 48 and column 1 at 452, ending
    /// at 832, which leaves the same margin of 48 on the right.
    /// </summary>
    Button Foot(string name, string text, SurfaceLook look, int column)
    {
        const float width = (Inner - Gap) / 2;
        var place = new Vector2(Margin + column * (width + Gap), Margin);
        return Node.Hung(name, Anchor.BottomLeft, place, new(width, Row)).Button(look, text);
    }

    Button Switch(string name, int row, string text, MatchSwitch setting)
    {
        // Rows are 112 apart but 100 high, which leaves 12 between them.
        var node = Content(name, Row - 12, row * Row);
        // An invisible surface that takes hits, so a tap anywhere on the row works and not just
        // one on the track. It is also the button's target graphic.
        var line = node.Surface(new(Color.Clear, Color.Clear, Color.Clear, 0), takesHits: true);
        node.Filled("Text").Write(text, 40, Font.Medium, AppVisualPalette.Text, TextAlign.Left);
        var track = node.Hung("Track", Anchor.Right, Vector2.Zero, new(124, 64));
        var surface = track.Surface(new(Color.White, Color.White, Color.Clear, 32));
        var knob = track.Filled("Knob");
        knob.Surface(new(Color.White, AppVisualPalette.Muted, Color.Clear, 32, Shadow: 1));
        // The skin gets the setting's key as its preference, and its Sound flag is true for the
        // sound row alone.
        node.Add<GameplayReferenceToggleSkin>(skin => (skin.Track, skin.Knob, skin.Preference, skin.Sound) =
            (surface, knob, setting.Key, setting == MatchSwitch.Sound));
        return node.Add<Button>(button => button.TargetGraphic = line);
    }
}
