namespace LudoMivel.Operator;

/// <summary>Tickets and their conversations. The team answers and closes them on the operator's page.</summary>
public sealed class Tickets(
    Database database, Players players, Uploads uploads, Notifications notifications, TimeProvider clock) : IArea
{
    const string AnswerPath = "operator/answer-ticket", ClosePath = "operator/close-ticket";
    const int MostOpen = 20;

    public void Map(Desk desk)
    {
        desk.Upload("support/create-ticket.php", "screenshot_jpeg_base64", Create);
        desk.Get("support/my-tickets.php", ask => new
        {
            tickets = database.All<Ticket>($"""
                SELECT * FROM ticket WHERE player_id={ask.Player.Id} ORDER BY updated_at DESC, id DESC
                LIMIT {ask.Int("limit", 1, 100, otherwise: 20)}
                """).ConvertAll(ticket => Wire(ticket, []))
        });
        desk.Get("support/get-ticket.php", ask => Read(Own(ask)));
        desk.Get("support/unread-count.php", ask => new
        {
            unread_tickets = database.One<int>($"""
                SELECT COUNT(DISTINCT ticket.id) FROM ticket JOIN ticket_message ON ticket_id=ticket.id
                WHERE player_id={ask.Player.Id} AND sender<>'player' AND ticket_message.id>read_up_to
                """)
        });
        desk.Post("support/reply-ticket.php", PlayerReplies);
        desk.Post(AnswerPath, ask =>
            Answer(ask.Int("ticket_id"), ask.Needed("message", Bounds.LongText)), Access.Operator);
        desk.Post(ClosePath, ask => Close(ask.Int("ticket_id")), Access.Operator);
    }

    public void Forget(Player player)
    {
        database.Run($"""
            DELETE FROM ticket_message WHERE ticket_id IN (SELECT id FROM ticket WHERE player_id={player.Id})
            """);
        database.Run($"DELETE FROM ticket WHERE player_id={player.Id}");
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Open tickets", Section.Table(
            database.All<Ticket>($"SELECT * FROM ticket WHERE status<>{Ticket.Resolved} ORDER BY updated_at"),
            ("Ticket", ticket => $"{ticket.Reference} {ticket.Category}"),
            ("Player", ticket => players.WithId(ticket.PlayerId).Name), ("Conversation", Conversation),
            ("", ticket => Section.Form("Answer", AnswerPath, Section.Hidden(new { ticket_id = ticket.Id }),
                Section.Input("message", "Answer", 30))),
            ("", ticket => Section.Button("Close", ClosePath, new { ticket_id = ticket.Id }))))
    ];

    /// <summary>The same words again, while the first ticket is open, are that ticket.</summary>
    public Ticket Open(Player player, string category, string subject, string text, int matchId, Photo? picture = null)
    {
        var open = database.All<Ticket>(
            $"SELECT * FROM ticket WHERE player_id={player.Id} AND status<>{Ticket.Resolved}");
        if (open.Find(ticket => ticket.Subject == subject && Messages(ticket)[0].Text == text) is { } same) return same;
        if (open.Count >= MostOpen) throw new Refusal(429, "TOO_MANY_TICKETS", "You have too many open tickets.");

        var ownMatch =
            database.One<int>($"SELECT match_id FROM seat WHERE match_id={matchId} AND player_id={player.Id}");
        var (now, upload) = (clock.GetUtcNow(), picture is null ? "" : uploads.Keep(player, picture));
        var ticket = WithId(database.Insert($"""
            INSERT INTO ticket(player_id, category, subject, status, match_id, picture, created_at, updated_at)
            VALUES({player.Id}, {category}, {subject}, {Ticket.WithTeam}, {ownMatch}, {upload}, {now}, {now})
            """));
        Add(ticket, "player", text, Ticket.WithTeam);
        return ticket;
    }

    public object Answer(int ticketId, string text)
    {
        var ticket = WithId(ticketId);
        Add(ticket, "admin", text, Ticket.WithPlayer);
        var notice = new Notice(Notice.Support, "Support replied",
            $"Ticket {ticket.Reference} has an answer.", "tickets");
        notifications.Tell(players.WithId(ticket.PlayerId), notice.With("ticket_id", ticket.Id).With("order_ref", ticket.Reference));
        return new { message = "Answered." };
    }

    public object Close(int ticketId)
    {
        Add(WithId(ticketId), "system", "This ticket has been resolved by support.", Ticket.Resolved);
        return new { message = "Closed." };
    }

    public Ticket WithId(int id) =>
        database.One<Ticket>($"SELECT * FROM ticket WHERE id={id}") ?? throw Refusal.Unknown("ticket");

    static string Stamp(DateTimeOffset at) => FormattableString.Invariant($"{at.UtcDateTime:yyyy-MM-dd HH:mm}");

    static object Wire(Ticket ticket, List<Message> messages) => new
    {
        id = ticket.Id,
        ticket_ref = ticket.Reference,
        category = ticket.Category,
        subject = ticket.Subject,
        status = ticket.Status,
        created_at = Stamp(ticket.CreatedAt),
        updated_at = Stamp(ticket.UpdatedAt),
        last_message_at = Stamp(ticket.UpdatedAt),
        messages = messages.ConvertAll(entry =>
            new { id = entry.Id, sender_type = entry.Sender, message = entry.Text, created_at = Stamp(entry.At) })
    };

    object Create(Ask ask) => new
    {
        ticket_ref = Open(ask.Player, ask.OneOf("category", "general", "payment", "game", "reward", "account"),
            ask.Needed("subject"), ask.Needed("message", Bounds.LongText), ask.Int("related_match_id"), ask.Photo).Reference,
        message = "Ticket submitted."
    };

    object Read(Ticket ticket)
    {
        var messages = Messages(ticket);
        database.Run($"UPDATE ticket SET read_up_to={messages[^1].Id} WHERE id={ticket.Id}");
        return new { ticket = Wire(ticket, messages) };
    }

    object PlayerReplies(Ask ask)
    {
        var (ticket, text) = (Own(ask), ask.Needed("message", Bounds.LongText));
        if (Messages(ticket)[^1] is not { Sender: "player" } last || last.Text != text)
            Add(ticket, "player", text, Ticket.WithTeam);
        return new { message = "Reply sent." };
    }

    Ticket Own(Ask ask) =>
        WithId(ask.Int("ticket_id")) is var ticket && ticket.PlayerId == ask.Player.Id
            ? ticket : throw Refusal.Unknown("ticket");

    void Add(Ticket ticket, string sender, string text, string status)
    {
        if (ticket.Status == Ticket.Resolved)
            throw new Refusal(409, "TICKET_CLOSED", "This ticket has been resolved by support.");
        var now = clock.GetUtcNow();
        database.Run(
            $"INSERT INTO ticket_message(ticket_id, sender, text, at) VALUES({ticket.Id}, {sender}, {text}, {now})");
        database.Run($"UPDATE ticket SET status={status}, updated_at={now} WHERE id={ticket.Id}");
    }

    List<Message> Messages(Ticket ticket) =>
        database.All<Message>($"SELECT * FROM ticket_message WHERE ticket_id={ticket.Id} ORDER BY id");

    object Conversation(Ticket ticket)
    {
        Html all = $"""
            <b>{ticket.Subject}</b>{Html.When(ticket.MatchId > 0, $" (match {ticket.MatchId})")}
            {Html.Each(Messages(ticket), entry => $"<br>{entry.Sender}: {entry.Text}")}
            {Html.When(ticket.Picture != "", $"""<br><a href="/{Uploads.PathOf(ticket.Picture)}">Screenshot</a>""")}
            """;
        return all;
    }

    sealed record Message(int Id, string Sender, string Text, DateTimeOffset At);
}
