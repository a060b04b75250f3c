namespace LudoMivel.Game;

/// <summary>The colour of the money card.</summary>
public enum LudoMivelAAAResultMoneyVariant
{
    Green,
    Blue,
    Red,
}
