using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>The MivelCup's addresses. An entry is sold at the price the player saw, and once for each key.</summary>
public sealed class MivelCupDesk(
    Database database, ContestCalendar calendar, ContestEntries entries, ContestReplies replies, Standings standings,
    Ledger ledger, Limits limits) : IArea
{
    const string Live = "live";

    static readonly Contest Cup = Contest.MivelCup;

    public void Map(Desk desk)
    {
        desk.Get("mivel-cup/get-event.php", Event);
        desk.Post("mivel-cup/join-event.php", Join);
    }

    object Event(Ask ask)
    {
        var player = ask.Player;
        var view = ask.OneOf("view", Live, "upcoming", "results");
        var round = view switch
        {
            Live => calendar.Current(Cup, player),
            "upcoming" => calendar.Upcoming(Cup, player),
            _ => ask.Int("event_id") is > 0 and var id ? calendar.WithId(id) : calendar.Previous(Cup, player),
        };
        if (round?.Terms != Cup) return new { available = false, message = "No tournament has ended yet." };
        if (view == Live && calendar.StageOf(round) == EventStage.Upcoming)
            return new { available = false, message = "The next tournament opens soon." };
        var (attempts, places) = (entries.Of(round, player), standings.Of(round));
        var own = places.Find(place => place.PlayerId == player.Id);
        return new
        {
            available = true,
            can_play = calendar.StageOf(round) == EventStage.Live,
            my_rank = own?.Rank ?? 0,
            best_score = Score(own?.Score),
            event_id = round.Id,
            entry_id = attempts.Held?.Id ?? 0,
            free_remaining = attempts.FreeLeft,
            attempts_used = attempts.Used,
            max_attempts = Cup.MostAttempts,
            allowed_moves = Contest.Moves,
            active_entry_amount = attempts.Held is { } held ? Figure(held.Amount) : "",
            title = round.Title,
            status = calendar.StatusOf(round),
            start_at = ContestReplies.Moment(round.StartsAt) + "Z",
            end_at = ContestReplies.Moment(round.EndsAt) + "Z",
            currency_code = player.Currency,
            currency_symbol = Wallets.Label(0, player.Currency).TrimEnd('0', ' '),
            entry_amount = Figure(Cup.Fee(player)),
            next_amount = Figure(NextFee(attempts, player)),
            play_balance = Wallets.Exact(ledger.Balance(Account.Play(player))),
            withdrawable_balance = Wallets.Exact(ledger.Balance(Account.Withdrawable(player))),
            prize_pool = Figure(Cup.Pool(player)),
            first_prize = Figure(Cup.Prize(1, player)),
            second_prize = Figure(Cup.Prize(2, player)),
            third_prize = Figure(Cup.Prize(3, player)),
            is_news = !limits.IsResting(player.Id),
            leaders = replies.Leaders(places).Select(row => new
            {
                rank = row.Place.Rank,
                name = row.Player.Name,
                score = Score(row.Place.Score),
                country_code = row.Player.Country,
                country_name = LudoMivelRealCountryPrefs.GetEnglishCountryName(row.Player.Country),
                avatar_url = row.Player.Photo == "" ? row.Player.Avatar : ask.AddressOf(row.Player),
                profile_photo_url = ask.AddressOf(row.Player),
                is_me = row.Player.Id == player.Id,
            }),
        };
    }

    object Join(Ask ask)
    {
        var (player, key) = (ask.Player, ask.Needed("request_key"));
        var round = calendar.Named(ask.Int("event_id"), player, Cup);
        var (quote, currency) = (ask.Text("quote_amount"), ask.Text("quote_currency"));
        var entry = database.One<int?>(
            $"SELECT entry_id FROM contest_request WHERE player_id={player.Id} AND key={key}")
            is { } known ? entries.Named(known, player) : null;
        if (entry is null)
        {
            var attempts = entries.Of(round, player);
            var fee = NextFee(attempts, player);
            if (attempts is { Held: null, AreAllBought: false }
                && (!LudoMivelExactMoney.TryParse(quote, out var seen) || seen != fee || currency != player.Currency))
                throw new Refusal(409, "QUOTE_CHANGED", "The entry price has changed. Tap Refresh.");
            entry = entries.Join(round, player);
            database.Run($"INSERT INTO contest_request VALUES({player.Id}, {key}, {entry.Id})");
        }
        return new { entry_id = entry.Id, amount = Figure(entry.Amount) };
    }

    static decimal NextFee(Attempts attempts, Player player) => attempts.FreeLeft > 0 ? 0 : Cup.Fee(player);

    // The app shows amounts and times as they come.
    static string Score(int? score) => FormattableString.Invariant($"{score:N0}");

    static string Figure(decimal amount) => LudoMivelExactMoney.Number(amount);
}
