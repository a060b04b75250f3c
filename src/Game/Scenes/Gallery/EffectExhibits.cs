using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

static class EffectExhibits
{
    public static void Shadow(Node frame) => Add<Shadow>(Exhibit.Put(frame, Exhibit.Round, 160, 100, Exhibit.Gold), Color.Black, 12);

    public static void Outline(Node frame) => Add<Outline>(Exhibit.Put(frame, Exhibit.Round, 160, 100, Exhibit.Blue), Color.White, 4);

    public static void Both(Node frame)
    {
        var picture = Exhibit.Put(frame, Exhibit.Round, 160, 100, Exhibit.Red);
        Add<Outline>(picture, Color.White, 4);
        Add<Shadow>(picture, Color.Black.WithAlpha(0.6f), 14);
    }

    public static void Gradient(Node frame) => Exhibit.Put(frame, Exhibit.Round, 200, 120).Node.Add<SunsetEffect>();

    static void Add<T>(Graphic graphic, Color color, float distance) where T : Shadow, new() => graphic.Node.Add<T>(effect =>
    {
        effect.Color = color;
        effect.Distance = new Vector2(distance, -distance);
    });

    sealed class SunsetEffect : VertexEffect
    {
        protected override void Change(Mesh mesh)
        {
            var bounds = mesh.Bounds;
            foreach (ref var vertex in mesh.Vertices)
            {
                var share = (vertex.Position.Y - bounds.Min.Y) / bounds.Height;
                vertex.Color = share < 0.5f
                    ? Exhibit.Red.Blend(Exhibit.Gold, share * 2)
                    : Exhibit.Gold.Blend(Exhibit.Blue, share * 2 - 1);
            }
        }
    }
}
