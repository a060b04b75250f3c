/*
 * Shows three ways for layout groups to size their children: by weighted shares, by their own
 * text, and as a fixed grid beside a flexible column. Fill asks Row for each band and gets back
 * the node that carries the new RowGroup, so it can fetch that group again and change it. Block
 * and Chip then add the dark and the golden pieces.
 */
namespace LudoMivel.Gallery;

/// <summary>The sampler's layouts.</summary>
static class LayoutSamples
{
    public static void Fill(Node inside)
    {
        var shares = Row(inside, "Shares", 1);
        // The weights 1, 2 and 3 add up to the 6 in the labels, so changing one weight means
        // changing that text too.
        foreach (var share in (ReadOnlySpan<float>)[1, 2, 3]) Block(shares, $"{share} of 6").Share(width: share);
        var chips = Row(inside, "Chips", 1);
        chips.Get<RowGroup>()!.ExpandWidth = false;
        chips.Get<RowGroup>()!.ChildAlignment = Alignment.Center;
        foreach (var text in (string[])["As wide", "as its text", "and all in the middle"]) Chip(chips, text);

        var halves = Row(inside, "Halves", 2.4f);
        halves.Get<RowGroup>()!.ExpandWidth = false;
        // With a share of 0 against the column's 1, the grid leaves the spare width to the column.
        // Its own width follows from its cells: 5 × 82 + 4 × 10 = 450.
        var grid = halves.Item("Grid").Share(width: 0).Add<GridGroup>();
        (grid.Limit, grid.Count, grid.CellSize, grid.Spacing) =
            (GridLimit.Columns, 5, new Vector2(82, 56), new Vector2(10));
        grid.ChildAlignment = Alignment.Left;
        for (var i = 1; i <= 10; i++) Block(grid.Node, $"{i}");
        var column = halves.Item("Column").Share(width: 1).Add<ColumnGroup>();
        column.Spacing = 10;
        foreach (var text in (string[])["A column", "beside", "the grid"]) Block(column.Node, text).Share(height: 1);
    }

    static Node Row(Node inside, string name, float share)
    {
        var row = inside.Item(name).Share(height: share).Add<RowGroup>();
        row.Spacing = 16;
        return row.Node;
    }

    static Node Block(Node parent, string text)
    {
        var block = parent.Item(text);
        block.Surface(Sample.Dark with { Depth = 0, Radius = 14 });
        block.Filled("Text").Write(text, 24, Font.Medium, AppVisualPalette.Text);
        return block;
    }

    static void Chip(Node row, string text)
    {
        var chip = row.Item(text);
        chip.Surface(Sample.Flat);
        // The chip has its own RowGroup, so its width can follow the text plus 28 on either side.
        var around = chip.Add<RowGroup>();
        (around.Padding, around.ExpandWidth) = (new Padding(28, 28, 0, 0), false);
        chip.Item("Text").Write(text, 24, Font.SemiBold, AppVisualPalette.Ink);
    }
}
