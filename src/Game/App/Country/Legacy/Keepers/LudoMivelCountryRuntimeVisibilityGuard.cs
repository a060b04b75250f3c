/*
 * Applies canvas order, scaling and a clear fade on wake and again on start, if
 * forceVisibleOnStart is set. Apart from that flag, keepFadeTransparent clears the fade in each
 * late update, which undoes whatever raised it earlier in the frame.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Sees to it that the page is drawn and nothing black covers it; shown in "Legacy.Country.Exact".</summary>
public sealed class LudoMivelCountryRuntimeVisibilityGuard : Component
{
    [MayBeEmpty] public Canvas? targetCanvas;
    [MayBeEmpty] public CanvasScaler? scaler;
    [MayBeEmpty] public FadeGroup? blackFadeGroup;
    [MayBeEmpty] public Picture? blackFadeImage;
    public bool forceVisibleOnStart = true, keepFadeTransparent = true;

    public void Apply()
    {
        CountryKeeper.Overlay(targetCanvas, scaler, order: 100);
        targetCanvas?.Enabled = true;
        ResetBlackFade();
    }

    protected override void OnWake() => OnStart();

    protected override void OnStart()
    {
        if (forceVisibleOnStart) Apply();
    }

    protected override void OnLateUpdate()
    {
        if (keepFadeTransparent) ResetBlackFade();
    }

    void ResetBlackFade()
    {
        // Group and picture are both cleared, as the scene may give either one.
        blackFadeGroup?.Alpha = 0;
        blackFadeGroup?.SetTouchable(false);
        StartMotion.SetAlpha(blackFadeImage, 0);
        blackFadeImage?.TakesHits = false;
    }
}
