namespace LudoMivel.Engine;

/// <summary>The rims of a sprite, in pixels, that keep their size when it is stretched.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all) : this(all, all, all, all) { }

    public bool IsNone => this == default;
}
