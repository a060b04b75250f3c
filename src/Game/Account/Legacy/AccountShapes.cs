namespace LudoMivel.Game.Legacy;

/// <summary>What the older looks of history, notifications and profile do to objects again and again.</summary>
static class AccountShapes
{
    extension(Node node)
    {
        /// <summary>From a lower left corner, all in shares of its parent.</summary>
        public Node AtShares(float x, float y, float width, float height)
        {
            node.Spanning(x, y, x + width, y + height).Box.Scale = Vector2.One;
            return node;
        }

        /// <summary>The same, and its children keep the places that they are given.</summary>
        public Node PinnedAt(float x, float y, float width, float height)
        {
            foreach (var group in node.All<LayoutGroup>()) group.Enabled = false;
            node.Unfit();
            return node.AtShares(x, y, width, height);
        }

        public Node MovedUnder(Node parent)
        {
            node.SetParent(parent);
            return node;
        }

        /// <summary>Fills its parent, unscaled and unturned.</summary>
        public void FillUpright() => (node.Box.FillParent().Scale, node.Box.Rotation) = (Vector2.One, Vector3.Zero);

        /// <summary>Hangs from its parent's upper edge and keeps its height.</summary>
        public void HangKeepingHeight()
        {
            var height = node.Box.Height;
            node.Box.HangFromTop().Put(Vector2.Zero, new(0, height));
        }

        /// <summary>Its row, if it has one, sizes the children and stretches no heights.</summary>
        public RowGroup? SizingRow(bool expand = false) => (RowGroup?)node.Get<RowGroup>()?.Steer(expand);

        /// <summary>Takes the width that its row has left, but no less than this.</summary>
        public Node TakingRest(float least)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            (hint.FlexibleWidth, hint.MinWidth) = (1, least);
            return node;
        }
    }

    extension(Label text)
    {
        public Label SizedBetween(float least, float most)
        {
            (text.AutoSize, text.MinSize, text.MaxSize) = (true, least, most);
            return text;
        }

        /// <summary>In one flat colour, without extra spacing.</summary>
        public Label InkedPlainly(float size, Color color)
        {
            (text.CharacterSpacing, text.WordSpacing, text.HasGradient) = (0, 0, false);
            (text.Size, text.Color) = (size, color);
            return text;
        }
    }
}
