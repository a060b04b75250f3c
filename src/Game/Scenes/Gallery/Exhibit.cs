using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>What the exhibits of the gallery are made of.</summary>
static class Exhibit
{
    public static readonly Color Gold = Color.Hex("#FFDA79"), Red = Color.Hex("#E5484D"), Green = Color.Hex("#30A46C"), Blue = Color.Hex("#3E8BFF");

    /// <summary>A white rounded square with a corner of 20 pixels, to be sliced.</summary>
    public static readonly Sprite Round = new(Texture.Paint(64, 64, (x, y) =>
    {
        var off = new Vector2(Math.Max(Math.Max(20 - x, 0), x - 43), Math.Max(Math.Max(20 - y, 0), y - 43));
        return Color.White.WithAlpha(Math.Clamp(20.5f - off.Length(), 0, 1));
    }), new Border(20));

    /// <summary>Four quarters of different colours.</summary>
    public static readonly Sprite Quarters = new(Texture.Paint(96, 64, (x, y) => (x < 48, y < 32) switch
    {
        (true, true) => Red,
        (false, true) => Green,
        (true, false) => Blue,
        _ => Gold,
    }));

    public static T Put<T>(Node frame, float width, float height, Vector2 offset = default) where T : Graphic, new()
    {
        var node = new Node(typeof(T).Name, frame);
        node.Box.At(new Vector2(0.5f), offset, new Vector2(width, height));
        return node.Add<T>();
    }

    public static Picture Put(Node frame, Sprite? sprite, float width, float height, Color? color = null, Vector2 offset = default)
    {
        var picture = Put<Picture>(frame, width, height, offset);
        picture.Sprite = sprite;
        picture.Color = color ?? Color.White;
        picture.Mode = sprite is { Border.IsNone: false } ? PictureMode.Sliced : PictureMode.Simple;
        return picture;
    }
}
