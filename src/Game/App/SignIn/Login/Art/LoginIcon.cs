/*
 * Draws one of four line icons, chosen by Shows, from paths that are built once and shared by all
 * instances.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the login screen and its sheets.</summary>
public sealed class LoginIcon() : LineIcon<LoginIcon.Kind>(48)
{
    public enum Kind { PhoneLock, Envelope, Headset, Chevron }

    /// <summary>
    /// The order must match Kind, because Draw uses the enum's value as the index: Chevron is 3 and
    /// takes the fourth entry. Each entry carries its own stroke width.
    /// </summary>
    static readonly (SKPath Path, float Width)[] Drawings =
    [
        (new IconPath().Box(10, 4, 22, 38, 5).Line(18, 36, 24, 36).Box(25, 22, 17, 17, 4).Line(29, 22, 29, 18)
            .Line(38, 22, 38, 18).Arc(33.5f, 18, 4.5f, 180, 360).Line(33.5f, 29, 33.5f, 33), 1.5f),
        (new IconPath().Box(6, 10, 36, 28, 6).Line(8, 14, 24, 26, 40, 14), 1.5f),
        (new IconPath().Arc(24, 24, 16.5f, 180, 360).Line(7.5f, 22.5f, 7.5f, 34.5f, 13.5f, 34.5f, 13.5f, 24, 7.5f, 24)
            .Line(40.5f, 22.5f, 40.5f, 34.5f, 34.5f, 34.5f, 34.5f, 24, 40.5f, 24)
            .Line(40.5f, 34.5f, 37.5f, 42, 25.5f, 42)
            .Box(21, 40.5f, 4.5f, 3), 3),
        (new IconPath().Line(10, 17, 24, 31, 38, 17), 5),
    ];

    protected override void Draw(IconPen pen) => pen.Line(Drawings[(int)Shows].Path, Drawings[(int)Shows].Width, Color);
}
