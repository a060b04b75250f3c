using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>One drawn object's hold on a still, and the history that says whether one is worth making.</summary>
struct StillUse
{
    public Still? Still;
    public SKPointI At;
    public float Alpha;

    /// <summary>The drawings in which it last changed at all, and in more than its place.</summary>
    public int ChangedAt, LookChangedAt;

    /// <summary>How many stills were made for its present look.</summary>
    public int Made;

    /// <summary>Pixels of the target through which nothing below shows.</summary>
    public readonly SKRectI Opaque => Alpha < 1 ? default : Still!.OpaqueAt(At);

    public void Changed(int drawing, bool keepsLook)
    {
        (Still, ChangedAt) = (null, drawing);
        if (!keepsLook) (LookChangedAt, Made) = (drawing, 0);
    }

    public readonly void Draw(SKCanvas canvas)
    {
        Brush.Smooth = false;
        if (Alpha > 0) Still!.Draw(canvas, At, Alpha < 1 ? Brush.Fade(Alpha) : null);
    }
}
