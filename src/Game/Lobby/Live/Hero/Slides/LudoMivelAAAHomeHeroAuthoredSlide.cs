namespace LudoMivel.Game;

/// <summary>The settings of one slide object. Blank labels and actions leave the choice to the hero.</summary>
[Single]
public sealed class LudoMivelAAAHomeHeroAuthoredSlide : Component
{
    public string slideKey = "", primaryAction = "cup", secondaryAction = "pay";
    public string primaryLabel = "Join Cup", secondaryLabel = "MivelPay";
    public bool playFreeGradient, eliteGradient;

    public void Take(string key, HeroSlide slide)
    {
        (slideKey, primaryAction, secondaryAction) = (key, slide.primaryAction, slide.secondaryAction);
        (primaryLabel, secondaryLabel) = (slide.primary, slide.secondary);
        (playFreeGradient, eliteGradient) = (slide.playFreeGradient, slide.eliteGradient);
    }
}
