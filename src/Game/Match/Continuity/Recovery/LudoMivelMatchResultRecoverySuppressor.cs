namespace LudoMivel.Game;

/// <summary>Keeps home from showing a result right after the player has left one.</summary>
public static class LudoMivelMatchResultRecoverySuppressor
{
    public const float DefaultSuppressSeconds = 15;

    static readonly PerRun<double> suppressUntilRealtime = new(() => 0);

    /// <summary>To be called only when a final result was on the screen.</summary>
    public static void SuppressForSceneReturn(float seconds = DefaultSuppressSeconds) =>
        suppressUntilRealtime.Value = App.Clock.RealTime + Math.Max(1, seconds);

    /// <summary>True once for each suppression, and only in its time.</summary>
    public static bool ConsumeIfActive()
    {
        var until = suppressUntilRealtime.Value;
        suppressUntilRealtime.Value = 0;
        return until > 0 && App.Clock.RealTime <= until;
    }
}
