/*
 * Shows progress either through dots or through a fill bar with a percentage, chosen in Prepare by
 * whether any dots are found. Dots hide the parts of the bar and make its drawing return early;
 * otherwise the bar's references are completed, its track made visible and its fill reset. From
 * then on SetLoadingProgress keeps the highest share reported, and Drive draws the larger of that
 * and a floor that grows with time. Prepare also switches off older overlays, so that they do not
 * show along with this scene's own art.
 */
namespace LudoMivel.Game;

/// <summary>A scene that animates its own art: only its dots, or else its bar, are driven from here.</summary>
sealed class BarLook(SplashManager splash) : SplashLook(splash)
{
    public const string CanvasName = "LudoMivelSplashSceneCanvas";

    /// <summary>
    /// Limits only the timed floor; reported progress may go beyond it.
    /// </summary>
    const float CosmeticCeiling = 0.95f;

    static readonly Color TrackColor = new(0.14f, 0.08f, 0.28f), FillColor = new(1, 0.92f, 0.28f);

    static readonly string[]
        BarNames =
        [
            "LoadingStatusRow", "LoadingText", "LoadingPercentText", "LoadingBarBg", "LoadingBarFill",
            "Loading Fill Glow",
        ],
        OlderOverlays =
            ["BrandText", "BrandTextShadow", "WinRealMoneyImage", "PublisherText", "TrustCard", "TrustText"];

    float highest;
    /// <summary>
    /// Matches no real percentage, so the first draw writes "0%".
    /// </summary>
    int percent = -1;

    /// <summary>
    /// Settled only once Prepare has looked for dots; the loading loop reads it to choose a shorter
    /// minimum time.
    /// </summary>
    public override bool UsesLoadingDots => Parts.LoadingDots is not null;

    public static bool DetectHtmlSplashV3() => (Named(CanvasName) ?? Named("SplashV3Root")) is not null;

    public override void Prepare()
    {
        var canvas = Named(CanvasName);
        var root = canvas ?? Parts.LoadingGroup?.Node;
        // Dots handed over by the scene win, then those under the canvas, then any others,
        // inactive ones included.
        Parts.LoadingDots ??= canvas?.GetBelow<LudoMivelSplashLoadingDots>(inactive: true)
            ?? Find.First<LudoMivelSplashLoadingDots>(inactive: true);
        if (Parts.LoadingDots is { } dots)
        {
            HideLegacySplashLoadingChromeForDots(root);
            dots.Play();
        }
        else
        {
            // Healing needs the references found here, so it has to come after.
            ResolveHtmlSplashV3LoadingBarRefs(root ?? Parts.LoadingBarFill?.Node.Parent);
            HealHtmlSplashV3LoadingBarVisuals();
            ApplyLoadingBarFillVisual(0);
            Parts.LoadingText?.Text = "LOADING";
        }
        DisableLegacySplashOverlaysForV3(canvas);
        Splash.OlderSequence?.DeferLoadingToSplashManager = true;
    }

    public override void SetLoadingProgress(float progress)
    {
        // The last value is the lower limit, so the bar cannot run back: 0.4 after 0.6 stays 0.6.
        highest = Math.Clamp(progress, highest, 1);
        Drive();
    }

    /// <summary>
    /// Key and fallback are ignored, so the text stays the same through all stages.
    /// </summary>
    public override void SetLoadingText(string key, string fallback) => Parts.LoadingText?.Text = "LOADING";

    public override void Drive()
    {
        var share = Math.Min(Splash.Elapsed / Splash.Settings.CosmeticDuration(otherwise: 2.6f), 1);
        ApplyLoadingBarFillVisual(highest >= LudoMivelAppStartupProgress.Whole
            ? 1
            : Math.Max(highest, CosmeticCeiling * Ease.InOut(share)));
    }

    public override void Finish()
    {
        SetLoadingProgress(1);
        Parts.LoadingDots?.Hide();
    }

    public override LudoMivelHomeSceneLoadUi HandOver()
    {
        Parts.LoadingText?.Text = "LOADING HOME";
        return new(Parts.LoadingBarFill);
    }

    /// <summary>The first active one; no scene has to have it.</summary>
    static Node? Named(string name)
    {
        foreach (var node in Find.Named(name)) return node;
        return null;
    }

    void ApplyLoadingBarFillVisual(float progress)
    {
        if (UsesLoadingDots || Parts.LoadingBarFill is null) return;
        ShowFill(progress, FillColor);
        // Writes only when the rounded number changes: 0.496 and 0.504 both give 50, so the second
        // leaves the text alone.
        if ((int)MathF.Round(100 * progress) is var now && now != percent)
            Parts.LoadingPercentText?.Text = $"{percent = now}%";
    }

    void HideLegacySplashLoadingChromeForDots(Node? root)
    {
        foreach (var part in (Component?[])
            [Parts.LoadingBarBg, Parts.LoadingBarFill, Parts.LoadingText, Parts.LoadingPercentText])
            part?.Node.Active = false;
        // The names catch parts under the root that the scene did not hand over.
        foreach (var name in BarNames) root?.MaybeBelow(name)?.Active = false;
    }

    void ResolveHtmlSplashV3LoadingBarRefs(Node? root)
    {
        if (root is null) return;
        // A fill outside the root gives way to the one named under it, but is kept when there is
        // none.
        if (Parts.LoadingBarFill?.Node.IsBelow(root) != true)
            Parts.LoadingBarFill = root.MaybeBelow("LoadingBarFill")?.Get<Picture>() ?? Parts.LoadingBarFill;
        Parts.LoadingBarBg ??= root.MaybeBelow("LoadingBarBg")?.Get<Picture>();
        Parts.LoadingPercentText ??= root.MaybeBelow("LoadingPercentText")?.Get<Label>();
    }

    /// <summary>A track that cannot be seen, or told from its fill, gets the standard one's look.</summary>
    void HealHtmlSplashV3LoadingBarVisuals()
    {
        if (Parts.LoadingBarBg is not { } track) return;
        track.Get<ClipShape>()?.Enabled = false;
        track.Enabled = true;
        // Matches a track that is nearly transparent, or a strong yellow such as FillColor,
        // against which the fill would not stand out.
        if (track.Color is { A: < 0.15f } or { R: > 0.85f, G: > 0.65f, B: < 0.35f, A: > 0.5f })
            track.Color = TrackColor;
        // A track whose sprite is named as a border borrows the fill's sprite, so this needs the
        // fill to be resolved.
        if (track.Sprite?.Name.Word().Contains("border") == true && Parts.LoadingBarFill?.Sprite is { } plain)
            (track.Sprite, track.Mode, track.Color) = (plain, PictureMode.Sliced, TrackColor);
    }

    void DisableLegacySplashOverlaysForV3(Node? canvas)
    {
        Named("SplashScene_ProductionVisualCanvas")?.Active = false;
        foreach (var name in OlderOverlays)
            foreach (var node in Find.Named(name, inactive: true))
                if (node.Scene == Splash.Node.Scene && (canvas is null || !node.IsBelow(canvas))) node.Active = false;
        foreach (var picture in Parts.Art.Foreground) picture?.Enabled = false;
    }
}
