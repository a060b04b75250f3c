using System.Numerics;
using LudoMivel.Engine;
using SkiaSharp;

namespace LudoMivel.Desktop;

/// <summary>Where in its window the phone stands, in pixels: in the middle, as large as fits.</summary>
public readonly record struct PhonePlace(SKRectI Area)
{
    /// <summary>Width to height, of the widest phone that the screens are made for and of the narrowest.</summary>
    public const float Widest = 9 / 16f, Narrowest = 0.42f;

    /// <summary>What lies beside it.</summary>
    public static readonly SKColor Backdrop = new(0xFF03070F);

    Vector2 Corner => new(Area.Left, Area.Top);

    Vector2 UnitsPerPixel => App.Screen.Size / new Vector2(Area.Width, Area.Height);

    public static PhonePlace In(int width, int height)
    {
        var across = Math.Min(width, (int)MathF.Round(height * Widest));
        var down = Math.Min(height, (int)MathF.Round(width / Narrowest));
        return new(SKRectI.Create((width - across) / 2, (height - down) / 2, across, down));
    }

    /// <summary>A pixel of the window on the phone's screen, whose units count upwards.</summary>
    public Vector2 ToScreen(Vector2 pixel)
    {
        var units = (pixel - Corner) * UnitsPerPixel;
        return units with { Y = App.Screen.Height - units.Y };
    }

    public Vector2 ToPixel(Vector2 point) =>
        point with { Y = App.Screen.Height - point.Y } / UnitsPerPixel + Corner;
}
