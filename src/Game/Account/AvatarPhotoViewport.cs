using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Shows a photo inside the rounded square of its frame, and always filling it.</summary>
public sealed class AvatarPhotoViewport : Graphic
{
    static readonly SKPaint Paint = new() { IsAntialias = true };

    public Picture Photo { get; set; } = null!;

    /// <summary>Between the frame's edge and the photo, where the frame is large enough.</summary>
    public float MinimumInset { get; set; } = 3;

    float Radius { get; set => Set(ref field, value); }

    /// <summary>Takes up the sizes of the frame and of the photo as they are now.</summary>
    public void Fit()
    {
        if (Node.Parent is not { } frame) return;
        var side = MathF.Min(frame.Box.Width, frame.Box.Height);
        if (side <= 0) return;
        var inset = MathF.Min(MathF.Max(MinimumInset, 0.065f * side), 0.2f * side);
        Box.Stretch(inset, inset, inset, inset);
        var (width, height) = (Box.Width, Box.Height);
        Radius = Math.Clamp(FrameRadius(frame, side) - inset, 0, MathF.Max(0, MathF.Min(width, height) / 2));
        var shape = Photo.Sprite is { Area: { Height: > 0 } area } ? area.Width / area.Height : 1;
        var wide = MathF.Max(width, shape * height);
        Photo.Box.At(new(0.5f), default, new(wide, wide / shape));
    }

    protected override void OnEnable() => Fit();

    protected override void OnResized() => Fit();

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        Paint.ColorF = ink.Of(Color);
        canvas.DrawRoundRect(0, 0, Box.Width, Box.Height, Radius, Radius, Paint);
    }

    /// <summary>The corners of what the frame looks like; a frame without a face of its own is a circle.</summary>
    static float FrameRadius(Node frame, float side)
    {
        var face = frame.Get<SurfaceGraphic>()
            ?? frame.Children.Select(child => child.Get<SurfaceGraphic>()).FirstOrDefault(found => found is not null);
        return face switch
        {
            ProfileCardSurface card => card.Radius,
            HomeReferenceSurface surface => surface.Radius,
            _ => frame.Get<Picture>()?.Sprite?.Name.Contains("rounded", StringComparison.OrdinalIgnoreCase) is true
                ? 0.28f * side
                : side / 2,
        };
    }
}
