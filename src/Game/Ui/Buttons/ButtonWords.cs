namespace LudoMivel.Game;

/// <summary>Words that give buttons their actions; any button may be missing.</summary>
static class ButtonWords
{
    extension(Node root)
    {
        /// <summary>Makes it a button if it is none; a second binding replaces the first.</summary>
        public Button Bind(Action? action)
        {
            var button = root.GetOrAdd<Button>();
            button.TargetGraphic = button.TargetGraphic.OrNull() ?? root.Get<Graphic>() ?? root.Tint(Color.Clear);
            button.TargetGraphic.TakesHits = true;
            button.Clicked.RemoveAll();
            return button.Calling(action);
        }

        public void BindAll(Action tapped, params string[] names)
        {
            foreach (var button in root.AllBelow<Button>(inactive: true))
                if (names.Contains(button.Node.Name)) button.Calling(tapped);
        }

        /// <summary>In place of all that these buttons did; a look may lack them.</summary>
        public void BindOnly(Action tapped, params ReadOnlySpan<string> names)
        {
            foreach (var name in names) root.MaybeBelow(name).Wire(tapped);
        }
    }

    /// <summary>Makes this the one thing that code does on a tap.</summary>
    public static void Wire(this Button? button, Action action)
    {
        button?.Clicked.RemoveAll();
        button?.Clicked.Add(action);
    }

    /// <summary>Makes this the only thing that the object's button does.</summary>
    public static Button? Wire(this Node? node, Action tapped)
    {
        if (node?.Get<Button>() is not { } button) return null;
        button.Clicked.RemoveAll();
        (button.ShowsState, button.Interactable) = (false, true);
        (button.TargetGraphic ??= node.GetBelow<Graphic>(inactive: true))?.TakesHits = true;
        return button.Calling(tapped);
    }

    public static Label? Caption(this Button? button) => button?.Node.GetBelow<Label>(inactive: true);
}
