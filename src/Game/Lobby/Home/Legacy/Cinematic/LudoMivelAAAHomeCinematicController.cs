/*
 * Plays the lobby's intro, gives buttons their press effects and cross-fades promo texts.
 * Initialize sets the root under which FindInHome looks up nodes by name; until then the
 * component's own node serves. PlayIntroItem is the shared movement: the home intro starts it for
 * each item it finds, and the wallet intro does the same once its tab panel has opened. Easing and
 * the small starting scale are shared with the sheets and overlays.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Moves the lobby in, and its sheets and overlays up. Home's fast navigation replaced it; shown in
/// "Legacy.Home.Cinematic".
/// </summary>
public sealed partial class LudoMivelAAAHomeCinematicController : Component
{
    const float Small = 0.94f;

    static readonly string[] OwnButtons =
    [
        "ProfileChipButton", "NotificationButton", "HomeMenuButton", .. HomeDesign.WalletCardNames,
        .. ModeCardRecipe.Cards.Select(card => card.Name),
    ];

    /// <summary>
    /// Compared with the classes a button carries. The effect added by InstallButtonEffects is
    /// among them, so a second call does not add it twice.
    /// </summary>
    static readonly string[] PressEffects =
    [
        nameof(LudoMivelHomeControl3D), nameof(LudoMivelCinematicButtonFX), "LudoMivelAAAWalletActionButtonFX",
        nameof(LudoMivelAAAPanelInteractiveFX),
    ];

    static readonly (string Name, float Delay)[] WalletIntroItems =
        [("WalletBalanceHero", 0.02f), ("WalletActionsGrid", 0.1f), ("WalletHistoryCard", 0.18f)];

    public bool playIntroOnEnable = true, installButtonEffects = true;
    public float introDuration = 0.7f, promoTransitionDuration = 0.28f, walletIntroDuration = 0.55f;

    Node? homeRoot;
    bool introPlayed;
    Routine? promoRoutine;

    public static bool UseInstantNavigationSurfaces => FastNavigationMode.IsOn;

    /// <summary>
    /// Fast at first, then slow: 0.1 gives 1 - 2^-1 = 0.5, and 0.5 gives about 0.97. The formula
    /// falls just short of 1 at the end, so times from 1 up return exactly 1.
    /// </summary>
    public static float EaseOutExpo(float time) => time >= 1 ? 1 : 1 - MathF.Pow(2, -10 * Math.Max(time, 0));

    public static bool IsHomeLobbyButton(string name) => OwnButtons.Contains(name)
        || (name.StartsWith("HomeDrawer", StringComparison.Ordinal) && name.EndsInAny("Button"));

    public void Initialize(Node? root)
    {
        // Calling without a root keeps the one set earlier.
        homeRoot = root.OrNull() ?? homeRoot;
        if (installButtonEffects) InstallButtonEffects();
    }

    public void InstallButtonEffects()
    {
        // Inactive buttons are included, so those in panels that are still closed get their effect
        // too.
        foreach (var button in Node.AllBelow<Button>(inactive: true).Select(button => button.Node))
        {
            if (button.CarriesClass(PressEffects) || IsHomeLobbyButton(button.Name)) continue;
            var effect = button.Add<LudoMivelCinematicButtonFX>();
            effect.PlayClickSound = true;
            effect.PlayTransitionSoundOnClick = button.Name.HoldsAny("nav", "profile", "support", "settings", "home");
            effect.PlayConfirmInsteadOfClick = button.Name.HoldsAny("claim", "reward", "bonus");
        }
    }

    public void PlayHomeIntroOnce()
    {
        if (!playIntroOnEnable || introPlayed) return;
        // Set before any item starts, so a later call does nothing, even while the intro is still
        // running.
        introPlayed = true;
        StopLogoBreath();
        // Names that are not found are passed over. The top bar starts at scale 1 and so just
        // fades in, while the others also grow from 0.94.
        foreach (var (name, delay) in HomeDesign.IntroItems)
            if (FindInHome(name) is { } item)
                Run(PlayIntroItem(item, delay, introDuration, name == "HomeTopBar" ? 1 : Small));
    }

    public void StopLogoBreath()
    {
        if (FindInHome("HomeTopBar")?.Box is not { } bar) return;
        bar.Scale = Vector2.One;
        Layout.Rebuild(bar);
    }

    /// <summary>Offered to promo cards: fades the texts out, gives each its new words and fades them in.</summary>
    public void AnimatePromoChange(params (TextGraphic? Text, string Words)[] texts)
    {
        promoRoutine?.Stop();
        promoRoutine = Run(SwapPromo(texts));
    }

    static IEnumerator PlayIntroItem(Node item, float delay, float seconds, float from)
    {
        var group = item.GetOrAdd<FadeGroup>();
        // Hides the item before the delay; otherwise it would stand fully visible until its turn
        // and then vanish.
        Show(0);
        if (delay > 0) yield return Wait.RealSeconds(delay);
        yield return UIEase.Tween(item, seconds, Show, EaseOutExpo);

        void Show(float share) => (group.Alpha, item.Box.Scale) = (share, new(float.Lerp(from, 1, share)));
    }

    IEnumerator SwapPromo((TextGraphic? Text, string Words)[] texts)
    {
        // Each half takes 0.45 of the duration, so 0.28 seconds gives two fades of 0.126. The
        // words are swapped between them, while the texts are at alpha 0.
        var half = 0.45f * promoTransitionDuration;
        yield return UIEase.Tween(this, half, share => Fade(1 - share), Ease.Out);
        foreach (var (text, words) in texts) text.OrNull()?.Text = words;
        yield return UIEase.Tween(this, half, Fade, Ease.Out);

        void Fade(float alpha) => Array.ForEach(texts, line => line.Text.OrNull()?.SetAlpha(alpha));
    }

    void PlayWalletContentIntro(Node panel)
    {
        // Follows the path one child at a time; a missing step turns the rest into null, and then
        // no item plays.
        var content = ((string[])["SheetCard", "Inner", "Scroll", "Viewport", "Content"])
            .Aggregate((Node?)panel, (node, step) => node?.MaybeChild(step));
        foreach (var (name, delay) in WalletIntroItems)
            if (content?.MaybeBelow(name) is { } item) Run(PlayIntroItem(item, delay, walletIntroDuration, Small));
    }

    Node? FindInHome(string name) => (homeRoot.OrNull() ?? Node).MaybeBelow(name);
}
