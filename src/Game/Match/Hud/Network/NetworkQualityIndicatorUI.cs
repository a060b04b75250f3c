using static LudoMivel.Game.NetworkQualityMonitor;

namespace LudoMivel.Game;

/// <summary>The connection as bars and a word, and the warning when it stays poor.</summary>
public sealed class NetworkQualityIndicatorUI : Component
{
    const float RefreshSeconds = 0.2f, PulsePeriod = 0.9f, PulseMinAlpha = 0.35f, UnlitAlpha = 0.2f;

    // By level.
    static readonly Color[] Colors =
        [new(0.55f, 0.55f, 0.55f, 0.4f), new(0.18f, 0.8f, 0.44f), new(1, 0.65f, 0), new(0.9f, 0.2f, 0.2f)];

    NetworkQualityMonitor? boundMonitor;
    NetworkQuality currentQuality;
    double nextUiRefreshAt;
    (int Ms, string Text) roundTrip = (0, "Syncing");

    public Node IndicatorVisualRoot { get; set; } = null!;
    public Picture SignalIcon { get; set; } = null!;
    public Picture[] SignalBars { get; set; } = [];
    public Label RttLabel { get; set; } = null!;

    /// <summary>Stands outside the visual root, for it also opens where that is hidden.</summary>
    public NetworkWarning Warning { get; set; } = null!;

    public bool HideWhenNoRunner { get; set; } = true;

    bool HasRoom => boundMonitor is { HasRunningRunner: true };

    protected override void OnEnable() => Refresh();

    protected override void OnDisable() => Bind(null);

    protected override void OnUpdate()
    {
        if (App.Clock.UnscaledTime >= nextUiRefreshAt) Refresh();
        if (currentQuality != NetworkQuality.Poor || !IndicatorVisualRoot.Active) return;
        var wave = 0.5f + 0.5f * (float)Math.Sin(App.Clock.UnscaledTime * Math.Tau / PulsePeriod);
        SignalIcon.Color = SignalIcon.Color.WithAlpha(float.Lerp(PulseMinAlpha, 1, wave));
    }

    void Bind(NetworkQualityMonitor? monitor)
    {
        if (ReferenceEquals(monitor, boundMonitor)) return;
        boundMonitor?.OnQualityChanged -= HandleQualityChanged;
        boundMonitor?.OnRttUpdated -= HandleRttUpdated;
        boundMonitor?.OnPoorQualityWarning -= Warning.Open;
        boundMonitor = monitor;
        monitor?.OnQualityChanged += HandleQualityChanged;
        monitor?.OnRttUpdated += HandleRttUpdated;
        monitor?.OnPoorQualityWarning += Warning.Open;
    }

    void HandleQualityChanged(NetworkQuality quality) => Refresh();

    void HandleRttUpdated(int ms) => Refresh();

    void Refresh()
    {
        nextUiRefreshAt = App.Clock.UnscaledTime + RefreshSeconds;
        Bind(Instance);
        currentQuality = boundMonitor?.Quality ?? NetworkQuality.None;
        if (currentQuality != NetworkQuality.Poor) Warning.Close();

        // The shell has a chip of its own for the connection.
        var hasShell = Find.First<LudoMivelGameplayCleanUIShell>(inactive: true) != null;
        IndicatorVisualRoot.Active = !hasShell && (HasRoom || !HideWhenNoRunner);

        var color = SignalIcon.Color = Colors[(int)currentQuality];
        var lit = LitBars(currentQuality, SignalBars.Length);
        for (var bar = 0; bar < SignalBars.Length; bar++)
            SignalBars[bar].Color = bar < lit ? color : color.WithAlpha(UnlitAlpha);
        var (text, level) = Status();
        (RttLabel.Text, RttLabel.Color) = (text, Colors[(int)level]);
    }

    (string Text, NetworkQuality Level) Status()
    {
        if (IsOffline) return ("Offline", NetworkQuality.Poor);
        if (boundMonitor is not { LastRttMs: var ms }) return ("Checking", NetworkQuality.None);
        if (!HasRoom) return (HideWhenNoRunner ? "" : "Waiting", NetworkQuality.None);
        if (!boundMonitor.IsRunnerConnected) return ("Reconnecting", NetworkQuality.Poor);
        if (ms != roundTrip.Ms) roundTrip = (ms, ms < 1 ? "Syncing" : $"{ms} ms");
        return (roundTrip.Text, currentQuality);
    }

    static int LitBars(NetworkQuality quality, int bars) => quality switch
    {
        NetworkQuality.Good => bars,
        NetworkQuality.Medium => (bars + 1) / 2,
        NetworkQuality.Poor => 1,
        _ => 0,
    };
}
