/*
 * Animates an older money sheet: its blocks appear one after another, while its glows and form
 * highlight pulse without end. OnWake records the pictures with their resting scale and colour,
 * enabling starts the entrance from the beginning, and OnUpdate drives the pulse. Every frame is
 * worked out from the recorded values, so the pulse does not drift. A derived class supplies the
 * name prefix, the number of blocks and the glow names.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>An older money sheet's entrance, block after block, and the breathing of its glows.</summary>
/// <param name="sheet">What the names of its blocks begin with.</param>
public abstract class MoneySheetMotion(string sheet, int blockCount, string[] glowNames) : Component
{
    /// <summary>
    /// Played in this order, and blockCount takes that many from the front, so it must not exceed
    /// the table's length. Delays count from the end of the block before: after the opening 0.08,
    /// the head ends at 0.5 seconds and the form card runs from 0.53 to 0.97.
    /// </summary>
    static readonly (string Name, float Delay, float Seconds, float From)[] Blocks =
    [
        ("PanelHead", 0, 0.42f, 0.93f), ("FormCard", 0.03f, 0.44f, 0.93f), ("AmountChips", 0.05f, 0.34f, 0.93f),
        ("MethodButtons", 0.07f, 0.34f, 0.93f), ("SubmitButton", 0.09f, 0.38f, 0.95f),
    ];

    (Picture Image, Vector2 Scale, Color Color)[] glows = [];
    Picture? formHighlight;
    Color formHighlightBase;
    Routine? introRoutine;

    /// <summary>
    /// A missing block ends at once and costs no time. The start state is set before the delay, so
    /// the block is not seen while it waits.
    /// </summary>
    public static IEnumerator AnimateBlock(Node? target, float delay, float duration, float startScale)
    {
        if (target is null) yield break;
        var group = target.GetOrAdd<FadeGroup>();
        Show(0);
        yield return Wait.RealSeconds(delay);
        yield return UIEase.Tween(target, duration, Show, Ease.Out);

        void Show(float share) => (group.Alpha, target.Box.Scale) = (share, new(float.Lerp(startScale, 1, share)));
    }

    public void PlayContentIntro()
    {
        // An entrance still running would set the same alpha and scale as the new one.
        Stop(introRoutine);
        introRoutine = Run(Intro());
    }

    public void AnimateGlows(float time)
    {
        for (var i = 0; i < glows.Length; i++)
        {
            // Each glow starts 0.85 further along and runs slightly faster than the one before, so
            // they do not pulse in step.
            var ((image, scale, color), wave) = (glows[i], Wave(0.85f * i + (0.72f + 0.07f * i) * time));
            // The picture may have been destroyed since OnWake recorded it.
            if (image == null) continue;
            image.Box.Scale = scale * (1 + 0.07f * wave);
            image.Color = color.WithAlpha(color.A * float.Lerp(0.62f, 1.08f, wave));
        }
    }

    public void AnimateFormHighlight(float time) => formHighlight.OrNull()?.Color =
        formHighlightBase.WithAlpha(formHighlightBase.A * float.Lerp(0.7f, 1.35f, Wave(0.9f * time + 0.4f)));

    protected override void OnWake()
    {
        // A lookup yields nothing for an unknown name, so glows that a sheet lacks need no check.
        var pictures = Node.AllBelow<Picture>(inactive: true).ToLookup(picture => picture.Node.Name);
        glows = [.. glowNames.SelectMany(name => pictures[name]).Select(glow => (glow, glow.Box.Scale, glow.Color))];
        // The sheet's own highlight goes first, then the one with the deposit name.
        formHighlight = pictures[sheet + "FormHighlight"].Concat(pictures["DepositFormHighlight"]).FirstOrDefault();
        formHighlightBase = formHighlight?.Color ?? default;
    }

    protected override void OnEnable() => PlayContentIntro();

    protected override void OnDisable() => Stop(introRoutine);

    protected override void OnUpdate()
    {
        AnimateGlows((float)App.Clock.UnscaledTime);
        AnimateFormHighlight((float)App.Clock.UnscaledTime);
    }

    /// <summary>
    /// Brings the sine from -1 to 1 into the range 0 to 1, as the blends above expect.
    /// </summary>
    static float Wave(float angle) => (MathF.Sin(angle) + 1) / 2;

    IEnumerator Intro()
    {
        yield return Wait.RealSeconds(0.08f);
        foreach (var (name, delay, seconds, from) in Blocks[..blockCount])
            yield return AnimateBlock(Node.MaybeBelow(sheet + name), delay, seconds, from);
    }
}
