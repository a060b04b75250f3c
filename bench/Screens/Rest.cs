using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>The frames of a screen that nobody touches.</summary>
sealed class Rest(LiveScreen screen)
{
    double milliseconds;
    int timed, counted, moved;

    public LiveScreen Screen => screen;
    public double Milliseconds => milliseconds / Math.Max(timed, 1);
    public int Drawn { get; private set; }
    public long Bytes { get; private set; }

    /// <summary>It stayed, and no pixel of it changed.</summary>
    public bool IsStill => counted > 0 && moved == 0;

    public void Time(Cost cost) => (timed, milliseconds) = (timed + 1, milliseconds + cost.Milliseconds);

    public void Count(bool drew, bool hasMoved, long bytes)
    {
        counted++;
        Bytes += bytes;
        if (drew) Drawn++;
        if (hasMoved) moved++;
    }

    public override string ToString() => $"{screen,-26}{Milliseconds,6:0.00} ms; " + (counted == 0
        ? "it passes by itself"
        : $"of {counted} later frames {moved,3} moved and {Drawn,3} drew; {Bytes} bytes");
}
