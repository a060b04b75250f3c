namespace LudoMivel.Operator;

/// <summary>What the operator knows of a match apart from the reports of its end.</summary>
/// <param name="Room">The board as it was seen on the relay; none if it never was.</param>
/// <param name="Moves">The board that the players' own turn events add up to.</param>
/// <param name="LastTurn">When the last of those events came.</param>
/// <param name="UpSince">When the operator started: before that, nobody could give a sign.</param>
public sealed record Evidence(
    RoomBoard? Room, Lazy<Board> Moves, DateTimeOffset? LastTurn, DateTimeOffset UpSince,
    Predicate<Seat> IsInRoom, Predicate<Seat> IsLeftBehind);
