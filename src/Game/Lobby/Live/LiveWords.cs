namespace LudoMivel.Game;

/// <summary>Small things that all of home's live content says.</summary>
static class LiveWords
{
    public static string InCountry(string path) =>
        $"{path}?country_code={Uri.EscapeDataString(LudoMivelSession.CountryCode)}";

    /// <summary>The first text that is not blank, trimmed; empty without one.</summary>
    public static string FirstNonEmpty(params ReadOnlySpan<string?> texts)
    {
        foreach (var text in texts)
            if (!text.IsBlank()) return text!.Trim();
        return "";
    }

    extension(LudoMivelBackendResult result)
    {
        public bool HasBody => result.Success && !result.Body.IsBlank();

        /// <summary>None for a failure, and with a warning for a body that is no such record.</summary>
        public T? Read<T>(string warning) where T : class
        {
            if (!result.HasBody) return null;
            var record = Json.Read<T>(result.Body);
            if (record is null) Log.Warning($"{warning}The reply is no {typeof(T).Name}.");
            return record;
        }
    }

    /// <summary>Every object of these names here and below, but for backup copies.</summary>
    public static List<Node> AllNamed(this Node root, params string[] names)
    {
        List<Node> found = [];
        Visit(root);
        return found;

        void Visit(Node node)
        {
            if (node.Name.EndsWith("_SceneBackup", StringComparison.Ordinal)) return;
            if (names.Contains(node.Name)) found.Add(node);
            foreach (var child in node.Children) Visit(child);
        }
    }

    /// <summary>A direct child before a deeper one.</summary>
    public static Node? Near(this Node node, string name) => node.MaybeChild(name) ?? node.MaybeBelow(name);
}
