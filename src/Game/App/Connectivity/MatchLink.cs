namespace LudoMivel.Game;

/// <summary>What a networked match has measured of its connection.</summary>
public readonly record struct MatchLink(bool IsConnected, NetworkQualityMonitor.NetworkQuality Quality, int RttMs)
{
    /// <summary>None outside a networked match.</summary>
    public static MatchLink? Current => NetworkQualityMonitor.Instance is { HasRunningRunner: true } monitor
        ? new(monitor.IsRunnerConnected, monitor.Quality, monitor.LastRttMs)
        : null;
}
