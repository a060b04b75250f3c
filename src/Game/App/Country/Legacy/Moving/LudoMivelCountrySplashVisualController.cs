using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Shows which card is picked and leads on, but stores nothing. <see cref="CountryPrototypeView"/> replaced it; shown
/// in "Legacy.Country.SplashVisual".
/// </summary>
public class LudoMivelCountrySplashVisualController : MovingCountryPage
{
    static readonly Color Gold = new(1, 0.84f, 0.2f);

    public bool autoLoadNextScene = true, fadeToBlackBeforeLoad = true, playIntroOnEnable = true;
    public int selectedIndex;
    [MayBeEmpty] public CountryOption[] countries = [];
    [MayBeEmpty] public FadeGroup? contentGroup;
    [MayBeEmpty] public Box? heroGroup, panelGroup;
    [MayBeEmpty] public Button? continueButton, backButton, helpButton;
    public float transitionFadeDuration = 0.42f, introDuration = 0.55f, buttonPressScale = 0.965f;
    public float dotFloatY = 26, dotDriftX = 8, dotScalePulse = 0.18f, glowPulseScale = 0.13f;

    bool isTransitioning;

    public void SelectCountry(int index)
    {
        if (index < 0 || index >= countries.Length) return;
        selectedIndex = index;
        ApplySelection(instant: false);
    }

    public void OnContinuePressed()
    {
        if (!isTransitioning) Run(ContinueRoutine());
    }

    /// <summary>The first page has nothing behind it.</summary>
    public void OnBackPressed() { }

    public void OnHelpPressed() =>
        Log.Info("LudoMivel CountryScene: Help pressed. Hook this to your help/support panel when ready.");

    protected override void OnWake()
    {
        base.OnWake();
        continueButton?.Clicked.AddOnce(OnContinuePressed);
        backButton?.Clicked.AddOnce(OnBackPressed);
        helpButton?.Clicked.AddOnce(OnHelpPressed);
        ApplySelection(instant: true);
    }

    protected override void OnEnable()
    {
        if (playIntroOnEnable) Run(IntroRoutine());
    }

    protected override void OnUpdate()
    {
        var glow = Swell(2.05f * GameNow);
        Rests.Grow(glowOrb, 1 + glow * glowPulseScale);
        glowOrbGroup?.Alpha = 0.72f + 0.28f * glow;
        for (var i = 0; i < diceDotGroups.Length; i++)
        {
            var angle = 1.35f * GameNow + 0.92f * i;
            var core = 0.35f + 0.57f * Swell(angle);
            ShowDot(i, angle, new(dotDriftX, dotFloatY), core, 0.82f * core);
            Rests.Grow(diceDotGroups[i], 1 + Swell(angle) * dotScalePulse);
        }
    }

    static IEnumerator PulseCard(Box card)
    {
        yield return Over(0.16f, share => card.Scale = new(float.Lerp(0.985f, 1.018f, Ease.Out(share))));
        yield return Over(0.14f, share => card.Scale = new(float.Lerp(1.018f, 1, Ease.Out(share))));
    }

    void ApplySelection(bool instant)
    {
        foreach (var (index, option) in countries.Index())
        {
            var picked = index == selectedIndex;
            option.cardBg?.Color = picked ? new(0.075f, 0.075f, 0.075f, 0.72f) : new(0.031f, 0.031f, 0.031f, 0.5f);
            option.cardHighlight?.Color = Gold.WithAlpha(picked ? 0.2f : 0);
            option.badgeBg?.Color = Gold.WithAlpha(picked ? 0.2f : 0.14f);
            option.checkCircle?.Color = picked ? Gold : Color.White.WithAlpha(0.08f);
            SetAlpha(option.checkMark, picked ? 1 : 0);
            if (instant) option.card?.Scale = Vector2.One;
            else if (option.card is { } card) Run(PulseCard(card));
        }
    }

    IEnumerator IntroRoutine()
    {
        Rests.Shift(panelGroup, 0, -28);
        yield return Over(introDuration, share =>
        {
            contentGroup?.Alpha = Ease.Out(share);
            contentGroup?.Box.Scale = new(0.985f + 0.015f * Ease.Out(share));
            Rests.Shift(heroGroup, 0, -22 * (1 - Ease.Out(share)));
        });
        yield return Over(introDuration, share => Rests.Shift(panelGroup, 0, -28 * (1 - Ease.Out(share))));
    }

    IEnumerator ContinueRoutine()
    {
        isTransitioning = true;
        if (continueButton is { } button)
        {
            button.Interactable = false;
            yield return Over(0.08f, share => Rests.Grow(button.Box, float.Lerp(1, buttonPressScale, share)));
            yield return Over(0.12f, share => Rests.Grow(button.Box, float.Lerp(buttonPressScale, 1, share)));
        }
        if (!autoLoadNextScene || nextSceneName.IsBlank()) yield break;
        if (fadeToBlackBeforeLoad) yield return Darken(transitionFadeDuration, Ease.Out, real: true);
        App.Scenes.LoadInBackground(nextSceneName);
    }

    /// <summary>A card, and the pieces of it that show the pick.</summary>
    public sealed record CountryOption(
        string countryName, string currencyCode, Box? card, Picture? cardBg, Picture? cardHighlight, Picture? badgeBg,
        Picture? checkCircle, Label? checkMark);
}
