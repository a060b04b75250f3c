namespace LudoMivel.Game;

/// <summary>The seat rows of a sheet and the three containers around them, as far as it has them.</summary>
sealed class SeatSection(Node panel)
{
    public Node? Summary { get; } = panel.MaybeBelow("MatchFlowSeatSummary");
    public Node? Card { get; } = panel.MaybeBelow("MatchFlowSeatCard");
    public Node? List { get; } = panel.MaybeBelow("MatchFlowSeatList");
    public Node?[] Rows { get; } = [.. Enumerable.Range(0, SheetSeat.Most).Select(i => SheetSeat.At(panel, i)?.Row)];

    public bool IsWhole =>
        Summary != null && Card != null && List != null && Array.TrueForAll(Rows, row => row != null);
}
