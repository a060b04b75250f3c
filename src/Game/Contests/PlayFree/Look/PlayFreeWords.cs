namespace LudoMivel.Game;

/// <summary>Words for what comes again and again in the Play Free panel.</summary>
static class PlayFreeWords
{
    extension(Node node)
    {
        /// <summary>A faint card with a hairline, on a ground of that colour.</summary>
        public Node Veiled(Color veil, Color ground, float radius, Color? edge = null) =>
            node.RoundFace(veil.Over(ground), radius).Edged(edge ?? PlayFreePalette.Line);

        /// <summary>Keeps a button green: the app's own palette would turn it orange.</summary>
        public Node StaysGreen()
        {
            var hold = node.GetOrAdd<LudoMivelPlayFreeSubmitButtonColorLockV1>();
            hold.Resolve();
            hold.lockedColor = hold.targetImage!.Color;
            return node;
        }

        /// <summary>One bold line in a column.</summary>
        public Label EnsureLine(
            string name, string text, float size, Color color, TextAlign align = TextAlign.Left, float spacing = 0) =>
            node.EnsureChild(name).FixedHeight(MathF.Ceiling(size * 1.28f)).Lettered(text, size, color, align, spacing);

        /// <summary>A rounded square with an icon in it.</summary>
        public Node IconTile(string name, float size, Color fill, string glyph, Sprite? icon, Color ink)
        {
            var (tile, inset) = (node.EnsureChild(name).FixedSize(size, size).RoundFace(fill, size / 3), size * 0.22f);
            tile.EnsureFilled(glyph, inset, inset, inset, inset).IconFace(icon, ink);
            return tile;
        }
    }
}
