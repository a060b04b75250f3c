namespace LudoMivel.Operator;

/// <summary>The way into an Elite match: a quote buys one place in the queue of its tier.</summary>
public sealed class EliteQueue(Database database, TimeProvider clock, Wallets wallets, MatchQueue queue) : IArea
{
    const string InAnotherQueue = "ACTIVE_NORMAL_QUEUE_EXISTS";

    public static readonly TimeSpan QuoteLife = TimeSpan.FromSeconds(60);

    DateTimeOffset Now => clock.GetUtcNow();

    public void Map(Desk desk)
    {
        desk.Get("game/get-elite-match-templates.php", ask => new
        {
            local_currency_code = ask.Player.Currency,
            tiers = EliteTiers.In(ask.Player.Currency).Select(EliteTiers.Describe),
            wallet = Wallets.Display(ask.Player),
        });
        desk.Post("game/get-elite-entry-quote.php", ask => Worded(Quote, ask));
        desk.Post("matchmaking/join-elite-queue.php", ask => Worded(Join, ask));
        desk.Get("matchmaking/check-elite-matchmaking-status.php", queue.Status);
        desk.Post("matchmaking/cancel-elite-queue.php", Cancel);
    }

    public void Tidy() => database.Run($"DELETE FROM elite_quote WHERE expires_at<{Now - QuoteLife}");

    object Quote(Ask ask)
    {
        var tier = EliteTiers.In(ask.Player.Currency).FirstOrDefault(tier => tier.EntryFeeId == ask.Int("entry_fee_id"))
            ?? throw new Refusal(404, "ENTRY_NOT_FOUND", "This entry is not offered any more.");
        if (wallets.Cash(ask.Player) < tier.Fee)
            throw new Refusal(402, "INSUFFICIENT_BALANCE", "Your balance is too low for this entry.");

        Withdraw(ask.Player);
        var (token, expiry) = (Players.NewToken(), Now + QuoteLife);
        database.Run($"""
            INSERT INTO elite_quote(token, player_id, template_id, expires_at, search_key)
            VALUES({token}, {ask.Player.Id}, {tier.Id}, {expiry}, {ask.Text("search_key")})
            """);
        return new
        {
            quote_token = token,
            quote = new
            {
                quote_token = token,
                local_entry_amount = Wallets.Exact(tier.Fee),
                local_currency_code = ask.Player.Currency,
                expires_at = MatchReply.Stamp(expiry),
            },
        };
    }

    object Join(Ask ask)
    {
        var quote = database.One<EliteQuote>(
            $"SELECT * FROM elite_quote WHERE token={ask.Needed("quote_token")} AND player_id={ask.Player.Id}");

        // A repeated join pays nothing: it hears what has become of the first.
        if (quote is { IsSpent: true }) return queue.Status(ask);
        if (quote is null || quote.ExpiresAt <= Now)
            throw new Refusal(410, "QUOTE_EXPIRED", "This price has expired. Please try again.");
        if (queue.WaitingOf(ask.Player) is { Template.IsElite: false })
            throw new Refusal(409, InAnotherQueue, "You are still in another queue.");

        database.Run($"UPDATE elite_quote SET is_spent=1 WHERE token={quote.Token}");
        return queue.Join(Template.WithId(quote.TemplateId), ask);
    }

    /// <summary>Takes the quote too, so that a join which this has overtaken pays nothing.</summary>
    object Cancel(Ask ask)
    {
        Withdraw(ask.Player, ask.Text("search_key"));
        return queue.CancelMatch(ask);
    }

    /// <summary>
    /// The app puts "Elite queue failed." before whatever comes with an error status, so a reason that speaks for itself
    /// comes without one.
    /// </summary>
    static object Worded(Func<Ask, object> answer, Ask ask)
    {
        try
        {
            return answer(ask);
        }
        catch (Refusal refusal) when (refusal.Code != InAnotherQueue)
        {
            throw new Refusal(200, refusal.Code, refusal.Message) { More = refusal.More };
        }
    }

    /// <param name="search">Only the quote of this search; blank for all.</param>
    void Withdraw(Player player, string search = "") => database.Run(
        $"DELETE FROM elite_quote WHERE player_id={player.Id} AND ({search}='' OR search_key={search})");
}
