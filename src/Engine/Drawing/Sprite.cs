using System.Numerics;

namespace LudoMivel.Engine;

/// <summary>A part of a texture with the borders for stretching it. May be shared by any number of pictures.</summary>
public sealed class Sprite : Entity
{
    public Sprite(Texture texture, Border border = default, float pixelsPerUnit = 100, Rect? area = null)
    {
        Texture = texture;
        Area = area ?? new Rect(0, 0, texture.Width, texture.Height);
        Border = border;
        PixelsPerUnit = pixelsPerUnit;
        Name = texture.Name;
    }

    public string Name { get; set; }

    public Texture Texture { get; }

    /// <summary>The part of the texture, in pixels from its lower left corner.</summary>
    public Rect Area { get; }

    public Border Border { get; }

    /// <summary>100 pixels to a unit draw one pixel as one unit of the canvas.</summary>
    public float PixelsPerUnit { get; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Releases the sprite, not its texture.</summary>
    public void Destroy() => Life.DestroyNow(this);

    public override string ToString() => Name;
}
