namespace LudoMivel.Game;

/// <summary>One ticket with its conversation.</summary>
public sealed record SupportTicketDetailView(
    int Id, string TicketRef, string Category, string Subject, string Status, string InitialMessage,
    string LastMessageAt, string CreatedAt, string UpdatedAt, SupportTicketMessageView[] Messages);
