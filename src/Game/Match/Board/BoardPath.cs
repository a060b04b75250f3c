namespace LudoMivel.Game;

/// <summary>The way of a seat's tokens over the board's 15 by 15 cells, from its start to its finish.</summary>
public static class BoardPath
{
    public const int Cells = 15;
    public const int Steps = 57;

    // The corners of the way that begins in the lower left, by column and row from the top left.
    static readonly (int Column, int Row)[] Corners =
    [
        (6, 13), (6, 9), (5, 8), (0, 8), (0, 6), (5, 6), (6, 5), (6, 0), (8, 0), (8, 5),
        (9, 6), (14, 6), (14, 8), (9, 8), (8, 9), (8, 14), (7, 14), (7, 8),
    ];

    static readonly (int Column, int Row)[] Way = Walk();

    /// <summary>The cell of a step, 1 to 57, on the way turned clockwise by quarters.</summary>
    public static (int Column, int Row) Cell(int step, int quarterTurns)
    {
        var (column, row) = Way[step - 1];
        for (var turn = 0; turn < quarterTurns; turn++) (column, row) = (Cells - 1 - row, column);
        return (column, row);
    }

    static (int, int)[] Walk()
    {
        var way = new List<(int, int)> { Corners[0] };
        var (column, row) = Corners[0];
        foreach (var corner in Corners)
            while ((column, row) != corner)
            {
                column += Math.Sign(corner.Column - column);
                row += Math.Sign(corner.Row - row);
                way.Add((column, row));
            }
        return [.. way];
    }
}
