using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Bench;

/// <summary>Moves every object below its own a little in each frame.</summary>
sealed class Crowd : Component
{
    public const int Elements = 2000;

    int time;

    public static void Build(Node parent)
    {
        var crowd = new Node("Crowd", parent);
        crowd.Add<Crowd>();
        for (var i = 0; i < Elements; i++) AddElement(crowd, i);
    }

    public static Vector2 Place(int number, int time)
    {
        var (sin, cos) = MathF.SinCos(number * 0.7f + time * 0.05f);
        return new Vector2(number % 40 * 25 - 490 + 10 * cos, number / 40 * 36 - 880 + 10 * sin);
    }

    protected override void OnUpdate()
    {
        time++;
        for (var i = 0; i < Node.ChildCount; i++) Node.Child(i).Box.Position = Place(i, time);
    }

    /// <summary>
    /// Of five elements two are pictures, one is a plain rectangle, one a text and one an outlined picture.
    /// </summary>
    static void AddElement(Node crowd, int number)
    {
        var node = new Node("Element", crowd);
        node.Box.At(new Vector2(0.5f), Place(number, 0), new Vector2(48));
        if (number % 5 == 3)
        {
            node.Add<Label>(label => (label.Text, label.Size) = ($"{number}", 24));
            return;
        }
        node.Add<Picture>().Sprite = number % 5 == 2 ? null : BigTree.Coin;
        if (number % 5 == 4) node.Add<Outline>(outline => outline.Color = Color.White);
    }
}
