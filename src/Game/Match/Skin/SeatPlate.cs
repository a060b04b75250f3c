namespace LudoMivel.Game;

/// <summary>The name plate that belongs to a seat.</summary>
public sealed record SeatPlate(GameplaySeatUI Seat, Node Node, Label Owner, HomeReferenceSurface Surface);
