using Rectangle = LudoMivel.Engine.Box;

namespace LudoMivel.Game;

/// <summary>
/// What all screens share that are laid out from a prototype 430 pixels wide. A unit is the canvas units of one such
/// pixel: the width of the safe rectangle by 430.
/// </summary>
public sealed partial class ActivityPrototypeLayout
{
    public const float PrototypeWidth = 430;

    // What may lie beyond a viewport before it scrolls.
    const float Slack = 0.5f;

    public static readonly Color White = Color.Hex("#F5F7FC");
    public static readonly Color Muted = Color.Hex("#C2D1E3");
    public static readonly Color Gold = Color.Hex("#F4CF75");
    public static readonly Color Green = Color.Hex("#82D9AE");
    public static readonly Color Red = Color.Hex("#EE9AA1");
    public static readonly Color Blue = Color.Hex("#A2C8F1");

    /// <summary>Puts the upper left corner at a place from the parent's.</summary>
    public static void At(Rectangle? rect, float x, float y, float width, float height, float unit) =>
        rect?.At(new Vector2(0, 1), new Vector2(x, -y) * unit, new Vector2(width, height) * unit);

    public static void Fill(Rectangle? rect) => rect?.Stretch();

    /// <summary>Keeps a rectangle below a screen-filling one within the safe part of the screen.</summary>
    public static void Safe(Rectangle? rect)
    {
        if (rect is null) return;
        var area = HomePrototypeLayout.SafeArea;
        rect.AnchorMin = area.Min / App.Screen.Size;
        rect.AnchorMax = area.Max / App.Screen.Size;
        rect.OffsetMin = rect.OffsetMax = Vector2.Zero;
    }

    /// <summary>Lets a scroll view fill its parent but for a header and a footer.</summary>
    public static void Viewport(ScrollView? scroll, float top, float bottom, float unit)
    {
        if (scroll == null) return;
        scroll.Box.Stretch(bottom: bottom * unit, top: top * unit);
        if (scroll.Viewport != scroll.Box) Fill(scroll.Viewport);
    }

    /// <summary>Gives the content its height in canvas units; it scrolls only when it does not fit.</summary>
    public static void Content(ScrollView? scroll, float needed)
    {
        if (scroll == null || scroll.Viewport is not { } viewport || scroll.Content is not { } content) return;
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new Vector2(0.5f, 1);
        content.SizeDelta = new Vector2(0, Math.Max(viewport.Height, needed));
        scroll.Horizontal = false;
        scroll.Vertical = needed > viewport.Height + Slack;
        scroll.Sensitivity = 32;
        scroll.Inertia = false;
        scroll.Movement = ScrollMovement.Clamped;
        if (scroll.Vertical) return;
        scroll.Stop();
        content.Position = Vector2.Zero;
    }

    /// <summary>Lets a background cover the whole screen from wherever it hangs.</summary>
    public static void FullBleed(Graphic? background)
    {
        if (background == null) return;
        HomePrototypeLayout.CanvasBounds(background.Box);
        background.IsMasked = false;
    }

    public static void Place(IReadOnlyList<Box> boxes, float unit)
    {
        for (var i = 0; i < boxes.Count; i++)
        {
            var (rect, css, inset) = boxes[i];
            if (inset)
            {
                rect.OffsetMin = new Vector2(css.X, css.W) * unit;
                rect.OffsetMax = new Vector2(-css.Y, -css.Z) * unit;
            }
            else At(rect, css.X, css.Y, css.Z, css.W, unit);
        }
    }

    /// <summary>Gives a text its font and size in the prototype's pixels; it may shrink to a share of that.</summary>
    public static void Style(Label? text, Font font, float size, float unit, float smallest = 0.82f)
    {
        if (text == null || unit <= 0) return;
        text.HasGradient = text.TakesHits = false;
        ReadableTypography.Apply(text, text.TextStyle with
        {
            Font = font,
            Style = FontStyle.Normal,
            Weight = 400,
            Size = size * unit,
            MaxSize = size * unit,
            MinSize = smallest * size * unit,
            AutoSize = true,
        }, size, unit);
    }
}
