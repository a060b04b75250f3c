/*
 * Sways the page's ornaments on waves and dips a card when it is tapped. On wake it finds the
 * pieces and hooks each card's button to Dip; enabling records the cards' rests. OnUpdate then
 * moves everything but the cards, which only Dip scales. Speeds and phases differ from piece to
 * piece, so they do not move in step.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Moves the ornaments that it finds by name, and dips a card; shown in "Legacy.Country.Cards".</summary>
public sealed class LudoMivelCountrySceneMotion : AmbientMotion
{
    const float PressSeconds = 0.14f, PressDepth = 0.035f;

    /// <summary>
    /// Joined to "_CountryCard" to make the object names; names that are absent are left out.
    /// </summary>
    static readonly string[] CardPrefixes = ["GM", "NG", "GH", "SN", "LR", "OTHERS", "Others"];

    public bool autoFindOnAwake = true, pulseContinueButton = true;
    [MayBeEmpty] public Box? logoFloatRoot, mivelLogoRoot, glowRingInner, confirmBar;
    [MayBeEmpty] public Box? glowGoldTop, glowBlueBottom, glowRightGold, glowRightBlue;
    [MayBeEmpty] public List<Box> countryCards = [], sparks = [], stars = [];
    public float logoBobAmount = 5, logoBobSpeed = 1.35f, ringDegreesPerSecond = 8, ringBreathAmount = 0.018f;
    public float glowBreathAmount = 0.025f, sparkFloatAmount = 12, continuePulseAmount = 0.012f;

    protected override void OnWake()
    {
        if (autoFindOnAwake) FindOrnaments();
        foreach (var card in countryCards)
            card.Node.GetBelow<Button>(inactive: true)?.Clicked.Add(() => Run(Dip(card)));
    }

    /// <summary>A card is in motion when it is tapped, so its rest is noted before.</summary>
    protected override void OnEnable() => Rests.Record(countryCards);

    protected override void OnUpdate()
    {
        // Only one of the two moves: the float root when there is one, else the logo itself.
        Raise(logoFloatRoot ?? mivelLogoRoot, logoBobAmount * Wave(logoBobSpeed));
        // Set from the time and not added up, so the angle cannot drift: at 8 degrees a second a
        // full turn takes 45 seconds.
        glowRingInner?.Turn = ringDegreesPerSecond * Now;
        Grow(glowRingInner, 1 + ringBreathAmount * Wave(1.1f));
        Grow(glowGoldTop, 1 + glowBreathAmount * Wave(0.85f));
        Grow(glowBlueBottom, 1 + glowBreathAmount * Wave(0.7f, 0.8f));
        Grow(glowRightGold, 1 + glowBreathAmount * Wave(0.95f, 1.2f));
        Grow(glowRightBlue, 1 + glowBreathAmount * Wave(0.65f, 1.6f));
        if (pulseContinueButton) Grow(confirmBar, 1 + continuePulseAmount * Wave(1.35f));
        for (var i = 0; i < sparks.Count; i++) Raise(sparks[i], sparkFloatAmount * Wave(0.7f + 0.02f * i, 0.7f * i));
        for (var i = 0; i < stars.Count; i++) Grow(stars[i], 1 + 0.12f * Wave(0.5f + 0.01f * i, 0.25f * i));
    }

    void FindOrnaments()
    {
        logoFloatRoot ??= Named("LogoFloatRoot");
        mivelLogoRoot ??= Named("MivelLogoRoot");
        glowRingInner ??= Named("GlowRing_Inner");
        glowGoldTop ??= Named("Glow_Gold_Top");
        glowBlueBottom ??= Named("Glow_Blue_Bottom");
        glowRightGold ??= Named("Glow_RightGold");
        glowRightBlue ??= Named("Glow_RightBlue");
        confirmBar ??= Named("ConfirmBar_BG");
        // Cards given in the scene are kept, whereas sparks and stars are always gathered anew.
        if (countryCards.Count == 0)
            countryCards = [.. CardPrefixes.Select(prefix => Named(prefix + "_CountryCard")).OfType<Box>()];
        (sparks, stars) = (Numbered("Spark_"), Numbered("Star_"));

        Box? Named(string name) => Node.MaybeBelow(name)?.Box;

        // Ordinal order puts "Spark_10" before "Spark_2". The place in the list sets each one's
        // speed and phase.
        List<Box> Numbered(string start) =>
        [
            .. Node.SelfAndBelow().Where(node => node.Name.StartsWith(start, StringComparison.Ordinal))
                .OrderBy(node => node.Name, StringComparer.Ordinal).Select(node => node.Box),
        ];
    }

    IEnumerator Dip(Box card)
    {
        // Goes down and up in a straight line: scale 1 at the start, 0.965 at 0.07 seconds, and
        // back to 1 at 0.14. It runs on unscaled time.
        for (var time = 0f; time < PressSeconds; time += App.Clock.UnscaledStep)
        {
            Grow(card, 1 - PressDepth * (1 - Math.Abs(2 * time / PressSeconds - 1)));
            yield return null;
        }
        // The last step rarely lands on the end, so the rest scale is set outright.
        Grow(card, 1);
    }
}
