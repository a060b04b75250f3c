namespace LudoMivel.Game;

/// <summary>Writes onto the parts of a match-flow sheet. Sheets differ, so a part may be missing.</summary>
static class SheetWords
{
    extension(Node? node)
    {
        public string Reads => node?.Get<Label>()?.Text ?? "";

        /// <summary>Names and messages come from outside: they are never markup.</summary>
        public void Put(string text)
        {
            if (node?.Get<Label>() is { } label) (label.Markup, label.Text) = (false, text);
        }

        public void Put(string name, string text) => (node?.MaybeBelow(name)).Put(text);

        public void Ink(Color color) => node?.Get<Label>()?.Color = color;

        /// <summary>Colours a face, its outline and the text of its child "Label".</summary>
        public void Paint(Color fill, Color? outline = null, Color? label = null)
        {
            node?.Get<Picture>()?.Color = fill;
            if (outline is { } rim) node?.Get<Outline>()?.Color = rim;
            if (label is { } ink) (node?.MaybeChild("Label")).Ink(ink);
        }

        /// <summary>Active, and not faded by a group of its own.</summary>
        public bool IsSolid => node is { Active: true } && node.Get<FadeGroup>() is not { Alpha: <= 0.99f };
    }
}
