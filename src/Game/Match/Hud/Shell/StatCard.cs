namespace LudoMivel.Game;

/// <summary>One figure above the board, with what it means.</summary>
public sealed record StatCard(Label Label, Label Value)
{
    public void Write(string label, string value) => (Label.Text, Value.Text) = (label, value);
}
