namespace LudoMivel.Game;

/// <summary>The pieces of layers that code puts over any scene.</summary>
static class Overlay
{
    public static void MakeCanvas(Node node, int order)
    {
        node.Add<Canvas>(canvas => (canvas.Order, canvas.HasOwnOrder) = (order, true));
        node.Add<CanvasScaler>(scaler => scaler.Match = 0.5f);
        node.Add<HitTester>();
    }

    /// <summary>Makes a scene tappable that is not; none when it is.</summary>
    public static InputRouter? AddMissingInput() =>
        InputRouter.Current is null ? new Node("EventSystem").Add<InputRouter>() : null;

    extension(Node node)
    {
        public Node Centred(string name, float width, float height, float up = 0) =>
            node.Hung(name, new Vector2(0.5f), new Vector2(0, up), new Vector2(width, height));

        /// <summary>A new object below this one, between shares of its width and height.</summary>
        public Node Between(string name, float left, float bottom, float right, float top)
        {
            var child = node.Filled(name);
            (child.Box.AnchorMin, child.Box.AnchorMax) = (new Vector2(left, bottom), new Vector2(right, top));
            (child.Box.OffsetMin, child.Box.OffsetMax) = (Vector2.Zero, Vector2.Zero);
            return child;
        }

        public Picture Tint(Color color, float corner = 0, bool takesHits = false) => node.Add<Picture>(picture =>
        {
            (picture.Color, picture.TakesHits) = (color, takesHits);
            if (corner == 0) picture.Sprite = LudoMivelAAAHomeUiSpriteUtility.GetWhiteSprite();
            else (picture.Sprite, picture.Mode) =
                (LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(corner), PictureMode.Sliced);
        });

        /// <summary>A text of any length and from anywhere: it wraps, shrinks to fit and knows no markup.</summary>
        public Label Say(string text, float size, Font font, Color color)
        {
            var label = node.Write(text, size, font, color);
            (label.Wrap, label.Markup) = (true, false);
            (label.AutoSize, label.MinSize, label.MaxSize) = (true, size * 0.6f, size);
            return label;
        }
    }
}
