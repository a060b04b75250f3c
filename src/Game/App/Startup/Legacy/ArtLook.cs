/*
 * Plays the picture splash as one timed sequence on the SplashManager's routines. Prepare sets the
 * black opening state, and PlaySequence then runs the reveal, the loading bar, the gate and at
 * last the routing. Breathing, pulsing and turning run beside it as endless routines, each started
 * only after the tween that brought its picture in. Most parts may be missing; their fades then
 * last no time, but the fixed waits between them remain.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// The first splash: pictures that fade in one after another. <see cref="SplashPrototypeView"/> replaced it; the
/// gallery shows it as "Legacy.Splash.Art".
/// </summary>
sealed class ArtLook(SplashManager splash) : SplashLook(splash)
{
    SplashArt Art => Parts.Art;

    public override void Prepare()
    {
        // Black is opaque and the pictures are clear, so nothing shows before Reveal crosses the
        // two over.
        SetAlpha(Art.BlackFade, 1);
        foreach (var picture in (Picture?[])[Art.Background, Art.CorvanelLogo, .. Art.Foreground]) SetAlpha(picture, 0);
        Parts.LoadingGroup?.Alpha = 0;
        Art.EnterArenaGroup?.Alpha = 0;
        SetLoadingProgress(0);
        Parts.LoadingBarBg?.Color = Color.White;
        Parts.LoadingText?.Color = Color.White;
        SetLoadingText("splash.loading_preparing_arena", "LOADING");
        Art.EnterArenaText?.Text = LudoWyvornLocalizationRuntime.Get("splash.loading_enter_arena", "ENTER THE ARENA!");
        Art.EnterArenaText?.Color = LWColors.GoldLight;
    }

    public override void SetLoadingProgress(float progress) => ShowFill(progress, LWColors.GoldPrimary);

    public override void SetLoadingText(string key, string fallback) =>
        Parts.LoadingText?.Text = LudoWyvornLocalizationRuntime.Get(key, fallback);

    public override void ShowLoaded()
    {
        // The base goes first, so that the full bar in light gold is what remains.
        base.ShowLoaded();
        ShowFill(1, LWColors.GoldLight);
    }

    public override LudoMivelHomeSceneLoadUi HandOver()
    {
        SetLoadingText("common.loading", "Loading...");
        // The text is handed over only together with a bar; without a fill, both are null.
        return new(Parts.LoadingBarFill, Parts.LoadingBarFill is null ? null : Parts.LoadingText);
    }

    public override IEnumerator PlaySequence()
    {
        yield return Reveal(Splash.Settings);
        yield return Splash.Bar.RunLoadingBar();
        // When the gate does not pass, the sequence ends here and Route is not called from it.
        if (!Splash.Gate.Pass()) yield break;
        // On the way home, the closing call and the fade to black are left out, so the loading bar
        // stays visible for the home load that HandOver serves.
        if (!Splash.Routing.TargetsHome)
        {
            yield return FadeIn(Art.EnterArenaGroup, 0.35f);
            // Swings between 0.64 and 1, once in about 2.9 s (Tau / 2.2). It starts after the
            // fade, because both write the same alpha.
            Forever(time => Art.EnterArenaGroup?.Alpha = 0.82f + 0.18f * MathF.Sin(2.2f * time));
            yield return Wait.Seconds(Splash.Settings.HoldAfterLoad);
            yield return FadeIn(Art.BlackFade, Splash.Settings.OutroFadeDuration);
        }
        Splash.Route();
    }

    IEnumerator Reveal(SplashSettings times)
    {
        // Silent before Play, so that the fire does not burst in during the black; the tween below
        // brings it to 0.25 together with the background.
        if (Art.AmbientFire is { } fire) (fire.Loop, fire.Volume) = (true, 0);
        Art.AmbientFire?.Play();
        yield return Wait.Seconds(times.IntroBlackDuration);
        yield return Tween(times.BgFadeDuration, share =>
        {
            Art.AmbientFire?.Volume = 0.25f * share;
            SetAlpha(Art.BlackFade, 1 - share);
            SetAlpha(Art.Background, share);
        });
        yield return FadeIn(Art.CorvanelLogo, times.HeaderFadeDuration);
        yield return Wait.Seconds(0.1f);
        yield return FadeIn(Art.TaglineImage, 0.8f * times.HeaderFadeDuration);
        yield return Wait.Seconds(0.15f);
        if (Art.MainArtworkImage is { } artwork) yield return ArtworkReveal(artwork, times.ArtworkFadeDuration);
        Art.WyvornRoar?.Play();
        yield return Wait.Seconds(0.08f);
        Art.MetalHit?.Play();
        yield return BrandReveal(times.BrandFadeDuration);
        yield return Wait.Seconds(0.1f);
        yield return FadeIn(Art.WinRealMoneyImage, 0.4f);
        yield return FadeIn(Parts.LoadingGroup, 0.3f);
    }

    IEnumerator ArtworkReveal(Picture artwork, float duration)
    {
        yield return Tween(duration, share =>
        {
            // Fully opaque at 60 % of the time, while the scale goes on growing to the end: at
            // share 0.3 the alpha is 0.5.
            SetAlpha(artwork, Math.Min(share / 0.6f, 1));
            artwork.Box.Scale = new Vector2(0.88f + 0.12f * Ease.Out(share));
        });
        // Only now, since the tween above writes the same scale.
        BreatheScale(artwork, 1.018f, period: 2.2f);
    }

    IEnumerator BrandReveal(float duration)
    {
        // One index picks the brand in each row. ElementAtOrDefault gives null for a row that is
        // too short, so that row simply shows nothing.
        var active = ActiveBrandIndex;
        Picture?[][] halos = [Art.GlowCircles, Art.Ring1, Art.Ring2];
        // Switches off the halos of the other brands, while their logos stay on and are only
        // dimmed by InactiveBrandAlpha.
        foreach (var row in halos)
            for (var slot = 0; slot < row.Length; slot++) row[slot]?.Node.Active = slot == active;
        foreach (var logo in Art.BrandImages) logo?.Node.Active = true;
        yield return Tween(duration, share =>
        {
            foreach (var row in halos) SetAlpha(row.ElementAtOrDefault(active), share);
            for (var slot = 0; slot < Art.BrandImages.Length; slot++)
                SetAlpha(Art.BrandImages[slot], slot == active ? share : share * Art.InactiveBrandAlpha);
        });
        BreatheScale(Art.BrandImages.ElementAtOrDefault(active), 1.04f, period: 1.8f);
        // Adds 25 degrees per second of game time, so a full turn takes 14.4 s.
        if (Art.Ring2.ElementAtOrDefault(active) is { } ring) Forever(_ => ring.Box.Turn += 25 * App.Clock.Step);
    }

    void BreatheScale(Picture? picture, float most, float period) => Forever(time =>
        picture?.Box.Scale = new Vector2(float.Lerp(1, most, Swell(time * MathF.Tau / period))));

    /// <summary>
    /// Runs on the splash manager and ends only with its routines. The step gets the running game
    /// time, not the time since its own start, so a movement can begin at any point of its wave.
    /// </summary>
    void Forever(Action<float> show)
    {
        Splash.Run(Steps());

        IEnumerator Steps()
        {
            while (true)
            {
                show(GameNow);
                yield return null;
            }
        }
    }

    /// <summary>
    /// A missing picture asks for a duration of 0, so the sequence does not wait for something
    /// unseen.
    /// </summary>
    static IEnumerator FadeIn(Picture? picture, float duration) =>
        Tween(picture is null ? 0 : duration, share => SetAlpha(picture, share));

    static IEnumerator FadeIn(FadeGroup? group, float duration) =>
        Tween(group is null ? 0 : duration, share => group?.Alpha = share);

    static IEnumerator Tween(float duration, Action<float> show) => Over(duration, show, real: false);
}
