namespace LudoMivel.Game.Legacy;

/// <summary>
/// The cup's name on two lines of one colour.
/// <see cref="LudoMivelLocalCupTitleExactClassicMatchV1"/> replaced it; shown in "Legacy.Cup.Titles".
/// </summary>
[Single, Order(25880)]
public sealed class LudoMivelLocalCupTitleNewLineV1 : CupTitle
{
    public bool MoveLastWordToNextLine = true, NormalizeSpacing = true;

    protected override string Format(string text)
    {
        if (!NormalizeSpacing && (!MoveLastWordToNextLine || text.Contains('\n'))) return text;
        var (one, two) = Split(text, MoveLastWordToNextLine ? ForcedSecondLineWord : "");
        return two == "" ? one : one + (MoveLastWordToNextLine ? '\n' : ' ') + two;
    }
}
