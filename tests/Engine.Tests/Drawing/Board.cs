using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

/// <summary>
/// A small black screen of 100 × 100 units to draw on, one pixel a unit, counted from the lower left.
/// </summary>
public sealed class Board : IDisposable
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    readonly TestApp app = new();

    public Board()
    {
        App.Screen.Size = new Vector2(100);
        Root = TestApp.Show(_ => new Node("Screen").Add<Canvas>());
    }

    public Node Root { get; }

    /// <summary>A rectangle by its lower left corner and its size.</summary>
    public static Node At(Node parent, float x, float y, float width, float height)
    {
        var node = new Node("Box", parent);
        var middle = new Vector2(x + width / 2, y + height / 2);
        node.Box.At(Vector2.Zero, middle, new Vector2(width, height), new Vector2(0.5f));
        return node;
    }

    public static Picture Fill(
        Node parent, float x, float y, float width, float height, Color color, Sprite? sprite = null)
    {
        var picture = At(parent, x, y, width, height).Add<Picture>();
        picture.Color = color;
        picture.Sprite = sprite;
        return picture;
    }

    public Func<int, int, string> Draw(string? file = null)
    {
        app.Step();
        var picture = Snapshot.Take(100);
        var pixels = picture.ReadPixels();
        if (file is not null) File.WriteAllBytes(file, picture.ToPng());
        picture.Destroy();
        return (x, y) => pixels[y * 100 + x].ToHex()[1..7];
    }

    public void Dispose() => app.Dispose();
}
