namespace LudoMivel.Game;

/// <summary>One entry of a ticket's conversation.</summary>
public sealed record SupportTicketMessageView(int Id, string SenderType, string Message, string CreatedAt);
