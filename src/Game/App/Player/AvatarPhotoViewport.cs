using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>Shows a photo inside the rounded square of its frame, the object above it, and always fills it.</summary>
public sealed class AvatarPhotoViewport : Graphic
{
    static readonly SKPaint Paint = new() { IsAntialias = true };
    static readonly Vector2 Middle = new(0.5f);

    public Picture? Photo { get => field.OrNull(); set; }

    /// <summary>Between the frame's edge and the photo, where the frame is large enough.</summary>
    public float MinimumInset { get; set; } = 3;

    public float Radius { get; private set => Set(ref field, value); }

    /// <summary>Puts a photo into a frame, over the frame's face and below all else. May be asked again.</summary>
    public static AvatarPhotoViewport? Configure(Node? frame, Picture? photo, float inset)
    {
        if (frame == null || photo == null) return null;
        var viewport = photo.Node.GetAbove<AvatarPhotoViewport>(inactive: true);
        if (viewport?.Node.Parent != frame) viewport = Insert(frame, photo, inset);
        viewport!.Resume();
        return viewport;
    }

    /// <summary>Takes up the sizes of the frame and of the photo as they are now.</summary>
    public void Fit()
    {
        if (Node.Parent is not { } frame || Photo is not { } photo) return;
        var side = MathF.Min(frame.Box.Width, frame.Box.Height);
        if (side <= 0) return;
        var inset = MathF.Min(MathF.Max(MinimumInset, 0.065f * side), 0.2f * side);
        Centre(Box, Vector2.Zero, Vector2.One, new Vector2(-2 * inset));
        var radius = Math.Clamp(FrameRadius(frame, side) - inset, 0, side / 2 - inset);
        if (MathF.Abs(radius - Radius) > 0.05f) Radius = radius;

        photo.Get<KeepAspect>()?.Enabled = false;
        var shape = photo.Sprite is { Area: { Height: > 0 } area } ? area.Width / area.Height : 1;
        var width = MathF.Max(Box.Width, shape * Box.Height);
        Centre(photo.Box, Middle, Middle, new Vector2(width, width / MathF.Max(shape, 0.001f)));
        (photo.KeepAspect, photo.Mode, photo.TakesHits, TakesHits) = (false, PictureMode.Simple, false, false);
    }

    /// <summary>Clips and fits again, whoever switched it off.</summary>
    internal void Resume()
    {
        Enabled = Node.GetOrAdd<ClipShape>().Enabled = true;
        Fit();
    }

    protected override void OnEnable()
    {
        App.Frame.BeforeDraw += Fit;
        Fit();
    }

    protected override void OnDisable() => App.Frame.BeforeDraw -= Fit;

    protected override void OnResized() => Fit();

    protected override void Draw(SKCanvas canvas, in Ink ink)
    {
        Paint.ColorF = ink.Of(Color);
        canvas.DrawRoundRect(0, 0, Box.Width, Box.Height, Radius, Radius, Paint);
    }

    static AvatarPhotoViewport Insert(Node frame, Picture photo, float inset)
    {
        var name = "AvatarPhotoViewport_" + photo.Node.Name;
        var node = frame.Children.FirstOrDefault(child => child.Name == name) ?? new Node(name, frame);
        var viewport = node.GetOrAdd<AvatarPhotoViewport>();
        (viewport.Photo, viewport.MinimumInset) = (photo, inset);
        node.GetOrAdd<ClipShape>().ShowsGraphic = false;
        photo.Node.SetParent(node);
        node.MoveLast();
        node.SiblingIndex = frame.Children.ToList().FindLastIndex(child => child.Get<SurfaceGraphic>() is not null) + 1;
        return viewport;
    }

    static void Centre(Box box, Vector2 anchorMin, Vector2 anchorMax, Vector2 sizeDelta)
    {
        (box.AnchorMin, box.AnchorMax, box.Pivot) = (anchorMin, anchorMax, Middle);
        (box.SizeDelta, box.Position, box.Scale, box.Rotation) = (sizeDelta, default, Vector2.One, default);
    }

    /// <summary>The corners of what the frame looks like; a frame without a face of its own is a circle.</summary>
    static float FrameRadius(Node frame, float side) =>
        Face<ProfileCardSurface>(frame)?.Radius ?? Face<HomeReferenceSurface>(frame)?.Radius
        ?? (frame.Get<Picture>()?.Sprite?.Name.Contains("rounded", StringComparison.OrdinalIgnoreCase) is true
            ? 0.28f * side
            : side / 2);

    static T? Face<T>(Node frame) where T : Graphic
    {
        if (frame.Get<T>() is { } own) return own;
        foreach (var child in frame.Children)
            if (child.Get<T>() is { } face) return face;
        return null;
    }
}
