/*
 * Checks where GridGroup puts its cells and what size it asks for. Each test puts the group on a
 * box, adds children of one by one, steps the app so that the layout runs, and compares the result
 * with numbers worked out by hand. The children's own size has to give way to CellSize.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests;

public sealed class GridGroupTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>Five cells of 30 by 20, gaps of 10 and 5, in 150 by 100 with a padding of 10.</summary>
    [Theory]
    [InlineData(GridLimit.Columns, 2, Corner.TopLeft, Axis.Horizontal, Alignment.TopLeft,
        "10 10 | 50 10 | 10 35 | 50 35 | 10 60")]
    [InlineData(GridLimit.Columns, 2, Corner.BottomRight, Axis.Horizontal, Alignment.TopLeft,
        "50 60 | 10 60 | 50 35 | 10 35 | 50 10")]
    [InlineData(GridLimit.Columns, 2, Corner.TopLeft, Axis.Vertical, Alignment.TopLeft,
        "10 10 | 10 35 | 10 60 | 50 10 | 50 35")]
    [InlineData(GridLimit.Rows, 2, Corner.TopRight, Axis.Vertical, Alignment.TopLeft,
        "90 10 | 90 35 | 50 10 | 50 35 | 10 10")]
    // Three fit side by side; 20 units are left beside them and 35 below.
    [InlineData(GridLimit.None, 9, Corner.TopLeft, Axis.Horizontal, Alignment.BottomRight,
        "30 45 | 70 45 | 110 45 | 30 70 | 70 70")]
    [InlineData(GridLimit.Columns, 8, Corner.TopLeft, Axis.Horizontal, Alignment.Center,
        "-20 40 | 20 40 | 60 40 | 100 40 | 140 40")]
    public void Fills_cells(GridLimit limit, int count, Corner corner, Axis axis, Alignment alignment, string corners)
    {
        var grid = Bench.Box(150, 100);
        // StartCorner turns the filling order round within the block of used cells, while
        // ChildAlignment moves that block as a whole. Eight columns for five children make a block
        // of only five, 5 * 30 + 4 * 10 = 190 wide; in the 130 inside the padding it starts at 10
        // + (130 - 190) / 2 = -20.
        grid.Add<GridGroup>(g =>
        {
            (g.CellSize, g.Spacing, g.Padding) = (new Vector2(30, 20), new Vector2(10, 5), new Padding(10));
            (g.Limit, g.Count, g.StartCorner, g.StartAxis, g.ChildAlignment) = (limit, count, corner, axis, alignment);
        });
        for (var i = 0; i < 5; i++) Bench.Box(1, 1, grid);
        app.Step();
        // The cases list corners only, so the cell size is put after each: "10 10 |" becomes "10
        // 10 30 20 |".
        Assert.Equal(corners.Replace(" |", " 30 20 |") + " 30 20", grid.Places());
    }

    [Fact]
    public void Grows_with_its_children()
    {
        var grid = Bench.Box(200, 0);
        grid.Add<GridGroup>(g =>
            (g.CellSize, g.Spacing, g.Limit, g.Count) = (new(60, 40), new(10), GridLimit.Columns, 3));
        grid.Add<FitContent>(f => (f.Width, f.Height) = (Fit.Preferred, Fit.Preferred));
        for (var i = 0; i < 7; i++) Bench.Box(1, 1, grid);
        app.Step();
        // Seven children in three columns take three rows, 3 * 40 + 2 * 10 = 140. Without the
        // seventh, two rows are left, 2 * 40 + 10 = 90.
        Assert.Equal(new Vector2(200, 140), grid.Box.Size);
        grid.Children[6].Destroy();
        app.Step(2);
        Assert.Equal(new Vector2(200, 90), grid.Box.Size);
    }
}
