using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>A match's board as its players saw it last.</summary>
/// <param name="Saved">All of it, for going on after a restart.</param>
/// <param name="Shown">What a settlement goes by.</param>
public sealed record KeptBoard(int MatchId, ClassicEliteReconnectSnapshot Saved, RoomBoard Shown);
