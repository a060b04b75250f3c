namespace LudoMivel.Game;

/// <summary>Words that reuse what an object already has, so that a pass can be run over a panel again.</summary>
public static class Restyling
{
    extension(Node node)
    {
        /// <summary>The direct child of that name, made when it is missing.</summary>
        public Node EnsureChild(string name) => node.MaybeChild(name) ?? node.Item(name);

        /// <summary>The same, filling this object but for the margins: left, bottom, right, top.</summary>
        public Node EnsureFilled(string name, float left = 0, float bottom = 0, float right = 0, float top = 0) =>
            node.EnsureChild(name).Box.Stretch(left, bottom, right, top).Node;

        /// <summary>The object of that name from anywhere in a panel, hung here last; made when it has none.</summary>
        public Node Adopt(Node panel, string name)
        {
            var older = panel.MaybeBelow(name);
            var found = older is null || node.IsBelow(older) ? node.Item(name) : older;
            found.SetParent(node);
            found.MoveLast();
            found.Active = true;
            return found;
        }

        /// <summary>The same, bare and empty, to be built anew: an older design's parts would lie among ours.</summary>
        public Node Renew(Node panel, string name)
        {
            var found = node.Adopt(panel, name).Bare();
            foreach (var child in found.Children.ToArray()) child.Destroy();
            (found.Box.Scale, found.Box.Turn) = (Vector2.One, 0);
            return found;
        }

        /// <summary>Takes off what an older design put on this object, but for a button that others may hold.</summary>
        public Node Bare()
        {
            foreach (var component in node.All<Component>())
                if (component is not Button) component.Destroy();
            return node;
        }

        /// <summary>Hides all children but these, behind them.</summary>
        public void ShowOnly(params string[] names)
        {
            foreach (var child in node.Children.ToArray())
                if (!names.Contains(child.Name)) child.Hidden().MoveLast();
        }

        /// <summary>A rounded face, which takes hits exactly when the object is a button.</summary>
        public Node RoundFace(Color color, float radius = 0)
        {
            var face = node.GetOrAdd<Picture>();
            face.Sprite = radius > 0.1f
                ? LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(radius)
                : LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite();
            (face.Mode, face.Color, face.TakesHits) = (PictureMode.Sliced, color, node.Get<Button>() != null);
            return node;
        }

        /// <summary>A picture in its own proportions; a plain square when it is missing.</summary>
        public Node IconFace(Sprite? sprite, Color color)
        {
            var face = node.GetOrAdd<Picture>();
            face.Sprite = sprite ?? LudoMivelAAAHomeUiSpriteUtility.GetWhiteSprite();
            (face.Mode, face.KeepAspect, face.Color, face.TakesHits) = (PictureMode.Simple, true, color, false);
            return node;
        }

        public Node Edged(Color color, float distance = 1)
        {
            var edge = node.GetOrAdd<Outline>();
            (edge.Color, edge.Distance, edge.Enabled) = (color, new(distance, -distance), true);
            return node;
        }

        /// <summary>Makes a button of the object's face, which the pointer tints only if asked to.</summary>
        public Node Pressable(bool tints = false)
        {
            var (button, face) = (node.GetOrAdd<Button>(), node.GetOrAdd<Picture>());
            (button.TargetGraphic, button.ShowsState, button.CanBeSelected) = (face, tints, false);
            face.TakesHits = true;
            return node;
        }

        public Node FixedHeight(float height)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (height, height, 0);
            return node;
        }

        public Node FixedSize(float width, float height) => node.FixedHeight(height).Wide(width, width, 0);

        /// <summary>A row whose children keep their own sizes.</summary>
        public Node EnsureRow(float spacing, Alignment align = Alignment.Center, Padding padding = default)
        {
            var row = node.GetOrAdd<RowGroup>();
            (row.Spacing, row.ChildAlignment, row.Padding) = (spacing, align, padding);
            (row.ExpandWidth, row.ExpandHeight) = (false, false);
            return node;
        }

        /// <summary>A column whose children are as wide as it is.</summary>
        public Node EnsureColumn(float spacing, Alignment align = Alignment.Top, Padding padding = default)
        {
            var column = node.GetOrAdd<ColumnGroup>();
            (column.Spacing, column.ChildAlignment, column.Padding) = (spacing, align, padding);
            (column.ExpandWidth, column.ExpandHeight) = (true, false);
            return node;
        }

        /// <summary>One bold line, which shrinks where a translation or an amount is too long.</summary>
        public Label Lettered(
            string text, float size, Color color, TextAlign align = TextAlign.Center, float spacing = 0)
        {
            var label = node.GetOrAdd<Label>();
            (label.Text, label.Font, label.Size, label.Color, label.Align) = (text, Font.Bold, size, color, align);
            (label.CharacterSpacing, label.Wrap, label.TakesHits) = (spacing, false, false);
            (label.AutoSize, label.MinSize, label.MaxSize) = (true, size * 0.6f, size);
            return label;
        }

        /// <summary>Plain words that wrap.</summary>
        public Label Worded(string text, float size, Color color, TextAlign align = TextAlign.TopLeft)
        {
            var label = node.Lettered(text, size, color, align);
            (label.Font, label.Wrap) = (Font.Regular, true);
            return label;
        }
    }
}
