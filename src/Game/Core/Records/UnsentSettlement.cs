namespace LudoMivel.Game;

/// <summary>A settlement that made room for a newer one, or for another player, before the backend had it.</summary>
public sealed record UnsentSettlement(string MatchId, string UserId, string PayloadJson, string Url, string Token);
