namespace LudoMivel.Game;

/// <summary>Samples the round trip of the running room, gives it a level, and warns of a poor stretch.</summary>
public sealed class NetworkQualityMonitor : Component
{
    public enum NetworkQuality { None, Good, Medium, Poor }

    const float SampleIntervalSeconds = 2;
    const int LongestRttMs = 60000;

    static NetworkQualityMonitor? live;

    readonly QualityGauge gauge = new();
    RoomRunner? runner;
    bool applicationPaused;

    public static NetworkQualityMonitor? Instance => live.OrNull();

    public NetworkQuality Quality => gauge.Quality;

    /// <summary>0 while nothing can be measured.</summary>
    public int LastRttMs { get; private set; }

    public bool HasRunningRunner => runner.OrNull() is { IsRunning: true };
    public bool IsRunnerConnected => HasRunningRunner && runner!.IsConnectedToServer;

    internal static bool IsOffline => App.Device.Network.Reach == Reachability.None;

    public event Action<NetworkQuality>? OnQualityChanged;
    public event Action<int>? OnRttUpdated;
    public event Action? OnPoorQualityWarning;

    /// <summary>The room that has just started; none when it is given up.</summary>
    public void SetRunner(RoomRunner? started)
    {
        var isAnother = !ReferenceEquals(runner, started);
        runner = started;
        if (isAnother && !HasRunningRunner) Take(0);
        else if (IsActiveAndEnabled) Sample();
    }

    /// <summary>The player has read the warning.</summary>
    public void SuppressWarning() => gauge.Mute(App.Clock.RealTime);

    protected override void OnWake()
    {
        if (Instance != null)
        {
            Node.Destroy();
            return;
        }
        live = this;
        Node.KeepAcrossLoads();
    }

    protected override void OnStart()
    {
        if (Instance == this) Run(SampleLoop());
    }

    protected override void OnAppPause(bool paused)
    {
        applicationPaused = paused;
        if (!paused) Sample();
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused && !applicationPaused) Sample();
    }

    IEnumerator SampleLoop()
    {
        var interval = Wait.RealSeconds(SampleIntervalSeconds);
        while (true)
        {
            if (!applicationPaused) Sample();
            yield return interval;
        }
    }

    void Sample()
    {
        if (!HasRunningRunner) runner = RunningRoom();
        var seconds = runner?.RoundTripSeconds ?? 0;
        Take(seconds > 0 ? (int)Math.Clamp(Math.Round(seconds * 1000), 1, LongestRttMs) : 0);
    }

    static RoomRunner? RunningRoom()
    {
        foreach (var room in Find.Each<RoomRunner>(inactive: true))
            if (room.IsRunning) return room;
        return null;
    }

    void Take(int rttMs)
    {
        var (levelBefore, rttBefore) = (Quality, LastRttMs);
        LastRttMs = rttMs;
        var warns = gauge.Take(IsOffline || !IsRunnerConnected ? 0 : rttMs, App.Clock.RealTime);
        if (rttMs != rttBefore) OnRttUpdated?.Invoke(rttMs);
        if (Quality != levelBefore) OnQualityChanged?.Invoke(Quality);
        if (warns) OnPoorQualityWarning?.Invoke();
    }
}
