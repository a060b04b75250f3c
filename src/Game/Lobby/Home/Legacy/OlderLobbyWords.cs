namespace LudoMivel.Game.Legacy;

/// <summary>What the components of the older lobbies say again and again.</summary>
static class OlderLobbyWords
{
    /// <summary>Through the hub, or without one into the log.</summary>
    public static void Toast(string logTag, string message)
    {
        if (GameManager.Instance is { } hub) hub.ShowToast(message);
        else Log.Info($"{logTag} {message}");
    }

    public static void WireAll(Action action, params ReadOnlySpan<Button?> buttons)
    {
        foreach (var button in buttons) button.Wire(action);
    }

    /// <summary>The first label of that name in any scene, in any letter case.</summary>
    public static Label? LabelNamed(string name) =>
        Find.Each<Label>(inactive: true).FirstOrDefault(label => label.Node.Name.SameAs(name));

    /// <summary>For a text from outside, which is never markup.</summary>
    public static void ShowPlain(this TextGraphic? label, string? text)
    {
        if (label != null) (label.Markup, label.Text) = (false, text ?? "");
    }

    public static void ShowOverlay(Node? root, FadeGroup? group, bool shown)
    {
        group.OrNull()?.SetShown(shown);
        root.OrNull()?.Active = shown;
    }

    /// <summary>Through the panel manager, or without one by itself.</summary>
    public static void CloseManaged(this PanelBase panel)
    {
        if (Find.First<PanelManager>() is { } panels) panels.CloseCurrent();
        else panel.Node.Active = false;
    }
}
