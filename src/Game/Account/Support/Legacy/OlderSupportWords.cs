namespace LudoMivel.Game.Legacy;

/// <summary>How the older support screens find their parts, in any letter case, and what they do alike.</summary>
static class OlderSupportWords
{
    /// <summary>The first object of all loaded scenes, hidden ones included, by the first name that has one.</summary>
    public static Node? InScenes(params string[] names) => names
        .Select(name => Find.Nodes(inactive: true).FirstOrDefault(node => node.Name.SameAs(name)))
        .FirstOrDefault(node => node is not null);

    /// <summary>Somebody's words inside a text with tags: an empty pair breaks up whatever would be a tag.</summary>
    public static string Literal(string? words) => (words ?? "").Replace("<", "<<b></b>");

    /// <summary>The answer of the first rule that has a word of the message.</summary>
    public static T? Matching<T>(this (string[] Words, T Answer)[] rules, string message) where T : class =>
        Array.Find(rules, rule => message.HoldsAny(rule.Words)).Answer;

    extension(Node root)
    {
        public Node? Called(string name) => root.SelfAndBelow().FirstOrDefault(node => node.Name.SameAs(name));

        /// <summary>The first in the tree that has any of the names.</summary>
        public T? Called<T>(params string[] names) where T : Component =>
            root.AllBelow<T>(inactive: true).Find(part => names.Any(part.Node.Name.SameAs));

        /// <summary>By the first name that has one.</summary>
        public T? Preferring<T>(params string[] names) where T : Component =>
            names.Select(name => root.Called<T>(name)).FirstOrDefault(part => part is not null);

        /// <summary>A copy of this template, shown at the end of a list.</summary>
        public Node ShownIn(Node list, string? name = null)
        {
            var copy = root.Clone(list);
            (copy.Name, copy.Active) = (name ?? root.Name, true);
            return copy;
        }

        public void DropChildren(Node? but = null)
        {
            foreach (var child in root.Children.Where(child => child != but).ToArray())
            {
                child.Name = "Dropped";
                child.Hidden().Destroy();
            }
        }
    }

    extension(Button? button)
    {
        /// <summary>In place of all that it did, what its scene named included.</summary>
        public void Only(Action tapped) => button?.Clicked = Alone(tapped);

        public void SwitchOff(bool silence = true)
        {
            if (silence) button?.Clicked = new();
            button?.Interactable = false;
        }
    }

    extension(InputField? input)
    {
        public string Typed => input?.Text.Trim() ?? "";
    }

    static Listeners Alone(Action tapped)
    {
        Listeners listeners = new();
        listeners.Add(tapped);
        return listeners;
    }
}
