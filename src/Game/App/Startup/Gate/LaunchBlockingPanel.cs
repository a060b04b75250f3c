namespace LudoMivel.Game;

/// <summary>Covers the splash with the reason why the app does not start. Back leaves the app.</summary>
static class LaunchBlockingPanel
{
    const float SmallestText = 24;

    /// <param name="update">What the button does; none for a panel without one.</param>
    public static void Show(int order, string title, string message, Action? update)
    {
        Stage.InputIfMissing();
        var root = new Node("SplashLaunchBlockingPanel").Layered(order);
        root.Show("LudoMivelFullPhoneBackground", takesHits: true).KeepAspect = false;
        BackListener.Ensure(root.Scene!, "LaunchBlockingBack", BackRanks.Notice, () => App.Frame.WantsToQuit = true);
        var box = root.Centred("Box", 920, 0).Column(36).Padded(56).Fitted();
        box.Surface(SurfaceLook.Navy, takesHits: true);
        box.Item("Picture").High(280).Show("Brand/mivelThinking");
        box.Item("Title").High(80).Say(title, 60, Font.Bold, AppVisualPalette.Text).MinSize = SmallestText;
        box.Item("Message").High(170).Say(message, 40, Font.Regular, AppVisualPalette.Text).MinSize = SmallestText;
        if (update is null) return;
        box.Item("UpdateButton").High(124).Button(SurfaceLook.GoldButton, "UPDATE NOW", size: 42).Clicked.Add(update);
    }
}
