/*
 * Colours a row of pills so that the one for the player's country stands out, and a country
 * without its own pill lights INTL. AutoFind fills the table of pills by node name, and Apply
 * colours what the table holds and writes the tagline. The code comes from a caller through
 * RefreshAll, or from the saved settings on enabling and, while polling is on, whenever they
 * differ from the code last applied.
 */
namespace LudoMivel.Game;

/// <summary>Lights the pill of the player's country on the splash, and writes the tagline.</summary>
public sealed class LudoMivelSplashCountryPillBranding : Component
{
    public const string SelectedCountryCodeKey = "SELECTED_COUNTRY_CODE", PillPrefix = "SplashCountryPill_";

    public static readonly string[] SupportedPillCodes = ["GM", "NG", "GH", "SN", Elsewhere];

    public static readonly Color
        Gold = Color.Hex("#FFD600"), GoldBorder = Gold.WithAlpha(0.85f), ActiveText = Color.Hex("#1A0F2E"),
        InactiveFill = Color.Hex("#2A1B4A"), InactiveBorder = Gold.WithAlpha(0.45f),
        InactiveText = Color.Hex("#F2F0F7");

    const string Elsewhere = "INTL";

    /// <summary>
    /// With AutoFindOnAwake off, the table stays empty until something calls AutoFind.
    /// </summary>
    public bool AutoFindOnAwake = true, PollPrefsWhileEnabled = true;
    [MayBeEmpty] public Label? TaglineText;
    public string DefaultTagline = "Play · Win · Earn";

    readonly Dictionary<string, PillVisual> pills = [];
    /// <summary>
    /// Holds the player's normalized code, not that of the lit pill, so polling can compare it with
    /// the settings.
    /// </summary>
    string lastAppliedCode = "";

    public static string NormalizeCountryCode(string? code) => code.Or(Elsewhere).ToUpperInvariant();

    /// <summary>
    /// "ng" gives "NG", while "KE" is not in the list and gives "INTL".
    /// </summary>
    public static string MapCountryCodeToPillCode(string? code) =>
        NormalizeCountryCode(code) is var own && SupportedPillCodes.Contains(own) ? own : Elsewhere;

    public static string ReadCountryCodeFromPrefs() => NormalizeCountryCode(
        App.Settings.GetText(SelectedCountryCodeKey, Elsewhere).Or(App.Settings.GetText("COUNTRY_CODE")));

    public static void RefreshAll(string? code)
    {
        foreach (var branding in Find.Each<LudoMivelSplashCountryPillBranding>(inactive: true)) branding.Refresh(code);
    }

    public void AutoFind()
    {
        // Emptied first, so a pill that is no longer found does not linger.
        pills.Clear();
        TaglineText ??= Node.MaybeBelow("TaglineText")?.Get<Label>();
        foreach (var code in SupportedPillCodes)
            if (Node.MaybeBelow(PillPrefix + code) is { } pill)
                pills[code] = new(pill.Get<Picture>(), pill.Get<Outline>(), pill.GetBelow<Label>(inactive: true));
    }

    /// <summary>
    /// While polling is on, a code that differs from the settings lasts only until the next update,
    /// so save the setting before passing a new one.
    /// </summary>
    public void Apply(string? code)
    {
        if (pills.Count == 0 && AutoFindOnAwake) AutoFind();
        lastAppliedCode = NormalizeCountryCode(code);
        foreach (var (own, pill) in pills)
        {
            var isLit = own == MapCountryCodeToPillCode(code);
            pill.Background?.Color = isLit ? Gold : InactiveFill;
            pill.Border?.Color = isLit ? GoldBorder : InactiveBorder;
            pill.Label?.Color = isLit ? ActiveText : InactiveText;
        }
        ApplyTaglineCopy();
    }

    public void ApplyFromPrefs() => Apply(ReadCountryCodeFromPrefs());

    public void ApplyTaglineCopy()
    {
        // A blank default leaves the scene's own tagline in place.
        if (!DefaultTagline.IsBlank()) TaglineText?.Text = DefaultTagline;
    }

    protected override void OnEnable() => Refresh(ReadCountryCodeFromPrefs());

    protected override void OnUpdate()
    {
        if (PollPrefsWhileEnabled && ReadCountryCodeFromPrefs() != lastAppliedCode) ApplyFromPrefs();
        // Gold behind a pill that still fades in would shine through it, and look brown.
        foreach (var pill in pills.Values) pill.Border?.Enabled = FadeGroup.AlphaAt(pill.Border.Node) >= 1;
    }

    void Refresh(string? code)
    {
        // Searches again on each refresh, whereas Apply searches only when the table is empty.
        if (AutoFindOnAwake) AutoFind();
        Apply(code);
    }

    readonly record struct PillVisual(Picture? Background, Outline? Border, Label? Label);
}
