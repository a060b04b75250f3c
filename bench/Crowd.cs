using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Bench;

/// <summary>Moves every object below its own a little in each frame.</summary>
sealed class Crowd : Component
{
    public bool Moves { get; set; }

    public int Time { get; private set; }

    public static Vector2 Place(int number, int time)
    {
        var (sin, cos) = MathF.SinCos(number * 0.7f + time * 0.05f);
        return new Vector2(number % 40 * 25 - 490 + 10 * cos, number / 40 * 36 - 880 + 10 * sin);
    }

    protected override void OnUpdate()
    {
        if (!Moves) return;
        Time++;
        for (var i = 0; i < Node.ChildCount; i++) Node.Child(i).Box.Position = Place(i, Time);
    }
}
