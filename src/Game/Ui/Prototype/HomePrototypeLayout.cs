/*
 * Turns the grid of 430 units into real sizes. Apply is the way in: it fits Safe to the screen's
 * safe area, takes Safe's width divided by 430 as the unit, and passes that unit to the steps that
 * place boxes, texts, corners, frame and sheet. Greeting writes its own three labels at once but
 * only notes the language; the copies follow at the next Apply. Contains, For and FontFor tell
 * callers whether a node belongs to the page and which font a label of it gets.
 */
namespace LudoMivel.Game;

/// <summary>Lays the reference home out on a grid 430 wide, and writes its greeting and its copy.</summary>
public sealed partial class HomePrototypeLayout
{
    public const string OverlayName = "ReferenceInformationOverlay";
    public const float HeaderHeight = 75, NavigationHeight = 61;

    /// <summary>
    /// The text column of the sheet is 430 - 2 * 21 = 388 units wide.
    /// </summary>
    const float Width = ActivityPrototypeLayout.PrototypeWidth, SheetMargin = 21, SheetText = Width - 2 * SheetMargin;

    /// <summary>
    /// Null until the first WriteCopy, which makes that pass write the copies even when the
    /// language is English.
    /// </summary>
    bool? lastLanguage;

    /// <summary>A text that is not translated but has a wording of its own in each language.</summary>
    public sealed record Copy(Label Text, string English, string French);

    /// <summary>The bottom sheet for short messages; its overlay is the parent of <paramref name="Safe"/>.</summary>
    public sealed record Information(Box Safe, Box Sheet, Label Body, Box Close, Graphic Dim);

    /// <summary>
    /// When false, Apply does nothing and For finds no layout, so the page counts as not being the
    /// reference home.
    /// </summary>
    public bool Enabled { get; set; } = true;

    public Node? Root { get; init; }

    public Box? Safe { get; init; }

    public Box? Header { get; init; }

    public Box? Navigation { get; init; }

    public Information? Info { get; init; }

    public ScrollView? Scroll { get; init; }

    /// <summary>How high the scrolling body is, in the grid's units.</summary>
    public float ContentHeight { get; init; }

    public Graphic? Background { get; init; }

    public Label? GreetingTitle { get; init; }

    public Label? Salutation { get; init; }

    public Label? Avatar { get; init; }

    public Label? BalanceHint { get; init; }

    public List<ActivityPrototypeLayout.Box> Boxes { get; init; } = [];

    public List<ActivityPrototypeLayout.Type> Types { get; init; } = [];

    public List<Control> Controls { get; init; } = [];

    public List<Copy> Copies { get; init; } = [];

    public List<ProfileCardSurface> Surfaces { get; init; } = [];

    public bool French { get; private set; }

    /// <summary>The layout that places an object, none when it is not on the reference home.</summary>
    public static HomePrototypeLayout? For(Node? node) =>
        node.OrNull()?.GetAbove<IHomePage>(inactive: true)?.Prototype is { Enabled: true } layout
        && layout.Contains(node!) ? layout : null;

    public static string DisplayName(string? name, bool french) => name.Or(french ? "Joueur" : "Player");

    /// <summary>
    /// The hours differ by language: at 17 it is still "Bonjour" but already "Good evening".
    /// </summary>
    public static string TimeOfDay(bool french, int hour) => french ? hour < 18 ? "Bonjour" : "Bonsoir"
        : hour < 12 ? "Good morning" : hour < 17 ? "Good afternoon" : "Good evening";

    /// <summary>
    /// The overlay is recognised by its name alone, wherever it hangs; Background is compared
    /// directly, so it need not lie below Safe.
    /// </summary>
    public bool Contains(Node node) => node == Root || node == Background?.Node || node.Name == OverlayName
        || node.IsBelow(Safe?.Node) || node.IsBelow(Info?.Safe.Node);

    /// <summary>
    /// The first entry for the label wins; a label that is not in Types gets the regular font.
    /// </summary>
    public Font FontFor(Label text)
    {
        foreach (var type in Types)
            if (type.Text == text) return FontOf(type.Weight);
        return Font.Regular;
    }

    public void Greeting(string? name, bool french, int hour)
    {
        var shown = DisplayName(name, French = french);
        GreetingTitle?.Text = $"{(french ? "Bon retour" : "Welcome back")}, {shown}.";
        Salutation?.Text = TimeOfDay(french, hour) + ",";
        // Takes a whole text element, not a char, so a letter with a combining accent or a
        // surrogate pair is not cut in two.
        Avatar?.Text = System.Globalization.StringInfo.GetNextTextElement(shown).ToUpperInvariant();
    }

    public void Apply()
    {
        if (!Enabled || Safe is null) return;
        PhysicalSafe(Safe);
        var unit = Safe.Width / Width;
        // Later steps divide by the unit, so a Safe that has no width yet must stop here.
        if (unit <= 0) return;
        ActivityPrototypeLayout.Place(Boxes, unit);
        WriteCopy();
        foreach (var (text, size, weight) in Types)
        {
            ActivityPrototypeLayout.Style(text, FontOf(weight), size, unit, smallest: 0.78f);
            text.Overflow = TextOverflow.Ellipsis;
        }
        // Reckoned from the stored design radius, not from the present one, so repeated passes do
        // not add up.
        foreach (var face in Surfaces) face.Radius = unit * face.PrototypeCssRadius;
        // The height goes in as grid units: a Safe of 1075 by 2000 has a unit of 2.5 and a height
        // of 800, which puts the navigation bar at 800 - 61 = 739.
        PlaceFrame(Safe.Height / unit, unit);
        if (Info is { Safe.Node.Parent.Active: true }) PlaceSheet(Info);
        foreach (var control in Controls) Show(control);
    }

    static Font FontOf(int weight) => weight >= 700 ? Font.Bold : weight >= 600 ? Font.SemiBold : Font.Regular;

    static void PlaceSheet(Information info)
    {
        // Apply's pattern has already shown that this parent exists and is active.
        var overlay = info.Safe.Node.Parent!;
        CanvasBounds(overlay.Box);
        PhysicalSafe(info.Safe);
        var unit = info.Safe.Width / Width;
        // The body starts at 82 and ends 85 above the bottom, hence 82 + 85 = 167. A text 100
        // units high asks for 267; a very short one still gets 196.
        var wanted = Math.Max(196, 167 + info.Body.HeightAt(SheetText * unit) / unit);
        // On a low screen this cap wins, and the body gets less height than its text asked for.
        var height = Math.Min(wanted, 0.94f * info.Safe.Height / unit);
        info.Sheet.At(Anchor.Bottom, Vector2.Zero, new(info.Safe.Width, height * unit));
        info.Body.Align = TextAlign.TopLeft;
        ActivityPrototypeLayout.At(info.Body.Box, SheetMargin, 82, SheetText, Math.Max(16, height - 167), unit);
        ActivityPrototypeLayout.At(info.Close, SheetMargin, height - 67, SheetText, 41, unit);
        info.Dim.IsMasked = false;
        overlay.MoveLast();
    }

    static void Show(Control control)
    {
        var (button, face) = (control.Button, control.Face);
        // Items of the navigation bar never look hovered; other buttons do only while they can be
        // pressed.
        face.Hovered = !control.Nav && button.Box.Holds(App.Input.Position) && button.IsInteractable;
        (button.ShowsState, button.TargetGraphic) = (false, face);
        control.Paint();
    }

    void WriteCopy()
    {
        // Only a change of language rewrites the copies; in between, a text set elsewhere stays as
        // it is.
        if (lastLanguage != French)
            foreach (var copy in Copies) copy.Text.Text = French ? copy.French : copy.English;
        lastLanguage = French;
        // Filled only while blank, so a hint that already has words is kept.
        if (BalanceHint is { } hint && hint.Text.IsBlank())
            hint.Text = LudoMivelSession.HasAuthToken ? "Ready for your next game" : "Sign in to view your wallet";
    }

    void PlaceFrame(float height, float unit)
    {
        ActivityPrototypeLayout.At(Header, 0, 0, Width, HeaderHeight, unit);
        ActivityPrototypeLayout.At(Navigation, 0, height - NavigationHeight, Width, NavigationHeight, unit);
        ActivityPrototypeLayout.Viewport(Scroll, HeaderHeight, NavigationHeight, unit);
        Scroll?.Enabled = true;
        ActivityPrototypeLayout.Content(Scroll, ContentHeight * unit);
        ActivityPrototypeLayout.FullBleed(Background);
    }
}
