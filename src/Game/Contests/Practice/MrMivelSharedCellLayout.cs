/*
 * Finds, for each token, how many tokens lie on the same spot and gives it an offset and scale
 * within a small grid. Calculate compares all pairs to get a count and a rank, and Place turns
 * those two numbers into a position. Placements come back in the order of the input, and no state
 * is kept between calls.
 */
namespace LudoMivel.Game;

/// <summary>Spreads the tokens that share a cell, so that each stays visible and can be tapped.</summary>
public static class MrMivelSharedCellLayout
{
    /// <summary>A token's place beside its cell's centre (y up), its sizes, and how many share the cell.</summary>
    public readonly record struct Placement(float X, float Y, float Size, float Scale, int Count);

    /// <summary>
    /// Size stays at this value whatever the cell measures; crowding only lowers Scale.
    /// </summary>
    const float TokenSize = 65;
    /// <summary>
    /// A fraction of the cell: with a cell of 65, tokens must be less than 5.2 apart on both axes
    /// to count as sharing.
    /// </summary>
    const float Together = 0.08f;
    const float Spread = 0.93f;
    static readonly float[] Scales = [1, 0.93f, 0.86f, 0.78f, 0.70f];

    public static Placement[] Calculate(float[] x, float[] y, float cell)
    {
        // Written as !(cell > 0) so that NaN is refused along with zero and negative sizes.
        if (x == null || y == null || x.Length != y.Length || !(cell > 0))
            throw new ArgumentException("Invalid token layout input.");
        var placements = new Placement[x.Length];
        for (var token = 0; token < x.Length; token++)
        {
            int count = 0, rank = 0;
            // The token also meets itself here, so count is at least 1. Rank counts only earlier
            // tokens, which gives tokens on one spot different places.
            for (var other = 0; other < x.Length; other++)
            {
                if (MathF.Abs(x[token] - x[other]) >= Together * cell
                    || MathF.Abs(y[token] - y[other]) >= Together * cell) continue;
                count++;
                if (other < token) rank++;
            }
            placements[token] = Place(rank, count, cell);
        }
        return placements;
    }

    public static void Check()
    {
        for (var count = 1; count <= 8; count++)
        {
            var placements = Calculate(new float[count], new float[count], TokenSize);
            var scale = Scales[Math.Min(count, Scales.Length) - 1];
            if (!placements.All(p => p.Count == count && p.Size == TokenSize && MathF.Abs(p.Scale - scale) < 0.001f))
                throw new InvalidOperationException("Native token size check failed.");
            if (placements.DistinctBy(p => (MathF.Round(p.X, 3), MathF.Round(p.Y, 3))).Count() != count)
                throw new InvalidOperationException("Stack centers coincide.");
        }
        // Tokens 0 and 2 coincide, while 65 and 130 are whole cells away and stay alone.
        if (!Calculate([0, 65, 0, 130], new float[4], 65).Select(p => p.Count).SequenceEqual([2, 1, 2, 1]))
            throw new InvalidOperationException("Physical cell grouping failed.");
    }

    // Rows fill from the top; each is centred.
    static Placement Place(int rank, int count, float cell)
    {
        // With 5 tokens there are 3 columns and 2 rows. Rank 3 falls in row 1, column 0, and that
        // row holds 2, so it sits half a pitch left of and half a pitch below the centre.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(count));
        var rows = (count + columns - 1) / columns;
        var (row, column) = Math.DivRem(rank, columns);
        var inRow = Math.Min(columns, count - row * columns);
        var pitch = Spread * cell / columns;
        // Five or more tokens share the last scale, 0.70.
        return new(
            pitch * (column - (inRow - 1) / 2f), pitch * ((rows - 1) / 2f - row),
            TokenSize, Scales[Math.Min(count, Scales.Length) - 1], count);
    }
}
