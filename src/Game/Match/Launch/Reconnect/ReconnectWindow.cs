namespace LudoMivel.Game;

/// <summary>The time in which a runner is sought again inside the gameplay scene, with its attempts.</summary>
public sealed class ReconnectWindow
{
    public bool IsOpen { get; private set; }
    public float Elapsed { get; private set; }
    public int Attempts { get; private set; }

    /// <summary>Seconds until the next attempt.</summary>
    public float Cooldown { get; private set; }

    public bool IsAttemptDue => Cooldown <= 0;

    /// <summary>One that is open keeps its clock and its count.</summary>
    public void Open(float firstDelay)
    {
        if (!IsOpen) (IsOpen, Attempts, Cooldown) = (true, 0, firstDelay);
    }

    public void Close() => (IsOpen, Elapsed, Cooldown) = (false, 0, 0);

    public void PassFrame()
    {
        Elapsed += App.Clock.UnscaledStep;
        Cooldown -= App.Clock.UnscaledStep;
    }

    public void CountAttempt(float pause) => (Attempts, Cooldown) = (Attempts + 1, pause);
}
