namespace LudoMivel.Game;

/// <summary>The slides on "HeroSlider"; without them the promo card rotates.</summary>
public interface IHeroSlider
{
    void PauseForSeconds(float seconds);

    void TriggerCurrentAction();
}
