namespace LudoMivel.Game.Legacy;

/// <summary>What the passes over older panels look for and shape again and again.</summary>
static class OlderShapes
{
    extension(Node node)
    {
        public bool IsControl => node.Get<InputField>() is not null || node.Get<DropDown>() is not null;

        public bool IsDocked => node.MaybeAbove("PanelFooter") is not null;

        /// <summary>
        /// Switches its column on, if it has one. With <paramref name="keep"/> a spacing of its own stays.
        /// </summary>
        public ColumnGroup? Stacking(float? spacing = null, bool keep = false)
        {
            if (node.Get<ColumnGroup>() is not { } column) return null;
            column.SizeAsStack();
            column.Enabled = true;
            if (spacing is { } gap && !(keep && column.Spacing >= 1)) column.Spacing = gap;
            return column;
        }

        /// <summary>Asks for at least this height and all the width, and prefers no height.</summary>
        public LayoutHint AtLeast(float height)
        {
            var hint = node.Box.AskForRow(height);
            (hint.PreferredHeight, hint.Ignore) = (-1, false);
            return hint;
        }

        /// <summary>As high as what is in it.</summary>
        public void Growing(float least = 0)
        {
            node.AtLeast(least);
            node.GetOrAdd<FitContent>().FitHeightOnly();
        }

        public void Unfit() => node.Get<FitContent>()?.Enabled = false;

        public void Hide(params string[] names)
        {
            foreach (var found in node.EachNamed(names)) found.Active = false;
        }

        public void EndIn(Node parent)
        {
            node.SetParent(parent);
            node.MoveLast();
        }
    }

    public static Node Tall(this Node node, float least, float preferred = -1, float flexible = 0)
    {
        var hint = node.GetOrAdd<LayoutHint>();
        (hint.MinHeight, hint.PreferredHeight, hint.FlexibleHeight) = (least, preferred, flexible);
        return node;
    }

    /// <summary>The group sizes its children, and gives none more height than it wants.</summary>
    public static LineGroup Steer(this LineGroup group, bool expandWidth = false)
    {
        (group.ControlWidth, group.ControlHeight) = (true, true);
        (group.ExpandWidth, group.ExpandHeight) = (expandWidth, false);
        return group;
    }
}
