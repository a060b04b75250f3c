using System.Globalization;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A colour of four channels, 0 to 1, not multiplied by its alpha.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From channels of 0 to 255.</summary>
    public static Color Bytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>From "#RGB", "#RGBA", "#RRGGBB" or "#RRGGBBAA"; the sign may be missing.</summary>
    public static Color Hex(string hex) =>
        TryHex(hex, out var color) ? color : throw new FormatException($"\"{hex}\" is no colour");

    public static bool TryHex(ReadOnlySpan<char> hex, out Color color)
    {
        color = Clear;
        if (hex.StartsWith("#")) hex = hex[1..];
        if (hex.Length is not (3 or 4 or 6 or 8)) return false;
        if (!uint.TryParse(hex, NumberStyles.AllowHexSpecifier, null, out var value)) return false;
        var bits = hex.Length > 4 ? 8 : 4;
        var hasAlpha = hex.Length is 4 or 8;
        if (!hasAlpha) value = value << bits | (1u << bits) - 1;
        float most = (1 << bits) - 1;
        color = new Color(Channel(3), Channel(2), Channel(1), Channel(0));
        return true;

        float Channel(int place) => (value >> place * bits & (1u << bits) - 1) / most;
    }

    /// <summary>The way from this colour to another; 0 is this one, 1 the other.</summary>
    public Color Blend(Color to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new Color(
            R + (to.R - R) * share, G + (to.G - G) * share, B + (to.B - B) * share, A + (to.A - A) * share);
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color operator *(Color color, float factor) =>
        new(color.R * factor, color.G * factor, color.B * factor, color.A * factor);

    /// <summary>"#RRGGBBAA".</summary>
    public string ToHex()
    {
        var c = (SKColor)this;
        return $"#{c.Red:X2}{c.Green:X2}{c.Blue:X2}{c.Alpha:X2}";
    }

    // The generated one mixes round numbers so poorly that plain colours would pass for each other.
    public override int GetHashCode() => HashCode.Combine(R, G, B, A);

    public static implicit operator SKColor(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    public static implicit operator SKColorF(Color c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator Color(SKColor c) => Bytes(c.Red, c.Green, c.Blue, c.Alpha);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
