namespace LudoMivel.Operator;

/// <summary>
/// Players waiting for opponents. One search per player; its fee is paid at once and returned when nobody comes.
/// </summary>
public sealed class MatchQueue(Database database, TimeProvider clock, Players players, Wallets wallets, Matches matches,
    House house, Academy academy, QueueRules rules) : IArea
{
    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        desk.Get("game/get-match-templates.php", Templates);
        desk.Post("matchmaking/join-queue.php", Join);
        desk.Get("matchmaking/check-matchmaking-status.php", Status);
        desk.Post("matchmaking/cancel-queue.php", Cancel);
        desk.Post("match/cancel-unsynced-match.php", CancelMatch);
    }

    public IEnumerable<Blocker> Blockers(Player player) => database.One<bool>($"""
        SELECT count(*) FROM entry
        WHERE player_id={player.Id} AND state IN ({EntryState.Waiting}, {EntryState.Matched})
        """) ? [new("MATCH_RUNNING", "A match or a search is still running. Finish it first.")] : [];

    public List<Entry> Waiting() => database.All<Entry>($"SELECT * FROM entry WHERE state='Waiting' ORDER BY id");

    /// <summary>
    /// Releases what nobody asks about and seats house players where a search has waited long enough.
    /// </summary>
    public void Turn()
    {
        foreach (var entry in Waiting())
            // The clock was set back, and the search would last as much longer.
            if (entry.JoinedAt > Now)
                database.Run($"UPDATE entry SET joined_at={Now}, polled_at={Now} WHERE id={entry.Id}");
            else if (Now - entry.PolledAt > rules.Abandoned || Now - entry.JoinedAt > rules.Longest)
                database.Do(() => Refund(entry));
        if (!house.IsOpen || rules.HouseWait is not { } wait) return;
        if (IsFriendAbout) wait = rules.FriendWait;

        foreach (var group in Waiting().GroupBy(e => (e.TemplateId, e.Currency)))
            if (group.Any(e => Now - e.JoinedAt >= wait)) database.Do(() => Seat(group.First(), withHouse: true));
    }

    /// <summary>Who starts by name is there to play with the person beside them.</summary>
    bool IsFriendAbout => database.One<bool>($"""
        SELECT count(*) FROM start_name JOIN presence USING(player_id) WHERE seen_at>{Now - rules.FriendStays}
        """);

    public IEnumerable<Section> Sections() =>
    [
        new("Searching", Section.Table(Waiting(),
            ("Player", entry => players.WithId(entry.PlayerId).Name),
            ("Match", entry => entry.Template.Mode),
            ("Fee", entry => entry.Template.Fee),
            ("Seconds", entry => (int)(Now - entry.JoinedAt).TotalSeconds)))
    ];

    static object Templates(Ask ask) => new
    {
        templates = Template.Offered(ask.Player.Currency).Select(t => new
        {
            id = t.Id,
            entry_fee_id = t.EntryFeeId,
            mode = t.Mode,
            entry_fee = t.Fee,
            prize_pool = t.Pool,
            subtitle = $"{Wallets.Label(t.FirstPrize, t.Currency)} prize",
            platform_fee_percent = Template.PlatformFeePercent,
            max_players = t.Seats,
            match_time_seconds = t.MatchSeconds,
            turn_time_seconds = t.TurnSeconds,
            first_prize_percent = t.FirstPercent,
            second_prize_percent = t.SecondPercent
        }),
        platform_fee_percent = Template.PlatformFeePercent,
        arena_first_percent = 65,
        arena_second_percent = 35,
        wallet = Wallets.Display(ask.Player),
    };

    object Join(Ask ask)
    {
        var template = Template.Chosen(ask)
            ?? throw new Refusal(404, "ENTRY_NOT_FOUND", "This entry is not offered any more.");
        return Join(template, ask);
    }

    /// <summary>
    /// Pays and waits; asked again for the same entry, it only tells how things stand. A match that the player's last
    /// search has found is this one's from now on.
    /// </summary>
    public object Join(Template template, Ask ask)
    {
        var key = ask.Text("search_key");
        if (matches.Unfinished(ask.Player) is { } match)
        {
            if (match.State != MatchState.Preparing || match.TemplateId != template.Id) throw Matches.StillPlaying(match);
            database.Run($"UPDATE entry SET search_key={key} WHERE match_id={match.Id} AND player_id={ask.Player.Id}");
            return matches.Reply(match, ask);
        }

        if (template.IsFree) academy.Admit(ask.Player);
        var waiting = WaitingOf(ask.Player);
        if (waiting?.TemplateId == template.Id && (key == "" || key == waiting.SearchKey)) return Poll(waiting, ask);
        if (waiting != null) Refund(waiting);

        var id = database.Insert($"""
            INSERT INTO entry(player_id, template_id, currency, state, joined_at, polled_at, search_key)
            VALUES({ask.Player.Id}, {template.Id}, {ask.Player.Currency}, {EntryState.Waiting}, {Now}, {Now}, {key})
            """);
        wallets.PayEntry(ask.Player, id, template.Fee);
        Seat(WithId(id), withHouse: false);
        return Reply(WithId(id), ask);
    }

    public object Status(Ask ask)
    {
        if (ask.Int("match_id") > 0) return matches.Reply(matches.WithId(ask.Int("match_id")), ask);
        if (WaitingOf(ask.Player) is { } waiting) return Poll(waiting, ask);

        var mode = ask.Text("mode");
        var last = LastOf(ask.Player);
        return last != null && (mode == "" || last.Template.Queue == mode)
            ? Reply(last, ask)
            : new { success = false, code = "QUEUE_NOT_FOUND", state = "none", message = "You are not in a queue." };
    }

    object Poll(Entry entry, Ask ask)
    {
        database.Run($"UPDATE entry SET polled_at={Now} WHERE id={entry.Id}");
        return Reply(entry, ask);
    }

    /// <summary>
    /// Ends a search. Asked twice or too late it still ends well, unless a match is running by now. One that names its
    /// search never ends the player's next one.
    /// </summary>
    object Cancel(Ask ask)
    {
        if (IsOfAnotherSearch(ask, LastOf(ask.Player))) return Released("No search is running.");
        if (WaitingOf(ask.Player) is { } waiting && IsMeant(waiting.Template, ask))
        {
            Refund(waiting);
            return Released("Your entry fee has been refunded.");
        }
        return matches.Unfinished(ask.Player) is { } match && IsMeant(match.Template, ask)
            ? CancelMatch(match)
            : Released("No search is running.");
    }

    public object CancelMatch(Ask ask)
    {
        if (ask.Int("match_id") == 0) return Cancel(ask);
        var match = matches.WithId(ask.Int("match_id"));
        var entry = WithId(matches.SeatOf(match, ask.Player).EntryId);
        return IsOfAnotherSearch(ask, entry) ? Released("No search is running.") : CancelMatch(match);
    }

    object CancelMatch(Match match)
    {
        if (match.State == MatchState.Preparing) matches.Cancel(match, "A player left before the match started.");
        else if (match.State != MatchState.Cancelled)
            throw new Refusal(409, "MATCH_ALREADY_STARTED", "The match has already started and cannot be cancelled.");
        return Released("Your entry fee has been refunded.");
    }

    static bool IsOfAnotherSearch(Ask ask, Entry? entry) =>
        ask.Text("search_key") is not "" and var key && key != entry?.SearchKey;

    static bool IsMeant(Template template, Ask ask) =>
        (ask.Text("mode") is var mode && (mode == "" || mode == template.Queue))
        && (ask.Int("entry_fee_id") is var fee && (fee == 0 || fee == template.EntryFeeId));

    static object Released(string message) => new { message, cancelled = true, refunded = true, state = "cancelled" };

    /// <summary>Makes a match once enough players wait for the same entry.</summary>
    void Seat(Entry entry, bool withHouse)
    {
        var template = entry.Template;
        var found = database.All<Entry>($"""
            SELECT * FROM entry WHERE state='Waiting' AND template_id={template.Id} AND currency={entry.Currency}
              AND polled_at>={Now - rules.Silent} ORDER BY id LIMIT {template.Seats}
            """);
        if (found.Count == 0 || found.Count < template.Seats && !withHouse) return;

        while (found.Count < template.Seats) found.Add(HouseEntry(found));
        matches.Make(template, found);
    }

    Entry HouseEntry(List<Entry> others)
    {
        var (like, player) = (others[0], players.FreeHousePlayer(others.ConvertAll(other => players.WithId(other.PlayerId))));
        var id = database.Insert($"""
            INSERT INTO entry(player_id, template_id, currency, state, joined_at, polled_at)
            VALUES({player.Id}, {like.TemplateId}, {player.Currency}, {EntryState.Matched}, {Now}, {Now})
            """);
        wallets.PayEntry(player, id, like.Template.Fee);
        return WithId(id);
    }

    void Refund(Entry entry)
    {
        if (database.Run($"UPDATE entry SET state='Refunded' WHERE id={entry.Id} AND state='Waiting'") > 0)
            wallets.RefundEntry(entry.Id);
    }

    Entry? LastOf(Player player) =>
        database.One<Entry>($"SELECT * FROM entry WHERE player_id={player.Id} ORDER BY id DESC LIMIT 1");

    Entry WithId(int id) => database.One<Entry>($"SELECT * FROM entry WHERE id={id}")!;

    public Entry? WaitingOf(Player player) =>
        database.One<Entry>($"SELECT * FROM entry WHERE player_id={player.Id} AND state='Waiting'");

    object Reply(Entry entry, Ask ask)
    {
        if (entry.MatchId is { } id) return matches.Reply(matches.WithId(id), ask);
        if (entry.State != EntryState.Waiting)
            return new
            {
                success = false,
                code = "QUEUE_EXPIRED",
                state = "expired",
                cancelled = true,
                refunded = true,
                seconds_left = 0,
                message = entry.Template.WithRefund("No opponent found.")
            };

        var template = entry.Template;
        var waiting = Waiting().Where(e => e.TemplateId == entry.TemplateId && e.Currency == entry.Currency)
            .Select(e => MatchReply.Person(players.WithId(e.PlayerId), ask.Player)).ToArray();
        var left = Math.Max(0, (int)Math.Ceiling((entry.JoinedAt + rules.Search - Now).TotalSeconds));
        return new
        {
            state = "searching",
            max_players = template.Seats,
            players_waiting = waiting.Length,
            players_needed = template.Seats - waiting.Length,
            players = waiting,
            seconds_left = left,
            queue = new
            {
                status = "waiting",
                created_at = MatchReply.Stamp(entry.JoinedAt),
                expires_at = MatchReply.Stamp(entry.JoinedAt + rules.Search),
                queue_timeout_seconds = (int)rules.Search.TotalSeconds,
                seconds_left = left,
                players_waiting = waiting.Length,
                players_needed = template.Seats - waiting.Length,
                max_players = template.Seats,
                current_players = waiting.Length,
                players = waiting
            }
        };
    }
}
