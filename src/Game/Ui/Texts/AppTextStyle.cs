/*
 * Restyles the label on its own node when enabled and again before each draw, so that it keeps its
 * role's size under any scale. Enabled styles share one static list, which a single handler on the
 * frame walks through. Each pass measures the scale, then sets font, size and finally colour.
 * Texts on a full settings page are left alone, and a call to action is left to CtaLabelStyle.
 */
namespace LudoMivel.Game;

/// <summary>Keeps the size, weight and colour of the text beside it as its role wants them.</summary>
[Single]
public sealed class AppTextStyle : Component
{
    const float LeastScale = 0.001f, SizeTolerance = 0.1f;

    /// <summary>
    /// Indexed by the number of the role, so the order must follow AppTextRole: Button is 5 and
    /// gets (40, true).
    /// </summary>
    static readonly (float Size, bool Bold)[] Roles =
    [
        (60, true), (46, true), (42, true), (42, false), (34, false), (40, true), (36, false), (30, false), (44, true),
        (46, true), (30, true),
    ];
    static readonly List<AppTextStyle> Active = [];
    /// <summary>
    /// The frame that ApplyAll is subscribed to. When App.Frame is another one, the list starts
    /// empty and the handler is added once more.
    /// </summary>
    static Frame? refreshed;

    Label? text;
    Button? button;
    HomeReferenceSurface? face;
    Box? screen;

    public AppTextRole Role { get; set; }

    public AppTextColor ColorMode { get; set; }

    public static float Size(AppTextRole role) => Enum.IsDefined(role) ? Roles[(int)role].Size : 46;

    public static bool Bold(AppTextRole role) => Enum.IsDefined(role) && Roles[(int)role].Bold;

    public void Apply()
    {
        if (!IsActiveAndEnabled) return;
        if (text == null || screen is null) FindParts();
        if (text.OrNull() is not { } label || screen is null || AppVisualTypography.IsOnFullPage(Node)) return;
        // Sizes are meant in canvas units. A Body text of 42 whose box is drawn at half the
        // canvas's scale gets 84, and 78.96 as its least size.
        var scale = ScaleOnScreen(Box) / ScaleOnScreen(screen);
        // Written as a negation so that NaN, which 0 / 0 gives, is turned away too.
        if (!(scale >= LeastScale)) return;
        if (CtaLabelStyle.TryApply(label)) return;
        if (button is not null) LudoMivelButtonTypography.ApplyFont(label);
        else label.Font = Bold(Role) ? VisualPolishTheme.Current.Bold : VisualPolishTheme.Current.Regular;

        var style = label.TextStyle;
        var size = Size(Role) / scale;
        if (MathF.Abs(style.MaxSize - size) > SizeTolerance)
            style = style with { MaxSize = size, MinSize = 0.94f * size };
        if (button is null) style = style with { Style = style.Style & ~FontStyle.Bold, Weight = 400 };
        label.TextStyle = style with { AutoSize = true, CharacterSpacing = 0, WordSpacing = 0 };
        label.HasGradient = false;
        ApplyColor(label);
    }

    protected override void OnEnable()
    {
        FindParts();
        if (refreshed != App.Frame)
        {
            refreshed = App.Frame;
            Active.Clear();
            App.Frame.BeforeDraw += ApplyAll;
        }
        Active.Add(this);
        Apply();
    }

    protected override void OnDisable() => Active.Remove(this);

    protected override void OnParentChanged() => FindParts();

    void FindParts()
    {
        text = Get<Label>();
        button = Node.GetAbove<Button>(inactive: true);
        screen = Node.GetAbove<Canvas>(inactive: true)?.Root.Box;
        face = button?.Node.GetBelow<HomeReferenceSurface>(inactive: true);
    }

    /// <summary>
    /// Gold under the label outranks every mode, even Own. The label's alpha is kept, so a fade
    /// goes on undisturbed.
    /// </summary>
    void ApplyColor(Label label)
    {
        var isOnGold = button is not null
            && (LudoMivelButtonTypography.HasGoldFill(button, label)
                || (ColorMode == AppTextColor.OnFace && IsFaceGold));
        if (ColorMode == AppTextColor.Own && !isOnGold) return;
        var color = isOnGold ? Color.Black : ColorMode switch
        {
            AppTextColor.Muted => AppVisualPalette.Muted,
            AppTextColor.Gold => AppVisualPalette.GoldRim,
            _ => AppVisualPalette.Text,
        };
        LabelInk.Ask(label, color.WithAlpha(label.Color.A));
    }

    bool IsFaceGold
    {
        get
        {
            // The face's top colour comes first, then the target graphic's; Clear fails the test
            // below.
            var fill = face.OrNull()?.Top ?? button?.TargetGraphic?.Color ?? Color.Clear;
            return fill.B < 0.85f * fill.G && fill is { G: > 0.5f, R: > 0.65f };
        }
    }

    static void ApplyAll()
    {
        // Backwards, so that a style removed during its own turn makes no other one miss its turn.
        for (var i = Active.Count - 1; i >= 0; i--) Active[i].Apply();
    }

    static float ScaleOnScreen(Box box) => new Vector2(box.Place.M21, box.Place.M22).Length();
}
