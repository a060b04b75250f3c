using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

static class MeshExhibits
{
    public static void Ring(Node frame) => Exhibit.Put<RingGraphic>(frame, 180, 180).Color = Exhibit.Gold;

    public static void Card(Node frame) => Exhibit.Put<CardGraphic>(frame, 200, 140);

    public static void Glow(Node frame) => Exhibit.Put<GlowGraphic>(frame, 220, 220).Color = Exhibit.Gold;

    public static void Relief(Node frame)
    {
        var ring = Exhibit.Put<RingGraphic>(frame, 180, 180);
        ring.Color = Exhibit.Green;
        ring.Node.Add<ReliefEffect>();
    }

    sealed class RingGraphic : MeshGraphic
    {
        protected override void Fill(Mesh mesh)
        {
            var (center, radius) = (Box.Rect.Center, Box.Width / 2 - 5);
            mesh.Arc(center, new Vector2(radius), 0, 360, 9, Color);
            mesh.Line(center, center + new Vector2(0, radius * 0.8f), 9, Color);
            mesh.Line(center, center + new Vector2(radius * 0.5f, -radius * 0.3f), 9, Color);
        }
    }

    sealed class CardGraphic : MeshGraphic
    {
        protected override void Fill(Mesh mesh)
        {
            var (low, high) = (Box.Rect.Min, Box.Rect.Max);
            var (top, bottom) = (Color.Hex("#6FA8FF"), Color.Hex("#12365F"));
            mesh.Quad(low, new(high.X, low.Y), high, new(low.X, high.Y), bottom, bottom, top, top);
        }
    }

    sealed class GlowGraphic : MeshGraphic
    {
        protected override void Fill(Mesh mesh) => mesh.Disc(Box.Rect.Center, Box.Size / 2, Color, Color.WithAlpha(0), 64);
    }

    sealed class ReliefEffect : VertexEffect
    {
        protected override void Change(Mesh mesh) => mesh.Copy(vertex => vertex with
        {
            Position = vertex.Position + new Vector2(6, -6),
            Color = Color.Black.WithAlpha(vertex.Color.A * 0.65f),
        });
    }
}
