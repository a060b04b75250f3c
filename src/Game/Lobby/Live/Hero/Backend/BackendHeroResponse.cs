namespace LudoMivel.Game;

/// <summary>What is read of the hero slider reply: only the Local Cup's prize is taken from it.</summary>
public sealed record BackendHeroResponse : CupPrizeLabels
{
    public BackendHeroSlide?[]? slides;
    public BackendHeroPayload? data;
}
