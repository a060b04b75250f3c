/*
 * Checks graphics made of vertices: smooth rims, colours blended between corners, effects that
 * rewrite a mesh, and when a mesh is filled anew. The private graphics and the effect at the end
 * supply the shapes; the renderer calls their Fill and Change while the board draws, and Disc
 * counts its fills. The expected colours follow from geometry, with a pixel's centre half a unit
 * past its index.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

public sealed class MeshTests : IDisposable
{
    readonly Board board = new();

    [Fact]
    public void Edges_are_smooth_and_joints_leave_no_seam()
    {
        var disc = Board.At(board.Root, 10, 10, 80, 80).Add<Disc>();
        // Half transparency shows up faults at the joints: triangles that overlapped would blend
        // twice and come out brighter than 80, and a gap would come out darker.
        disc.Color = Board.Red.WithAlpha(0.5f);
        var pixel = board.Draw();
        var seen = new HashSet<string>();
        for (var y = 0; y < 100; y++)
            for (var x = 0; x < 100; x++)
            {
                // The disc's centre is (50, 50) and its radius 40. Pixels from 38 to 41 away
                // belong to the rim, where many different shades prove that the edge is smoothed.
                var off = new Vector2(x - 49.5f, y - 49.5f).Length();
                if (off < 38) Assert.Equal("800000", pixel(x, y));
                else if (off > 41) Assert.Equal("000000", pixel(x, y));
                else seen.Add(pixel(x, y));
            }
        Assert.True(seen.Count > 8, $"{seen.Count} steps at the rim");
    }

    [Fact]
    public void A_mesh_is_filled_again_only_when_marked_recoloured_or_resized()
    {
        var disc = Board.At(board.Root, 10, 10, 80, 80).Add<Disc>();
        board.Draw();
        disc.Box.Position += new Vector2(3, 0);
        disc.Tint = new Color(1, 1, 1, 0.5f);
        disc.Tint = Color.White;
        board.Draw();
        // The count is read after one move and a tint set and put back, so fills up to here do not
        // matter. A further move must add none; Redraw and the new size must add one each.
        var before = disc.Fills;
        board.Draw();
        disc.Box.Position += new Vector2(3, 0);
        board.Draw();
        Assert.Equal(before, disc.Fills);
        disc.Redraw();
        board.Draw();
        disc.Box.SizeDelta = new Vector2(50);
        board.Draw();
        Assert.Equal(before + 2, disc.Fills);
    }

    [Fact]
    public void Colours_run_between_the_vertices()
    {
        Board.At(board.Root, 0, 0, 100, 100).Add<Slope>();
        var pixel = board.Draw();
        // The red grows with height: the centre of row 50 is at 50.5 of 100, and 0.505 * 255 is
        // about 129, hex 81. Row 0 gives 1 and row 99 gives 254.
        Assert.Equal(("010000", "810000", "FE0000"), (pixel(50, 0), pixel(3, 50), pixel(99, 99)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Effects_rewrite_the_vertices_of_any_graphic(bool isMesh)
    {
        var node = Board.At(board.Root, 20, 20, 40, 40);
        Graphic graphic = isMesh ? node.Add<Disc>() : node.Add<Picture>();
        var effect = node.Add<RedShade>();
        var pixel = board.Draw();
        // The graphic spans 20 to 60 and its red copy 40 to 80. Both cover (40, 40), where white
        // shows that the copy lies behind; (70, 40) is covered by the copy alone.
        Assert.Equal(("FFFFFF", "FF0000", "000000"), (pixel(40, 40), pixel(70, 40), pixel(85, 40)));
        graphic.Color = Board.Blue;
        Assert.Equal("0000FF", board.Draw()(40, 40));
        effect.Enabled = false;
        Assert.Equal("000000", board.Draw()(70, 40));
    }

    public void Dispose() => board.Dispose();

    sealed class RedShade : VertexEffect
    {
        protected override void Change(Mesh mesh) =>
            mesh.Copy(vertex => vertex with { Position = vertex.Position + new Vector2(20, 0), Color = Board.Red });
    }

    sealed class Disc : MeshGraphic
    {
        public int Fills { get; private set; }

        protected override void Fill(Mesh mesh)
        {
            Fills++;
            mesh.Disc(Box.Rect.Center, Box.Size / 2, Color, 64);
        }
    }

    sealed class Slope : MeshGraphic
    {
        protected override void Fill(Mesh mesh)
        {
            var (low, high) = (Box.Rect.Min, Box.Rect.Max);
            var (black, red) = (Color.Black, Board.Red);
            // The corners go round the box from the lower left, and the colours follow the same
            // order: black for the two lower ones, red for the two upper.
            mesh.Quad(low, new(high.X, low.Y), high, new(low.X, high.Y), black, black, red, red);
        }
    }
}
