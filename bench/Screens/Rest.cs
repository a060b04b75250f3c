using LudoMivel.Tour;

namespace LudoMivel.Bench;

/// <summary>The frames of a screen that nobody touches.</summary>
sealed class Rest(LiveScreen screen)
{
    double milliseconds;
    int frames, talking;

    public LiveScreen Screen => screen;
    public double Milliseconds => milliseconds / frames;
    public int Drawn { get; private set; }

    /// <summary>Frames whose picture differs from the one before.</summary>
    public int Moved { get; private set; }

    /// <summary>Without the frames that send a request or read its reply, which cannot help it.</summary>
    public long Bytes { get; private set; }

    public void Add(Cost cost, bool drawn, bool moved, bool talks)
    {
        frames++;
        milliseconds += cost.Milliseconds;
        if (drawn) Drawn++;
        if (moved) Moved++;
        if (talks) talking++;
        else Bytes += cost.Bytes;
    }

    public override string ToString() => $"{screen,-26}{Milliseconds,6:0.00} ms; of {frames} frames {Moved,3} moved, "
        + $"{Drawn,3} drew, {talking,2} talked; {Bytes} bytes";
}
