namespace LudoMivel.Game;

/// <summary>
/// The pictures of one kind of dice: at rest, its six faces, and the ones shown in turn while it rolls.
/// </summary>
public sealed record DiceSprites(Sprite? Idle, IReadOnlyList<Sprite?> Faces, IReadOnlyList<Sprite?> Rolling)
{
    public static readonly DiceSprites None = new(null, [], []);

    /// <summary>The face of a value; the dice at rest for any value that is no face.</summary>
    public Sprite? Face(int value) => value >= 1 && value <= Faces.Count ? Faces[value - 1] : Idle;
}
