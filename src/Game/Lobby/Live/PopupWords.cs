namespace LudoMivel.Game;

/// <summary>The words in which home's pop-ups are built.</summary>
static class PopupWords
{
    extension(Node node)
    {
        /// <summary>A text from anywhere that shrinks, and then ends in an ellipsis.</summary>
        public Label PopupText(string text, float size, Font font, Color color, float spacing = 0)
        {
            var label = node.Say(text, size, font, color);
            (label.Overflow, label.CharacterSpacing) = (TextOverflow.Ellipsis, spacing);
            return label;
        }

        /// <summary>A flat button with its caption in a child.</summary>
        public Button PopupKey(string text, float size, Color face, Color ink, string textName = "Label")
        {
            node.Tint(face, corner: 24);
            node.Filled(textName).PopupText(text, size, Font.Bold, ink);
            return node.Tappable();
        }
    }
}
