namespace LudoMivel.Operator;

/// <summary>One player's place in a match: first who and when, in the end how it went.</summary>
/// <param name="Token">Lets this player's program settle the match, also after the session has ended.</param>
/// <param name="LeftBy">Why the player is out for good: "quit", "skips", or empty.</param>
public sealed record Seat(
    int MatchId, int No, int PlayerId, int EntryId, string Token, DateTimeOffset? ReadyAt,
    string LeftBy, int Moves, int Turns, int Skips, int Score, int Rank, bool IsWinner, decimal Prize, decimal Refund)
{
    public const int SkipsAllowed = 2;

    public bool HasLeft => LeftBy != "";
}
