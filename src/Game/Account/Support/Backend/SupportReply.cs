namespace LudoMivel.Game;

/// <summary>What any of the support endpoints answers; each fills its own members.</summary>
sealed record SupportReply(
    bool? success, string? message, string? answer, bool suggest_ticket, bool ticket_created,
    SupportReply.Ticket? ticket, SupportReply.Ticket?[]? tickets, SupportReply.Entry?[]? messages)
{
    public static SupportReply? Of(LudoMivelBackendResult result) => Json.Read<SupportReply>(result.Body);

    public SupportTicketView[] List() =>
    [
        .. from row in tickets ?? []
           where row is { id: > 0 }
           let stamp = Words.FirstNonEmpty(row.last_message_at, row.updated_at, row.created_at)
           select new SupportTicketView(row.id, row.ticket_ref ?? "", row.category ?? "",
               row.subject.Or("Support ticket"),
               row.ticket_ref.Or("Ticket") + (stamp == "" ? "" : " · " + TicketWording.Time(stamp)),
               row.status.Or("OPEN").ToUpperInvariant()),
    ];

    public SupportTicketDetailView? Detail()
    {
        if (success != true || ticket is not { } own) return null;
        Entry?[]?[] lists = [messages, own.messages, own.replies, own.conversation, own.updates];
        var conversation =
            from entry in Array.Find(lists, list => list is { Length: > 0 }) ?? []
            where entry is { internal_note: 0 }
            select new SupportTicketMessageView(entry.id,
                Words.FirstNonEmpty(entry.sender_type, entry.sender, entry.role, entry.author_type),
                Words.FirstNonEmpty(entry.message, entry.body, entry.text, entry.content),
                Words.FirstNonEmpty(entry.created_at, entry.created, entry.timestamp));
        return new(own.id, own.ticket_ref ?? "", own.category ?? "", own.subject ?? "Support Ticket",
            own.status ?? "open", Words.FirstNonEmpty(own.message, own.body, own.description, own.initial_message),
            own.last_message_at ?? "", own.created_at ?? "", own.updated_at ?? "",
            [.. conversation.Where(entry => entry.Message != "")]);
    }

    public sealed record Ticket(
        int id, string? ticket_ref, string? category, string? subject, string? status, string? message, string? body,
        string? description, string? initial_message, string? last_message_at, string? created_at, string? updated_at,
        Entry?[]? messages, Entry?[]? replies, Entry?[]? conversation, Entry?[]? updates);

    public sealed record Entry(
        int id, string? sender_type, string? sender, string? role, string? author_type, string? message, string? body,
        string? text, string? content, string? created_at, string? created, string? timestamp, int internal_note);
}
