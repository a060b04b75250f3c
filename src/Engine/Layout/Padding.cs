namespace LudoMivel.Engine;

/// <summary>Whole units between a group's edges and its children.</summary>
public readonly record struct Padding(int Left, int Right, int Top, int Bottom)
{
    public Padding(int all) : this(all, all, all, all) { }

    internal int Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    internal int Along(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
