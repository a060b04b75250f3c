using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

static class MaskExhibits
{
    public static void Shaped(Node frame)
    {
        var mask = Exhibit.Put(frame, Exhibit.Round, 160, 160);
        mask.PixelsPerUnitMultiplier = 0.3f;
        mask.Node.Add<ClipShape>().ShowsGraphic = false;
        Exhibit.Put(mask.Node, Exhibit.Quarters, 200, 200);
    }

    public static void Nested(Node frame)
    {
        var mask = Exhibit.Put(frame, Exhibit.Round, 200, 140, Exhibit.Green);
        mask.Node.Add<ClipShape>();
        var window = Exhibit.Put(mask.Node, null, 120, 200, Color.Clear);
        window.Box.Turn = 20;
        window.Node.Add<ClipRect>();
        Exhibit.Put(window.Node, Exhibit.Quarters, 300, 300);
    }

    public static void Soft(Node frame)
    {
        var window = Exhibit.Put(frame, null, 200, 200, Color.Clear);
        window.Node.Add<ClipRect>().Softness = new Vector2(30, 60);
        Exhibit.Put(window.Node, Exhibit.Quarters, 220, 220);
    }

    public static void Unmasked(Node frame)
    {
        var window = Exhibit.Put(frame, null, 120, 120, Color.Clear);
        window.Node.Add<ClipRect>();
        Exhibit.Put(window.Node, null, 200, 60, Exhibit.Blue);
        Exhibit.Put(window.Node, null, 40, 200, Exhibit.Gold).IsMasked = false;
        Exhibit.Put(window.Node, null, 60, 200, Exhibit.Red.WithAlpha(0.5f), new Vector2(45, 0));
    }
}
