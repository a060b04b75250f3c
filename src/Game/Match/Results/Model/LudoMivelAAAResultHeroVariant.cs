namespace LudoMivel.Game;

/// <summary>The colour of the hero card.</summary>
public enum LudoMivelAAAResultHeroVariant
{
    Default,
    Blue,
    Red,
    Violet,
    Cyan,
}
