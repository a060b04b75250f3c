namespace LudoMivel.Game;

/// <summary>One ticket in a list.</summary>
public sealed record SupportTicketView(
    int Id, string TicketRef, string Category, string Subject, string Subtitle, string StatusLabel);
