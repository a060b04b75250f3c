namespace LudoMivel.Game;

/// <summary>The board of 1000 units, the cells of both ways over it, and the tokens.</summary>
sealed record PracticeBoard(Node Scaler, Node[] HumanPath, Node[] BotPath, GameplayTokenUI[] HumanTokens,
    GameplayTokenUI[] BotTokens)
{
    const float Units = 1000;
    const float Cell = Units / BoardPath.Cells;

    public static PracticeBoard Build(Node slot)
    {
        var scaler = slot.Hung("BoardScaler", Anchor.Middle, Vector2.Zero, new(Units));
        scaler.Filled("Board").Show("Board/board");
        return new(
            scaler,
            Way(scaler.Filled("HumanPath"), quarterTurns: 0), Way(scaler.Filled("BotPath"), quarterTurns: 2),
            Tokens(scaler, "Human", MrMivelDecisionEngineV3.HumanSeat),
                Tokens(scaler, "Bot", MrMivelDecisionEngineV3.BotSeat));
    }

    static Node[] Way(Node parent, int quarterTurns) => [.. Enumerable.Range(1, BoardPath.Steps).Select(step =>
    {
        var (column, row) = BoardPath.Cell(step, quarterTurns);
        return parent.Hung($"Step{step}", Anchor.TopLeft, new Vector2(column, -row) * Cell, new(Cell));
    })];

    static GameplayTokenUI[] Tokens(Node parent, string side, int seat) =>
        [.. Enumerable.Range(0, 4).Select(index => TokenPiece.Build(parent, $"{side}Token{index + 1}", seat, index))];
}
