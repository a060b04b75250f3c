using static LudoMivel.Game.NetworkQualityMonitor;

namespace LudoMivel.Game;

/// <summary>The connection in a dot and a word.</summary>
public sealed class NetworkChip : Component
{
    const double RefreshSeconds = 2;

    public static readonly Color
        NetworkGoodColor = new(0.28f, 1, 0.52f),
        NetworkFairColor = new(1, 0.84f, 0.25f),
        NetworkPoorColor = new(1, 0.35f, 0.35f),
        NetworkOfflineColor = new(0.55f, 0.55f, 0.55f, 0.85f);

    double nextNetworkRefreshAt;

    public Picture Dot { get; set; } = null!;
    public Label Text { get; set; } = null!;

    static (string Text, Color Dot) Status => IsOffline ? ("Offline", NetworkOfflineColor) : Instance switch
    {
        null => ("Checking", NetworkFairColor),
        { HasRunningRunner: false } => ("Connecting", NetworkFairColor),
        { IsRunnerConnected: false } => ("Reconnecting", NetworkPoorColor),
        { Quality: NetworkQuality.None } or { LastRttMs: < 1 } => ("Syncing", NetworkFairColor),
        var monitor => ($"{monitor.LastRttMs}ms", monitor.Quality switch
        {
            NetworkQuality.Good => NetworkGoodColor,
            NetworkQuality.Medium => NetworkFairColor,
            _ => NetworkPoorColor,
        }),
    };

    public void RefreshNetworkStatus()
    {
        nextNetworkRefreshAt = App.Clock.UnscaledTime + RefreshSeconds;
        var (text, dot) = Status;
        Show(text, dot);
    }

    public void Show(string? text, Color? dot) =>
        (Text.Text, Dot.Color) = (text.Or(HudWords.Missing), dot ?? Dot.Color);

    protected override void OnEnable() => nextNetworkRefreshAt = 0;

    protected override void OnAppPause(bool paused) => nextNetworkRefreshAt = 0;

    protected override void OnAppFocus(bool focused) => nextNetworkRefreshAt = 0;

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime >= nextNetworkRefreshAt) RefreshNetworkStatus();
    }
}
