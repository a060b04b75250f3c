namespace LudoMivel.Game;

/// <summary>A drawn surface that tells which colour a label on it stands on.</summary>
public interface IButtonFill
{
    Color Fill { get; }
}
