namespace LudoMivel.Game;

/// <summary>
/// One of the four places around the board: the panel there, and what belongs to the yard that the board has there.
/// </summary>
public sealed record BoardPlace(
    string Name, GameplaySeatUI? Panel, GameplayTokenUI[] Tokens, SeatPath Path, Node? HomeAnchor = null);
