namespace LudoMivel.Game;

/// <summary>Words for what an object shows. Each answers the component that it adds.</summary>
public static class Dressing
{
    extension(Node node)
    {
        public Picture Show(string path, bool takesHits = false) => node.Add<Picture>(picture =>
            (picture.Sprite, picture.KeepAspect, picture.TakesHits) = (Art.Sprite(path), true, takesHits));

        public Picture Tint(Color color, float corner = 0, bool takesHits = false) => node.Add<Picture>(picture =>
        {
            (picture.Color, picture.TakesHits) = (color, takesHits);
            if (corner > 0)
                (picture.Sprite, picture.Mode) =
                    (LudoMivelAAAHomeUiSpriteUtility.GetHardRoundSlicedSprite(corner), PictureMode.Sliced);
        });

        public HomeReferenceSurface Surface(SurfaceLook look, bool takesHits = false) =>
            node.Add<HomeReferenceSurface>(surface => (surface.Look, surface.TakesHits) = (look, takesHits));

        /// <summary>One line of text.</summary>
        public Label Write(string text, float size, Font font, Color color, TextAlign align = TextAlign.Center) =>
            node.Add<Label>(label =>
            {
                (label.Text, label.Font, label.Size, label.Color, label.Align) = (text, font, size, color, align);
                (label.Wrap, label.TakesHits) = (false, false);
            });

        /// <summary>A text of any length and from anywhere: it wraps, shrinks to fit and knows no markup.</summary>
        public Label Say(string text, float size, Font font, Color color, TextAlign align = TextAlign.Center)
        {
            var label = node.Write(text, size, font, color, align);
            (label.Wrap, label.Markup) = (true, false);
            (label.AutoSize, label.MinSize, label.MaxSize) = (true, size * 0.6f, size);
            return label;
        }

        /// <summary>A drawn face with its caption in a child.</summary>
        public Button Button(SurfaceLook look, string text = "", string textName = "Text", float size = 40)
        {
            node.Surface(look);
            var ink = look.Top == AppVisualPalette.GoldTop ? AppVisualPalette.Ink : AppVisualPalette.Text;
            if (look.Top == AppVisualPalette.GoldTop) node.Sounding(UISoundType.Continue);
            if (text != "") node.Filled(textName, 16, 0, 16).Write(text, size, Font.Bold, ink);
            return node.Tappable();
        }

        /// <summary>Gives a button its cue, heard at the press.</summary>
        public Node Sounding(UISoundType cue)
        {
            node.GetOrAdd<UIButtonClickSound>().SoundType = cue;
            return node;
        }

        /// <summary>Heard as it opens and closes, the first time too: it is built shut.</summary>
        public Node Whooshing()
        {
            node.GetOrAdd<LudoMivelPanelSound>().SuppressInitialEnableSeconds = -1;
            return node;
        }

        /// <summary>Makes a button of whatever this object shows, or of its bare rectangle.</summary>
        public Button Tappable()
        {
            var face = node.Get<Graphic>() ?? node.Tint(Color.Clear);
            face.TakesHits = true;
            return node.Add<Button>(button => button.TargetGraphic = face);
        }
    }
}
