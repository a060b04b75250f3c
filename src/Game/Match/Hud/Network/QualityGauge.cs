using static LudoMivel.Game.NetworkQualityMonitor;

namespace LudoMivel.Game;

/// <summary>Turns round trips into a level that does not flicker, and says when a warning is due.</summary>
public sealed class QualityGauge
{
    const int GoodRttMs = 120, MediumRttMs = 250;
    const int HysteresisCount = 2, PoorSamplesBeforeWarn = 3;
    const double WarningSuppressSeconds = 60;

    NetworkQuality pendingQuality;
    int pendingCount, poorSampleCount;
    double warningSuppressedAt = double.NegativeInfinity;
    bool warningShownThisCycle;

    public NetworkQuality Quality { get; private set; }

    /// <summary>One sample, 0 for one that measured nothing. True when the player is to be warned.</summary>
    public bool Take(int rttMs, double now)
    {
        var measured = Measure(rttMs);
        pendingCount = measured == pendingQuality ? pendingCount + 1 : 1;
        pendingQuality = measured;
        if (measured == NetworkQuality.None || Quality == NetworkQuality.None || pendingCount >= HysteresisCount)
            Quality = measured;

        if (Quality != NetworkQuality.Poor)
        {
            (poorSampleCount, warningShownThisCycle) = (0, false);
            return false;
        }
        if (++poorSampleCount < PoorSamplesBeforeWarn || warningShownThisCycle) return false;
        warningShownThisCycle = now - warningSuppressedAt >= WarningSuppressSeconds;
        return warningShownThisCycle;
    }

    /// <summary>No more warnings in this poor stretch, and none for a minute.</summary>
    public void Mute(double now) => (warningSuppressedAt, warningShownThisCycle) = (now, true);

    static NetworkQuality Measure(int rttMs) => rttMs switch
    {
        <= 0 => NetworkQuality.None,
        <= GoodRttMs => NetworkQuality.Good,
        <= MediumRttMs => NetworkQuality.Medium,
        _ => NetworkQuality.Poor,
    };
}
