namespace LudoMivel.Game;

/// <summary>Short ways to put the pieces of a scene together.</summary>
public static class Build
{
    extension(Node node)
    {
        /// <summary>A new object below this one that fills it but for the margins.</summary>
        public Node Filled(string name, float left = 0, float bottom = 0, float right = 0, float top = 0)
        {
            var child = new Node(name, node);
            child.Box.Stretch(left, bottom, right, top);
            return child;
        }

        /// <summary>A new object below this one, hung at one point of it.</summary>
        public Node Hung(string name, Vector2 anchor, Vector2 offset, Vector2 size, Vector2? pivot = null)
        {
            var child = new Node(name, node);
            child.Box.At(anchor, offset, size, pivot);
            return child;
        }

        public Picture Show(string path, bool takesHits = false) => node.Add<Picture>(picture =>
        {
            picture.Sprite = Art.Sprite(path);
            picture.KeepAspect = true;
            picture.TakesHits = takesHits;
        });

        public HomeReferenceSurface Surface(SurfaceLook look, bool takesHits = false) =>
            node.Add<HomeReferenceSurface>(surface =>
            {
                surface.Look = look;
                surface.TakesHits = takesHits;
            });

        public Label Write(string text, float size, Font font, Color color, TextAlign align = TextAlign.Center) =>
            node.Add<Label>(label =>
            {
                label.Text = text;
                label.Font = font;
                label.Size = size;
                label.Color = color;
                label.Align = align;
                label.Wrap = false;
                label.TakesHits = false;
            });
    }
}
