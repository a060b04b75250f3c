/*
 * Shows, fills and hides the waiting screen through whichever nodes and labels have been assigned.
 * ResolveNewSyncOverlay swaps in the overlay of the match's own screen, and Show, Write and Hide
 * then act on whatever the properties hold at that moment. Each access allows for null, so a
 * partly assigned overlay still works with the pieces it has.
 */
namespace LudoMivel.Game.Legacy.Wyvorn;

/// <summary>What the older watchdog writes on. Every piece may be missing.</summary>
public sealed class SyncOverlay
{
    public Node? OverlayRoot { get => field.OrNull(); set; }
    public Label? TitleText { get => field.OrNull(); set; }
    public Label? StatusText { get => field.OrNull(); set; }
    public Label? DetailText { get => field.OrNull(); set; }
    public Label? CountdownText { get => field.OrNull(); set; }
    public Slider? ProgressSlider { get => field.OrNull(); set; }
    public Button? CancelButton { get => field.OrNull(); set; }
    public Node? GameplayTimerRoot { get => field.OrNull(); set; }
    public bool HideGameplayTimerWhileSyncing { get; set; } = true;

    /// <summary>The overlay of the match's own screen goes before the one that was named.</summary>
    public void ResolveNewSyncOverlay()
    {
        const string hudName = "LudoWyvorn_Gameplay_AAA_SectionedHUD";
        var hud = Find.Active(hudName) ?? Find.Any(hudName);
        // With no such screen, no overlay in it, or the same overlay as before, nothing changes,
        // so the call can be repeated.
        if (hud?.Find("03_Sync_Loading_Overlays/SyncOverlay") is not { } overlay || overlay == OverlayRoot) return;
        OverlayRoot?.Active = false;
        OverlayRoot = overlay;
        var labels = overlay.AllBelow<Label>(inactive: true);
        Label? Named(string name) => labels.Find(label => label.Node.Name == name);
        TitleText = Named("Title") ?? Named("PreparingTitleText") ?? TitleText;
        CountdownText = Named("Countdown") ?? Named("PreparingCountdownText") ?? CountdownText;
        // Both properties now share one label. Write sets the detail after the status, so the
        // detail is what stays on it.
        if ((Named("Status") ?? Named("PreparingStatusText")) is { } status) StatusText = DetailText = status;
    }

    public void Show()
    {
        // Hide may have switched off a node above the overlay, so each ancestor is switched on
        // again too.
        for (var node = OverlayRoot; node is not null; node = node.Parent) node.Active = true;
        if (HideGameplayTimerWhileSyncing) GameplayTimerRoot?.Active = false;
    }

    public void Hide()
    {
        OverlayRoot?.Active = false;
        // The climb stops at the nearest ancestor with this name, or at null, and then only the
        // overlay itself is switched off.
        var above = OverlayRoot?.Parent;
        while (above is { Name: not "LoadingOverlayRoot" }) above = above.Parent;
        above?.Active = false;
        if (HideGameplayTimerWhileSyncing) GameplayTimerRoot?.Active = true;
    }

    public void Write(string title, string status, string detail, int secondsLeft, float progress)
    {
        TitleText?.Text = title;
        StatusText?.Text = status;
        DetailText?.Text = detail;
        CountdownText?.Text = $"{secondsLeft}";
        // The share stays within 0 and 1: a progress of 1.3 is shown as 1.
        ProgressSlider?.Share = Math.Clamp(progress, 0, 1);
    }
}
