namespace LudoMivel.Game;

/// <summary>What a seat does now; the token counts for a move.</summary>
public readonly record struct SeatAct(SeatActKind Kind, int Token = 0)
{
    /// <summary>Asks the match for it.</summary>
    public void Ask(LudoMatchState match, int seat)
    {
        if (Kind == SeatActKind.Roll) match.RPC_RequestRollForSeat(seat);
        else if (Kind == SeatActKind.Move) match.RPC_RequestMoveToken(seat, Token);
    }
}
