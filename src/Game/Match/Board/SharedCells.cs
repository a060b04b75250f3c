namespace LudoMivel.Game;

/// <summary>
/// Puts resting tokens on their cells. Those that share one stand close together inside it, and step apart and grow
/// while one of them waits to be chosen.
/// </summary>
sealed class SharedCells(BoardSettings settings, BoardToken[] tokens)
{
    const float ChoiceScale = 1.22f, ChoiceSpread = 1.4f;
    const float CrowdScale = 0.7f, CrowdRadius = 0.24f;

    // By how many share the cell: their size, and their places in cells beside its middle, from the back to the front.
    static readonly (float Scale, Vector2[] Places)[] Groups =
    [
        (1, [new(0, 0)]),
        (0.93f, [new(-0.22f, 0), new(0.22f, 0)]),
        (0.86f, [new(0, 0.22f), new(-0.22f, -0.19f), new(0.22f, -0.19f)]),
        (0.78f, [new(-0.19f, 0.19f), new(0.19f, 0.19f), new(-0.19f, -0.19f), new(0.19f, -0.19f)]),
    ];

    readonly BoardToken[] backToFront = [.. tokens];

    public void Arrange()
    {
        for (var at = 0; at < tokens.Length; at++)
            if (tokens[at].IsResting) Settle(at);
        OrderByDepth();
    }

    void Settle(int at)
    {
        var token = tokens[at];
        if (token.Place.Path.At(token.Step) is not { } cell) return;
        int count = 0, rank = 0;
        bool isMixed = false, isChoice = false;
        for (var other = 0; other < tokens.Length; other++)
        {
            if (!tokens[other].IsResting || tokens[other].Cell != token.Cell) continue;
            count++;
            if (other < at) rank++;
            isMixed |= tokens[other].Seat != token.Seat;
            isChoice |= tokens[other].View.IsActiveToken;
        }
        if (!settings.SpreadSharedCellTokens || settings.SpreadOnlyWhenDifferentSeats && !isMixed) count = 1;
        var scale = count <= Groups.Length ? Groups[count - 1].Scale : CrowdScale;
        token.View.SetSharedCellScale(token.View.IsActiveToken ? Math.Min(1, scale * ChoiceScale) : scale);
        token.View.SettleAt(cell, GetTokenStackOffset(rank, count) * cell.Box.Width * (isChoice ? ChoiceSpread : 1));
    }

    /// <summary>In cells, upwards on the screen. A crowd stands in a ring that begins at the top.</summary>
    Vector2 GetTokenStackOffset(int rank, int count)
    {
        count = Math.Min(count, Math.Clamp(settings.MaxArrangedTokensPerCell, 4, 12));
        rank = Math.Min(rank, count - 1);
        if (count <= Groups.Length) return Groups[count - 1].Places[rank];
        var (sin, cos) = MathF.SinCos(rank * MathF.Tau / count + MathF.PI / 2);
        return CrowdRadius * new Vector2(cos, sin);
    }

    /// <summary>Within each layer a token covers those behind it, however the board is turned.</summary>
    void OrderByDepth()
    {
        backToFront.AsSpan().Sort(static (one, other) => Depth(one).CompareTo(Depth(other)));
        for (var at = 0; at < backToFront.Length; at++)
        {
            var view = backToFront[at].View;
            var behind = 0;
            for (var other = 0; other < at; other++)
                if (backToFront[other].View.Node.Parent == view.Node.Parent) behind++;
            view.SetSharedCellDrawOrder(behind);
        }
    }

    static (bool, float, int, int) Depth(BoardToken token) =>
        (token.IsWalking, -MathF.Round(token.View.Box.ScreenPosition.Y), token.Seat, token.View.TokenIndex);
}
