namespace LudoMivel.Game;

/// <summary>What is read of the "data" of the hero slider reply.</summary>
public sealed record BackendHeroPayload : CupPrizeLabels
{
    public BackendHeroSlide?[]? slides, hero_slides, heroSlides, banners, items;
}
