namespace LudoMivel.Game;

/// <summary>What the player's own pages do alike.</summary>
static class AccountWords
{
    /// <summary>In the system's browser.</summary>
    public static void OpenOutside(string address)
    {
        if (!App.Device.Browser.Open(address)) HomeLobby.Tell("This link cannot be opened.");
    }

    extension(Node root)
    {
        public Label? SetText(string name, string text)
        {
            var label = root.FindBelow(name)?.GetBelow<Label>(inactive: true);
            label?.Text = text;
            return label;
        }

        public InputField? InputNamed(string name) => root.FindBelow(name)?.GetBelow<InputField>(inactive: true);

        public void DropRows(string prefix)
        {
            foreach (var row in root.Children.Where(row => row.Name.StartsWith(prefix)).ToArray())
            {
                // It stays until the frame ends, and must not be taken for a row meanwhile.
                row.Name = "Dropped";
                row.Hidden().Destroy();
            }
        }

        /// <summary>Shows the end of the list that this is the content of.</summary>
        public void ShowEnd()
        {
            Layout.Rebuild(root.Box);
            if (root.GetAbove<ScrollView>(inactive: true) is not { } scroll) return;
            scroll.Stop();
            scroll.VerticalPosition = 0;
        }
    }
}
