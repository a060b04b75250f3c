/*
 * Lays out the login screen afresh in every late update, so that it follows a resized window, a
 * new status text and the manager's busy state. Apply derives a LoginColumn from the usable area,
 * scales the registered boxes, texts and surfaces by its unit, and lets PlaceBlocks put the main
 * blocks in place. The blocks arrive one after another, timed from OnEnable. While a sign-in runs,
 * help, legal pages and the way back are closed.
 */
namespace LudoMivel.Game;

/// <summary>Lays the login screen out and lets its blocks arrive. It decides nothing about the sign-in.</summary>
[Order(33000)]
public sealed class LoginPrototypeView : Component, IScreenOwner
{
    const float ArrivalSeconds = 0.7f, StatusWidth = 338;

    static readonly Color GoogleInk = Color.Hex("#202124");

    public LoginManager manager = null!;
    public LoginContactSupportView contactSupport = null!;
    public Box safe = null!, brand = null!, welcome = null!, art = null!, signin = null!, bottom = null!;
    public Box links = null!, statusBox = null!;
    public ScrollView scroll = null!;
    public Button google = null!, help = null!, terms = null!, privacy = null!;
    public Label googleLabel = null!, status = null!;
    public LoginPrototypeDiceGraphic prototypeDice = null!;
    [MayBeEmpty] public TexturePicture? dice;
    public LoginPrototypeLogo prototypeLogo = null!;
    /// <summary>
    /// Pieces with a fixed place, size or radius in design units; each Apply scales them anew.
    /// </summary>
    public List<ActivityPrototypeLayout.Box> boxes = [];
    public List<ActivityPrototypeLayout.Type> types = [];
    public List<ProfileCardSurface> surfaces = [];

    /// <summary>
    /// Set on enabling, so the arrival plays again whenever the screen is enabled.
    /// </summary>
    double started;
    /// <summary>
    /// Lets PlaceBlocks scroll to a message once, when it changes.
    /// </summary>
    string lastStatus = "";

    public ScreenKind Screen => ScreenKind.Login;

    public bool Busy => manager is { PresentationBusy: true };

    /// <summary>
    /// A view without its safe box is not built yet and counts as none.
    /// </summary>
    public static LoginPrototypeView? For(Node? node) =>
        node?.GetAbove<LoginPrototypeView>(inactive: true) is { safe: not null } view ? view : null;

    /// <summary>Places a block, which rises into its place as it fades in.</summary>
    public static void Place(Box block, Vector4 design, float unit, float elapsed, float delay, bool reduced)
    {
        // The sign-in block has a delay of 0.25: at 0.6 seconds it is halfway, (0.6 - 0.25) / 0.7
        // = 0.5, before easing. It starts 10 units low.
        var shown = reduced ? 1 : Ease.OutWithin((elapsed - delay) / ArrivalSeconds);
        block.Node.Get<FadeGroup>()?.Alpha = shown;
        ActivityPrototypeLayout.At(block, design.X, design.Y + (1 - shown) * 10, design.Z, design.W, unit);
    }

    /// <summary>Every text here is built with its font, and keeps it.</summary>
    public Font FontFor(Label text) => text.Font;

    public void SetStatus(string? message) => status.Text = message ?? "";

    public void OpenHelp()
    {
        if (!Busy) contactSupport.Open();
    }

    public void OpenTerms() => OpenLegal("terms");

    public void OpenPrivacy() => OpenLegal("privacy");

    public void Apply() => Apply(physicalSafe: true);

    /// <summary>What is given stands in for the manager's state, the stored setting and the clock.</summary>
    public void Apply(bool physicalSafe, bool? isBusy = null, bool? reducedMotion = null, float? seconds = null)
    {
        // Goes first, because the column's unit comes from the size of this box.
        if (physicalSafe) HomePrototypeLayout.PhysicalSafe(safe);
        var column = LoginColumn.In(safe);
        // A box that has no size yet gives 0, and the layout divides by the unit.
        if (column.Unit <= 0) return;
        ActivityPrototypeLayout.Place(boxes, column.Unit);
        // Has to precede PlaceBlocks, which measures the status and the links in their final size.
        foreach (var (text, size, _) in types) ActivityPrototypeLayout.Style(text, text.Font, size, column.Unit, 0.9f);
        foreach (var surface in surfaces) column.Round(surface);
        prototypeLogo.Apply(column.Unit);
        PlaceBlocks(column, seconds ?? (float)(App.Clock.UnscaledTime - started),
            reducedMotion ?? App.Settings.GetInt("LudoMivel.ReducedMotion") == 1);

        var busy = isBusy ?? Busy;
        (googleLabel.Text, googleLabel.Color) = (busy ? "Connecting…" : "Continue with Google", GoogleInk);
        // The Google button is missing here because LoginManager locks and unlocks it.
        help.Interactable = terms.Interactable = privacy.Interactable = !busy;
    }

    protected override void OnEnable()
    {
        started = App.Clock.UnscaledTime;
        App.Back.Add(this, BackRanks.Lobby, GoBack);
    }

    protected override void OnLateUpdate() => Apply();

    /// <summary>The only way to the country again, which a refused sign-in may ask for.</summary>
    bool GoBack() =>
        !Busy && App.Scenes.CanLoad(SceneNames.Language) && App.Scenes.Load(SceneNames.Language) is not null;

    /// <summary>
    /// In canvas units, so callers divide by the unit. It needs the link's target graphic to be its
    /// label.
    /// </summary>
    static float WidthOf(Button link) => ((Label)link.TargetGraphic!).PreferredWidth;

    void OpenLegal(string page)
    {
        if (!Busy) LudoMivelInAppWebView.Open(Sites.Current.LegalPage(page));
    }

    void PlaceBlocks(LoginColumn column, float elapsed, bool reduced)
    {
        var unit = column.Unit;
        // The area in design units. A window wider than the column gives a positive left, which
        // centres the blocks.
        var (width, height) = (safe.Width / unit, safe.Height / unit);
        var left = (width - LoginColumn.Width) / 2;
        var (brandY, welcomeY, artY, artHeight, signinY) =
            height < 760 ? (62, 167, 287, 143, 430) : (77, 188, 310, 177, 487);
        // The 24 are 12 above and 12 below the text; a short message still gets a box 40 high.
        var statusHeight = status.Text.IsBlank() ? 0 : Math.Max(40, status.HeightAt(StatusWidth * unit) / unit + 24);
        // The legal block sits at the bottom edge unless the blocks above push it down. At 430 by
        // 900 it starts at 781 and the content is exactly 900, so nothing scrolls; at 430 by 700
        // it starts at 641 and the content is 760, so it scrolls.
        var bottomY = Math.Max(height - 119, signinY + 211 + (statusHeight > 0 ? statusHeight + 12 : 0));
        column.Hold(scroll, width, bottomY + 119, safe.Height);

        column.At(help.Box, left + 368, 24, 37, 37);
        Place(brand, new(left + 72, brandY, 286, 95), unit, elapsed, 0, reduced);
        Place(welcome, new(left + 25, welcomeY, 380, 120), unit, elapsed, 0.1f, reduced);
        Place(art, new(left + 25, artY, 380, artHeight), unit, elapsed, 0.15f, reduced);
        Place(signin, new(left + 25, signinY, 380, 178), unit, elapsed, 0.25f, reduced);
        Place(bottom, new(left + 25, bottomY, 380, 98), unit, elapsed, 0.35f, reduced);
        // The two are of different lengths, and the row is centred as a whole.
        column.At(links, (WidthOf(terms) - WidthOf(privacy)) / 2 / unit, 24, 380, 36);
        // The drawing keeps its height of 177. In the low layout, with 143, it starts at -17 and
        // overhangs both edges equally.
        column.At(prototypeDice.Box, 0, (artHeight - 177) / 2f, 380, 177);
        if (dice is { Enabled: true, Texture: { } picture })
        {
            // Keeps the picture's proportions at 220 wide until the height runs out: 440 by 400
            // asks for 200 and gets 169, or 135 in the low layout.
            var high = Math.Min(artHeight - 8, picture.Height * 220f / picture.Width);
            column.At(dice.Box, 80, (artHeight - high) / 2, 220, high);
            dice.Box.Turn = 0;
        }

        statusBox.Node.Active = statusHeight > 0;
        if (statusHeight > 0)
        {
            column.At(statusBox, left + 25, signinY + 190, 380, statusHeight);
            column.At(status.Box, 21, 12, StatusWidth, statusHeight - 24);
            // Just for a new text; done on every frame, it would hold the player at the message.
            if (status.Text != lastStatus) scroll.Reveal(statusBox, 12 * unit);
        }
        // Kept up to date for a blank status too, so the same message is revealed again after it
        // was cleared.
        lastStatus = status.Text;
    }
}
