namespace LudoMivel.Game.Legacy;

/// <summary>One text of an older lobby, which may be there in either kind of label or in both.</summary>
public sealed class TextPair
{
    public Label? Text;
    public PlainLabel? Plain;

    /// <summary>Fills what is missing with the first label whose name holds one of the words.</summary>
    public void Bind(Node? root, params string[] words) => Bind(root, name => name.HoldsAny(words));

    public void Bind(Node? root, Func<string, bool> fits)
    {
        Text = Text.OrNull() ?? root?.AllBelow<Label>(inactive: true).Find(label => fits(label.Node.Name));
        Plain = Plain.OrNull() ?? root?.AllBelow<PlainLabel>(inactive: true).Find(label => fits(label.Node.Name));
    }

    public void Write(string? text)
    {
        Text.OrNull()?.Text = text ?? "";
        Plain.OrNull()?.Text = text ?? "";
    }
}
