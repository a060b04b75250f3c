using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>
/// What a person at this machine sees and does: accounts, money, queues, matches, and what the next reply says.
/// </summary>
public sealed class OperatorPage(Backend backend, MatchQueue queue) : IArea
{
    public const string Hello = "operator/hello";
    public const string Name = "LudoMivel operator";
    const decimal Welcome = 1000;

    public void Map(Desk desk)
    {
        desk.Get(Hello, _ => new { name = Name }, Access.Operator);
        desk.Get("operator/state", _ => State(), Access.Operator);
        desk.Post("operator/sign-in", SignIn, Access.Operator);
        desk.Post("operator/add-money", AddMoney, Access.Operator);
        desk.Post("operator/end-match", EndMatch, Access.Operator);
        desk.Post("operator/next-reply", NextReply, Access.Operator);
        desk.Post("operator/start-run", StartRun, Access.Operator);
    }

    /// <summary>Signs in a named player, made on first use with money to play.</summary>
    object SignIn(Ask ask)
    {
        var name = ask.Text("name");
        if (name is "" or { Length: > 32 }) throw new Refusal(400, "INVALID_NAME", "A name has 1 to 32 characters.");
        var country = ask.Text("country_code").ToUpperInvariant() is { Length: 2 } code ? code : "GM";
        var player = backend.Players.Named(name, country);
        if (player.IsHouse) throw new Refusal(409, "NAME_TAKEN", "A house player has this name.");

        backend.Wallets.Give(new("welcome", $"{player.Id}", "Welcome money"), player, Welcome);
        return new
        {
            auth_token = backend.Get<Sessions>().Begin(player, ask.Text("device_id")),
            user_id = player.Id.ToString(),
            display_name = player.Name,
            country_code = player.Market,
            real_country_code = player.Country
        };
    }

    object AddMoney(Ask ask)
    {
        var player = backend.Players.WithId(ask.Int("player_id"));
        if (ask.Money("amount") <= 0) throw new Refusal(400, "INVALID_AMOUNT", "The amount must be above 0.");
        backend.Wallets.Give(new("deposit", $"{Guid.NewGuid():N}", "Deposit"), player, ask.Money("amount"));
        return new { cash = backend.Wallets.Cash(player) };
    }

    object EndMatch(Ask ask)
    {
        backend.Get<Settlement>().End(backend.Matches.WithId(ask.Int("match_id")));
        return new { state = backend.Matches.WithId(ask.Int("match_id")).State.ToString() };
    }

    object NextReply(Ask ask)
    {
        if (ask.Text("path") == "") throw new Refusal(400, "INVALID_PAYLOAD", "Name the address.");
        backend.Get<Script>().Add(Json.Read<ScriptedReply>(ask.Body));
        return new { waiting = backend.Get<Script>().Waiting.Length };
    }

    object StartRun(Ask ask)
    {
        var contest = ask.Text("contest") == "local_cup" ? "local_cup" : "global_combat";
        var run = backend.Get<SoloRuns>().Start(backend.Players.WithId(ask.Int("player_id")), contest,
            Math.Max(1, ask.Int("event_id")), ask.Int("allowed_moves") is > 0 and var moves ? moves : 30);
        return new
        {
            contest,
            event_id = run.EventId,
            entry_id = run.EntryId,
            run_id = run.Id,
            run_token = run.Token,
            allowed_moves = run.AllowedMoves
        };
    }

    object State() => new
    {
        players = backend.Players.All().Select(p => new
        {
            id = p.Id,
            name = p.Name,
            country = p.Country,
            house = p.IsHouse,
            currency = p.Currency,
            play = Wallets.Exact(backend.Ledger.Balance(Account.Play(p))),
            withdrawable = Wallets.Exact(backend.Ledger.Balance(Account.Withdrawable(p)))
        }),
        waiting = queue.Waiting().Select(e => new
        {
            id = e.Id,
            player = NameOf(e.PlayerId),
            mode = e.Template.Mode,
            fee = e.Template.Fee,
            since = MatchReply.Stamp(e.JoinedAt)
        }),
        matches = backend.Matches.Newest(30).Select(m => new
        {
            id = m.Id,
            mode = m.Template.Mode,
            fee = m.Template.Fee,
            state = m.State.ToString(),
            since = MatchReply.Stamp(m.CreatedAt),
            seats = backend.Matches.Seats(m).Select(s => new
            {
                no = s.No,
                player = NameOf(s.PlayerId),
                ready = s.ReadyAt != null,
                left = s.LeftBy,
                moves = s.Moves,
                score = s.Score,
                rank = s.Rank,
                prize = Wallets.Exact(s.Prize),
                refund = Wallets.Exact(s.Refund)
            })
        }),
        runs = backend.Get<SoloRuns>().All().Select(r => new
        {
            id = r.Id,
            player = NameOf(r.PlayerId),
            contest = r.Contest,
            state = r.State.ToString(),
            score = r.Score,
            allowed_moves = r.AllowedMoves
        }),
        next_replies = backend.Get<Script>().Waiting.Select(r =>
            new { path = r.Path, times = r.Times, status = r.Status, fields = r.Fields?.DeepClone() as JsonObject })
    };

    string NameOf(int playerId) => backend.Players.WithId(playerId).Name;
}
