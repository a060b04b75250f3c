using System.Numerics;

namespace LudoMivel.Game;

/// <summary>Puts resting tokens on their cells, and spreads those that share one so that each can be seen and tapped.</summary>
sealed class SharedCells(BoardSettings settings)
{
    // By how many share the cell; more stay at the last.
    static readonly float[] Scales = [1, 0.93f, 0.86f, 0.78f, 0.7f];

    public void Arrange(IReadOnlyList<BoardToken> tokens)
    {
        for (var at = 0; at < tokens.Count; at++)
        {
            var token = tokens[at];
            if (!token.IsResting || token.Place.Path.At(token.Step) is not { } cell) continue;
            int count = 0, rank = 0;
            var isMixed = false;
            for (var other = 0; other < tokens.Count; other++)
            {
                if (!tokens[other].IsResting || tokens[other].Cell != token.Cell) continue;
                count++;
                if (other < at) rank++;
                isMixed |= tokens[other].Seat != token.Seat;
            }
            if (!settings.SpreadSharedCellTokens || settings.SpreadOnlyWhenDifferentSeats && !isMixed) count = 1;
            token.View.SetSharedCellScale(Scales[Math.Min(count, Scales.Length) - 1]);
            token.View.SettleAt(cell, GetTokenStackOffset(rank, count, cell.Box.Width));
        }
    }

    /// <summary>Where the token of a rank stands beside the middle of its cell, upwards on the screen.</summary>
    public Vector2 GetTokenStackOffset(int rank, int count, float cell)
    {
        count = Math.Min(count, Math.Clamp(settings.MaxArrangedTokensPerCell, 4, 12));
        rank = Math.Min(rank, count - 1);
        var size = Math.Max(cell, 40);
        var wide = Math.Clamp(0.22f * size, 10, 14);
        var close = Math.Clamp(0.19f * size, 9, 12);
        return (count, rank) switch
        {
            (1, _) => Vector2.Zero,
            (2, _) => new(rank == 0 ? -wide : wide, 0),
            (3, 0) => new(0, wide),
            (3, _) => new(rank == 1 ? -wide : wide, -close),
            (4, _) => new(rank % 2 == 0 ? -close : close, rank < 2 ? close : -close),
            _ => OnRing(rank, count, Math.Clamp(0.24f * size, 12, 16)),
        };
    }

    static Vector2 OnRing(int rank, int count, float radius)
    {
        var (sin, cos) = MathF.SinCos(rank * MathF.Tau / count + MathF.PI / 2);
        return radius * new Vector2(cos, sin);
    }
}
