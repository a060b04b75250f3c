using static LudoMivel.Game.ResumeResult;

namespace LudoMivel.Game;

/// <summary>Home's table of session replies. Whatever it does not know is no verdict, and is asked again.</summary>
public static class ResumeVerdict
{
    public static ResumeResult Of(SessionReply reply) => reply switch
    {
        { IsUnauthorized: true } => AuthFailed,
        { IsCancelledUnstarted: true } or { AsksHomeUnstarted: true } => PreStartTerminal,
        { Body: null } or { WasTransferred: false } => TransientError,
        { IsGranted: true, IsLocalRowRemoved: true } => SeatLeft,
        { IsLive: true } => Success,
        { IsGranted: true } => reply.HasStarted ? MatchOver : ResumeResult.PreStart,
        { HasSeatRemovedCode: true } => SeatLeft,
        { HasMatchOverCode: true } => reply.HasStarted ? MatchOver : PreStartTerminal,
        _ => TransientError,
    };
}
