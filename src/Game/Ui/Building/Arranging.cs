namespace LudoMivel.Game;

/// <summary>Words for how an object lays out its children, and for the room it wants from its parent.</summary>
public static class Arranging
{
    extension(Node node)
    {
        /// <summary>Children one under the other, as wide as this object and as high as each wants.</summary>
        public Node Column(float spacing = 0, Alignment align = Alignment.TopLeft)
        {
            node.Add<ColumnGroup>(column =>
                (column.Spacing, column.ChildAlignment, column.ExpandHeight) = (spacing, align, false));
            return node;
        }

        /// <summary>Children side by side, as high as this object; with expand they share the room to spare.</summary>
        public Node Row(float spacing = 0, Alignment align = Alignment.Center, bool expand = false)
        {
            node.Add<RowGroup>(row => (row.Spacing, row.ChildAlignment, row.ExpandWidth) = (spacing, align, expand));
            return node;
        }

        /// <summary>Children in cells of one size; without a number of columns, as many as fit.</summary>
        public Node Grid(Vector2 cell, Vector2 spacing, int columns = 0)
        {
            var grid = node.Add<GridGroup>(grid => (grid.CellSize, grid.Spacing) = (cell, spacing));
            if (columns > 0) (grid.Limit, grid.Count) = (GridLimit.Columns, columns);
            return node;
        }

        /// <summary>Makes this a list that scrolls; what comes back is the column at "Viewport/Content".</summary>
        public Node Scrolling(float spacing = 0)
        {
            var viewport = node.Filled("Viewport").Clipped();
            viewport.Add<Picture>(picture => picture.Color = Color.Clear);
            var content = viewport.Topped("Content", 0).Column(spacing).Fitted();
            node.Add<ScrollView>(view =>
                (view.Viewport, view.Content, view.Horizontal) = (viewport.Box, content.Box, false));
            return content;
        }

        /// <summary>Room inside this object's row, column or grid.</summary>
        public Node Padded(int left = 0, int bottom = 0, int right = 0, int top = 0)
        {
            node.Get<LayoutGroup>()!.Padding = new(left, right, top, bottom);
            return node;
        }

        public Node Padded(int all) => node.Padded(all, all, all, all);

        public Node High(float height)
        {
            node.GetOrAdd<LayoutHint>().PreferredHeight = height;
            return node;
        }

        public Node Wide(float preferred = -1, float least = -1, float flexible = -1)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            (hint.PreferredWidth, hint.MinWidth, hint.FlexibleWidth) = (preferred, least, flexible);
            return node;
        }

        /// <summary>Its part of the room that is left in a row or column, whatever its content would like.</summary>
        public Node Share(float width = -1, float height = -1)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            if (width >= 0) (hint.FlexibleWidth, hint.PreferredWidth) = (width, 0);
            if (height >= 0) (hint.FlexibleHeight, hint.PreferredHeight) = (height, 0);
            return node;
        }

        /// <summary>As high as what is in it.</summary>
        public Node Fitted()
        {
            node.GetOrAdd<FitContent>().Height = Fit.Preferred;
            return node;
        }

        /// <summary>Keeps its own place inside a row, column or grid.</summary>
        public Node Loose()
        {
            node.GetOrAdd<LayoutHint>().Ignore = true;
            return node;
        }
    }
}
