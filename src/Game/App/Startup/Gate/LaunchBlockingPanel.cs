namespace LudoMivel.Game;

/// <summary>Covers the splash with the reason why the app does not start. Back leaves the app.</summary>
static class LaunchBlockingPanel
{
    const float SmallestText = 16, Corner = 30;

    /// <param name="update">What the button does; none for a panel without one.</param>
    public static void Show(int order, string title, string message, Action? update)
    {
        Stage.InputIfMissing();
        var root = new Node("SplashLaunchBlockingPanel").Layered(order);
        root.Tint(new Color(0.03f, 0.02f, 0.08f, 0.98f), takesHits: true);
        BackListener.Ensure(root.Scene!, "LaunchBlockingBack", BackRanks.Notice, () => App.Frame.WantsToQuit = true);
        var box = root.Between("Box", 0.07f, 0.34f, 0.93f, 0.66f);
        box.Tint(new Color(0.10f, 0.07f, 0.18f), Corner, takesHits: true);
        Write(box.Between("Title", 0.08f, 0.68f, 0.92f, 0.90f), title, 42, Font.Bold, Color.White);
        Write(box.Between("Message", 0.08f, 0.36f, 0.92f, 0.66f), message, 28, Font.Regular, Color.White);
        if (update is null) return;

        var button = box.Between("UpdateButton", 0.22f, 0.10f, 0.78f, 0.28f);
        button.Tint(new Color(0.95f, 0.78f, 0.32f), Corner);
        Write(button.Filled("Text"), "UPDATE NOW", 26, Font.Bold, new Color(0.05f, 0.04f, 0.08f));
        button.Tappable().Clicked.Add(update);
    }

    static void Write(Node node, string text, float size, Font font, Color color) =>
        node.Say(text, size, font, color).MinSize = SmallestText;
}
