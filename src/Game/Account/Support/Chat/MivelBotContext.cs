namespace LudoMivel.Game;

/// <summary>A message to lay into the chat box, and what it is about; 0 is nothing.</summary>
public sealed record MivelBotContext(string Query, int MatchId = 0, int DepositId = 0, int WithdrawalId = 0);
