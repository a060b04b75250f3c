/*
 * Lays a table out as rows of labels on a card, then gives the cells of each column equal widths.
 * Set collects the labels by column while it writes the rows, because Align can measure a column
 * only when all its cells exist.
 */
using static LudoMivel.Game.PageBlock;
using static LudoMivel.Game.PageLook;

namespace LudoMivel.Game;

/// <summary>Sets a table as a card. Narrow columns keep their width, and wide ones share the rest and wrap.</summary>
static class PageTables
{
    const float Room = 720, Spacing = 36, PictureSize = 84;

    public static void Set(Node node, Table table, PageSetter setter)
    {
        node.Column().Padded(12).Surface(Card);
        var columns = new List<List<Label>>();
        // One picture anywhere makes every row reserve the space, which keeps the cells aligned.
        var hasPictures = table.Rows.Any(row => row.Picture is not null);
        TableRow? before = null;
        foreach (var row in table.Rows)
        {
            // A line goes only between two ordinary rows, since the player's own row stands out by
            // its surface.
            if (before is { IsOwn: false } && !row.IsOwn) node.Hairline();
            before = row;
            var line = node.Item("Row").Row(Spacing, Alignment.Left).Padded(Gap, 26, Gap, 26);
            if (row.IsOwn) line.Surface(Chosen);
            if (hasPictures) setter.SetThumbnail(line, row.Picture, PictureSize);
            foreach (var (at, cell) in row.Cells.Index())
            {
                // Rows may differ in length; a column is added when the first cell reaches it, so
                // none is ever empty.
                if (at == columns.Count) columns.Add([]);
                columns[at].Add(Write(line.Item("Cell"), cell, row, setter));
            }
        }
        // With pictures, 720 - 84 - 36 = 600 is left for the cells.
        Align(columns, hasPictures ? Room - PictureSize - Spacing : Room);
    }

    static Label Write(Node node, TableCell cell, TableRow row, PageSetter setter) => setter.Write(node, cell.Text,
        row.IsHead ? Small - 2 : Body - 2,
        row.IsHead || row.IsOwn || cell.IsNumber ? Font.SemiBold : Font.Regular,
        row.IsHead ? Faint : row.IsOwn ? AppVisualPalette.GoldRim : AppVisualPalette.Text,
        cell.IsNumber ? TextAlign.Right : TextAlign.Left);

    /// <summary>Every cell of a column asks for the same room, so the rows come out alike.</summary>
    static void Align(List<List<Label>> columns, float room)
    {
        foreach (var column in columns)
        {
            // With a room of 600 and three columns, a width of 82 is kept as the least, while 402
            // may shrink to 200. Spare room is weighted by the square of the width, so wide
            // columns get most of it.
            var width = MathF.Ceiling(column.Max(cell => cell.PreferredWidth)) + 2;
            foreach (var cell in column)
                cell.Node.Wide(width, least: Math.Min(width, room / columns.Count), flexible: width * width);
        }
    }
}
