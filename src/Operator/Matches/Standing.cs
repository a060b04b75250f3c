namespace LudoMivel.Operator;

/// <summary>How one seat stands at the end. Who is out for good cannot win.</summary>
/// <param name="Reached">
/// When it came to its score, which decides a tie: as seen in the room, then by the order of the reported moves.
/// </param>
public sealed record Standing(
    int SeatNo, int Score, bool HasPlayed, bool IsOut, (DateTimeOffset? Seen, int Move) Reached);
