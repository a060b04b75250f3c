using System.Numerics;
using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>A part of a texture with the borders for stretching it. May be shared by any number of pictures.</summary>
public class Sprite : Entity
{
    readonly SKLattice lattice;

    public Sprite(Texture texture, Border border = default, float pixelsPerUnit = 100, Rect? area = null)
    {
        Texture = texture;
        Area = area ?? new Rect(0, 0, texture.Width, texture.Height);
        Border = border;
        PixelsPerUnit = pixelsPerUnit;
        Name = texture.Name;
        if (!border.IsNone) lattice = Slice();
    }

    public string Name { get; set; }

    public Texture Texture { get; }

    /// <summary>The part of the texture, in pixels from its lower left corner.</summary>
    public Rect Area { get; }

    public Border Border { get; }

    /// <summary>With 100, one pixel is one unit of the canvas.</summary>
    public float PixelsPerUnit { get; }

    /// <summary>The size it asks for, in units of the canvas.</summary>
    public Vector2 NativeSize => Area.Size * (100 / PixelsPerUnit);

    /// <summary>What its borders take together, in units of the canvas.</summary>
    public Vector2 BorderSize =>
        new Vector2(Border.Left + Border.Right, Border.Bottom + Border.Top) * (100 / PixelsPerUnit);

    /// <summary>Still there, with its texture.</summary>
    public bool IsUsable => !IsDestroyed && !Texture.IsDestroyed;

    /// <summary>Releases the sprite, not its texture.</summary>
    public void Destroy()
    {
        Life.DestroyNow(this);
        App.Frame.Redraw();
    }

    public override string ToString() => Name;

    /// <summary>Draws with unstretched borders; those too large for the size shrink by one common factor.</summary>
    protected internal virtual void DrawSliced(SKCanvas canvas, Vector2 size, float thinness, bool middle, Color color)
    {
        if (Border.IsNone)
        {
            Texture.Draw(canvas, Area, new SKRect(0, 0, size.X, size.Y), color);
            return;
        }
        var rims = new Vector2(Border.Left + Border.Right, Border.Bottom + Border.Top);
        var pixel = 100 / (PixelsPerUnit * thinness);
        if (rims.X > 0) pixel = Math.Min(pixel, size.X / rims.X);
        if (rims.Y > 0) pixel = Math.Min(pixel, size.Y / rims.Y);
        var (width, height) = (size.X / pixel, size.Y / pixel);
        canvas.Save();
        canvas.Scale(pixel);
        if (!middle)
        {
            var hole = new SKRect(Border.Left, Border.Top, width - Border.Right, height - Border.Bottom);
            canvas.ClipRect(hole, SKClipOperation.Difference);
        }
        Texture.Draw(canvas, lattice, new SKRect(0, 0, width, height), color);
        canvas.Restore();
    }

    SKLattice Slice()
    {
        var left = (int)Area.X;
        var top = Texture.Height - (int)Area.Max.Y;
        return new SKLattice
        {
            Bounds = new SKRectI(left, top, left + (int)Area.Width, top + (int)Area.Height),
            XDivs = Middle(left, (int)Area.Width, Border.Left, Border.Right),
            YDivs = Middle(top, (int)Area.Height, Border.Top, Border.Bottom),
        };
    }

    /// <summary>The stretched part between two borders: at least a pixel, however wide they are.</summary>
    static int[] Middle(int start, int length, float before, float after)
    {
        var from = Math.Clamp((int)MathF.Round(before), 0, length - 1);
        var to = Math.Clamp(length - (int)MathF.Round(after), from + 1, length);
        return [start + from, start + to];
    }
}
