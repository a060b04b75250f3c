/*
 * Supplies the steps from which a derived class builds its reveal: a black cover, a way to hide
 * the pieces, and routines that fade, slide and pop them. EnsureBlackFade has to run before
 * Conceal, which closes the cover only if there is one. The routines do nothing until a caller
 * runs them, and each ends with its piece in the resting state.
 */
using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>Brings the crest's splash out from behind a black cover, with five cues.</summary>
public abstract class CrestReveal : CrestEffects
{
    protected const string CoverName = "LudoMivel_BlackFade";

    /// <summary>
    /// The first list holds whole node names, the second only words to look for within a name.
    /// </summary>
    protected static readonly string[]
        BackgroundNames = ["Background", "BG", "Bg", "Backdrop", "BackgroundRoot", "BackgroundPanel"],
        LoadingWords = ["Loading", "Loader", "Progress"];

    [MayBeEmpty] public Picture? BlackFadeImage;
    [MayBeEmpty] public FadeGroup? BlackFadeGroup;
    [MayBeEmpty] public Box? PublisherText, VersionText;
    [MayBeEmpty] public List<Box> BackgroundObjects = [];
    [MayBeEmpty] public SoundClip? MivelGrowl, GlowWhoosh, LogoPop, TextChime, LoadingTick;
    public float MivelGrowlVolume = 0.75f, GlowWhooshVolume = 0.45f, LogoPopVolume = 0.55f;
    public float TextChimeVolume = 0.35f, LoadingTickVolume = 0.28f;

    public override void AutoFind()
    {
        base.AutoFind();
        PublisherText ??= Part(Node, "PublisherText");
        VersionText ??= Part(Node, "VersionText");
    }

    protected static IEnumerator FadeIn(float seconds, params IEnumerable<Box?> boxes)
    {
        // Runs at the call, not at the first step, so the groups are fixed by then. Boxes without
        // a group drop out, and with none left the fade lasts no time.
        var groups = boxes.Select(GroupOf).OfType<FadeGroup>().ToList();
        return Over(groups.Count == 0 ? 0 : seconds, share =>
        {
            foreach (var group in groups) group.Alpha = Ease.Out(share);
        });
    }

    protected void EnsureBlackFade()
    {
        if (BlackFadeImage is not null && BlackFadeGroup is not null) return;
        // Reuses a child of that name, so a restart does not stack a second cover.
        var cover = Node.MaybeChild(CoverName) ?? Node.Filled(CoverName).Carrying<Picture>().Carrying<FadeGroup>();
        (BlackFadeImage, BlackFadeGroup) = (cover.Get<Picture>(), cover.Get<FadeGroup>());
        BlackFadeImage?.Color = Color.Black;
        BlackFadeImage?.TakesHits = false;
    }

    /// <summary>Closes the cover, and makes background, logo, texts, sparks and these unseen.</summary>
    protected void Conceal(IEnumerable<Box?> others)
    {
        BlackFadeGroup?.SetTouchable(false);
        BlackFadeGroup?.Alpha = 1;
        Box?[] own = [.. BackgroundObjects, .. Sparks, LogoRoot, BrandText, TaglineText, PublisherText, VersionText];
        // Hides by alpha and leaves the nodes active, so FadeIn needs only to raise the alpha
        // again.
        foreach (var box in own.Concat(others)) GroupOf(box)?.Alpha = 0;
    }

    protected IEnumerator Uncover(float seconds) => Over(seconds, share => BlackFadeGroup?.Alpha = 1 - Ease.Out(share));

    /// <summary>
    /// Starts at -offset and eases to 0, the resting place.
    /// </summary>
    protected IEnumerator SlideUp(Box? box, float offset, float seconds) =>
        Over(seconds, share => Rests.Shift(box, 0, -offset * (1 - Ease.Out(share))));

    /// <param name="peakAt">The share of the time at which the logo is largest.</param>
    protected IEnumerator Pop(float from, float peak, float peakAt, float seconds) =>
        Over(seconds, share => Rests.Grow(LogoRoot, share < peakAt
            ? float.Lerp(from, peak, Ease.Out(share / peakAt))
            : float.Lerp(peak, 1, Ease.Out((share - peakAt) / (1 - peakAt)))));
}
