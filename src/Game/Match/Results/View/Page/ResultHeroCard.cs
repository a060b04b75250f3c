namespace LudoMivel.Game;

/// <summary>The card that says how it ended and what it brought.</summary>
public sealed record ResultHeroCard
{
    public required Box Box { get; init; }
    public required FadeGroup Fade { get; init; }
    public required ProfileCardSurface Face { get; init; }
    public required ProfilePrototypeGraphic Rings { get; init; }

    /// <summary>The room around the picture, which no spark leaves: the words below it stay easy to read.</summary>
    public required Box Sky { get; init; }

    public required SparkLayer Rockets { get; init; }
    public required ResultColourFireworks Fireworks { get; init; }
    public required ResultRays Rays { get; init; }
    public required Box Emblem { get; init; }
    public required ProfileCardSurface EmblemFace { get; init; }
    public required ActivityPrototypeIcon EmblemIcon { get; init; }
    public required Box Pill { get; init; }
    public required ProfileCardSurface PillFace { get; init; }
    public required Label PillText { get; init; }
    public required Label Kicker { get; init; }
    public required Label Title { get; init; }
    public required Label Subtitle { get; init; }
    public required Label MoneyTitle { get; init; }
    public required Label Money { get; init; }
    public required FadeGroup MoneyFade { get; init; }
}
