namespace LudoMivel.Game;

/// <summary>The screen and its safe part, and how far their shape is from the design's 16 to 9.</summary>
public readonly record struct PhoneShape(Vector2 Size, Rect Safe)
{
    const float ReferenceAspect = 1.7777778f, ToTallest = 0.5722221f, ToWidest = 0.22777784f;

    public static readonly Vector2 Reference = new(1080, 1920);

    public static PhoneShape Now => new(App.Screen.Size, HomePrototypeLayout.SafeArea);

    /// <summary>From −1, as wide as a tablet, to 1, as tall as phones get.</summary>
    public float Tallness
    {
        get
        {
            var beyond = Math.Max(Safe.Height, 1) / Math.Max(Safe.Width, 1) - ReferenceAspect;
            return Math.Clamp(beyond / (beyond >= 0 ? ToTallest : ToWidest), -1, 1);
        }
    }

    /// <summary>A tall phone follows the design's width, a wide one its height.</summary>
    public float Match => 0.5f - 0.5f * Tallness;

    /// <summary>The safe part in shares of the screen; the whole when nothing of it is left.</summary>
    public (Vector2 Min, Vector2 Max) Anchors
    {
        get
        {
            var min = Vector2.Clamp(Safe.Min / Size, Vector2.Zero, Vector2.One);
            var max = Vector2.Clamp(Safe.Max / Size, Vector2.Zero, Vector2.One);
            return max.X > min.X && max.Y > min.Y ? (min, max) : (Vector2.Zero, Vector2.One);
        }
    }
}
