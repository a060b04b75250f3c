using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>Everything the engine can draw, in one picture: to be looked at after a change of the engine.</summary>
public static class GalleryScene
{
    const int Columns = 4;
    const float Gap = 20, Cell = 245;

    static readonly Action<Node>[] Exhibits =
    [
        PictureExhibits.Simple, PictureExhibits.Proportions, PictureExhibits.Sliced, PictureExhibits.TooSmall,
        PictureExhibits.FilledAcross, PictureExhibits.FilledAround, PictureExhibits.Coin, PictureExhibits.Turned,
        EffectExhibits.Shadow, EffectExhibits.Outline, EffectExhibits.Both, EffectExhibits.Gradient,
        MaskExhibits.Shaped, MaskExhibits.Nested, MaskExhibits.Soft, MaskExhibits.Unmasked,
        MeshExhibits.Ring, MeshExhibits.Card, MeshExhibits.Glow, MeshExhibits.Relief,
    ];

    public static void Build(Scene scene)
    {
        var root = new Node("Gallery");
        root.Add<Canvas>();
        root.Add<CanvasScaler>();
        root.Add<HitTester>();
        var wall = new Node("Wall", root);
        wall.Box.Stretch();
        wall.Add<Picture>().Color = Color.Hex("#0B1A2E");
        for (var i = 0; i < Exhibits.Length; i++) Exhibits[i](Frame(wall, i));
    }

    static Node Frame(Node wall, int number)
    {
        var frame = new Node($"{number}", wall);
        var place = new Vector2(Gap + number % Columns * (Cell + Gap), -Gap - number / Columns * (Cell + Gap));
        frame.Box.At(new Vector2(0, 1), place, new Vector2(Cell));
        frame.Add<Picture>().Color = Color.Hex("#14304F");
        return frame;
    }
}
