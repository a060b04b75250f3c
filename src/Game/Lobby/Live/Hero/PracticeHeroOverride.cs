/*
 * Carries the wording, actions and stats that stand in for a slide's own.
 */
namespace LudoMivel.Game;

/// <summary>What the practice academy puts on the first slide.</summary>
public record struct PracticeHeroOverride
{
    public bool active, playFreeGradient;
    public string? eyebrow, title, subtitle, primary, secondary, primaryAction, secondaryAction, rewardStatHint;
    public string[]? stats;

    /// <summary>
    /// Missing texts become empty rather than falling back to the slide's; only eliteGradient is
    /// taken from it. Whether the override is active is not checked here.
    /// </summary>
    internal readonly HeroSlide Over(HeroSlide slide) => new(eyebrow ?? "", title ?? "", subtitle ?? "", primary ?? "",
        secondary ?? "", primaryAction ?? "", secondaryAction ?? "", stats, playFreeGradient, slide.eliteGradient);
}
