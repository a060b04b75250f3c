namespace LudoMivel.Game;

/// <summary>Words that make a child and give it its place. Margins go left, bottom, right, top.</summary>
public static class Placing
{
    extension(Node node)
    {
        /// <summary>A child that its parent's row, column or grid places, or that has nothing to show.</summary>
        public Node Item(string name) => new(name, node);

        /// <summary>A child that fills this object but for the margins.</summary>
        public Node Filled(string name, float left = 0, float bottom = 0, float right = 0, float top = 0)
        {
            var child = node.Item(name);
            child.Box.Stretch(left, bottom, right, top);
            return child;
        }

        /// <summary>A child hung at one point of this object, see <see cref="Anchor"/>.</summary>
        public Node Hung(string name, Vector2 anchor, Vector2 offset, Vector2 size, Vector2? pivot = null)
        {
            var child = node.Item(name);
            child.Box.At(anchor, offset, size, pivot);
            return child;
        }

        /// <summary>A child measured from the upper left corner, as a drawing is.</summary>
        public Node Placed(string name, float x, float y, float width, float height) =>
            node.Hung(name, Anchor.TopLeft, new(x, -y), new(width, height));

        public Node Centred(string name, float width, float height, float up = 0) =>
            node.Hung(name, Anchor.Middle, new(0, up), new(width, height));

        /// <summary>A strip across this object, so far down from its upper edge.</summary>
        public Node Topped(string name, float height, float down = 0, float sides = 0) =>
            node.Item(name).AcrossTop(height, down, sides);

        /// <summary>A strip across this object, so far up from its lower edge.</summary>
        public Node Footed(string name, float height, float up = 0, float sides = 0) =>
            node.Item(name).AcrossFoot(height, up, sides);

        /// <summary>Puts this object itself across the top of its parent.</summary>
        public Node AcrossTop(float height, float down = 0, float sides = 0) =>
            Strip(node, edge: 1, height, -down, sides);

        /// <summary>Puts this object itself across the foot of its parent.</summary>
        public Node AcrossFoot(float height, float up = 0, float sides = 0) =>
            Strip(node, edge: 0, height, up, sides);

        /// <summary>A child between shares of this object's width and height.</summary>
        public Node Between(string name, float left, float bottom, float right, float top) =>
            node.Item(name).Spanning(left, bottom, right, top);

        /// <summary>Puts this object itself between shares of its parent.</summary>
        public Node Spanning(float left, float bottom, float right, float top)
        {
            (node.Box.AnchorMin, node.Box.AnchorMax) = (new(left, bottom), new(right, top));
            (node.Box.OffsetMin, node.Box.OffsetMax) = (Vector2.Zero, Vector2.Zero);
            return node;
        }
    }

    static Node Strip(Node strip, float edge, float height, float rise, float sides)
    {
        var box = strip.Box;
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        (box.Position, box.SizeDelta) = (new(0, rise), new(-2 * sides, height));
        return strip;
    }
}
