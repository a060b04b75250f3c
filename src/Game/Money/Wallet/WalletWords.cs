namespace LudoMivel.Game;

/// <summary>How the wallet's components reach their controls: by name, and any may be missing.</summary>
static class WalletWords
{
    public static void WriteAll(this Node root, params ReadOnlySpan<(string Name, string Text)> texts)
    {
        foreach (var (name, text) in texts) root.Maybe<Label>(name)?.Text = text;
    }

    public static string ChosenText(this DropDown? dropdown) => dropdown is { Options: [_, ..] options }
        ? options[Math.Min(dropdown.Value, options.Count - 1)].Text
        : "";

    /// <summary>Gives the first of these panels a backend binder, unless there is one anywhere.</summary>
    public static void InstallOnFirst<T>(string logTag, string[] panelNames) where T : Component, new()
    {
        if (Find.First<T>(inactive: true) is not null) return;
        foreach (var name in panelNames)
            foreach (var panel in Find.Named(name, inactive: true))
            {
                panel.Add<T>();
                Log.Info($"[{logTag}] Backend binder auto-installed on {name}.");
                return;
            }
    }
}
