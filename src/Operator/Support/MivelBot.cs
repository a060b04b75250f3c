using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// Answers by rule, from the asking player's own bookings. The app translates each line, and writes a moment in it as
/// the player's own day.
/// </summary>
public sealed class MivelBot(
    Database database, Ledger ledger, Deposits deposits, Orders orders, Tickets tickets) : IArea
{
    const int Remembered = 200, ShortestReference = 6;
    const string PlayLess = "You can set limits or take a break under Responsible Play.";

    // The first rule with a word of the question answers, unless it names a record: then that record's own rule does.
    static readonly Rule[] Rules =
    [
        new("account",
            [
                "play too much", "playing too much", "play too many", "spending too much", "lost too much",
                "stop playing", "gambling", "addict", "joue trop", "jouer trop", "trop joué", "perdu trop",
                "arrêter de jouer", "m'arrêter", "suis accro", "accro au",
            ],
            [], "", PlayLess),
        new("payment", ["withdraw", "payout", "retrait", "retirer"], [Withdrawals.Kind], "withdrawal",
            "Only prizes can be withdrawn. A withdrawal that cannot be paid returns to your wallet.")
        { Others = [Withdrawals.ReturnKind] },
        new("payment", ["deposit", "dépôt", "depot", "déposer"], [Deposits.Kind], "deposit",
            "A deposit is added once its payment page confirms it. If money left your account, send us the reference."),
        new("payment", ["airtime", "data bundle", "gift card", "mivelpay", "forfait", "carte cadeau"],
            ["top-up", "gift-card"], "MivelPay order",
            "An order that cannot be delivered is paid back the way you paid it.")
        { Others = [Orders.RefundKind] },
        new("game", ["prize", "winnings", "gagné"], ["match", Contests.PrizeKind], "prize",
            "Prizes are added to your wallet as soon as the result is final. You can withdraw them or play with them."),
        new("reward", ["reward", "bonus", "referr", "récompense", "parrain"],
            [
                "daily_bonus", Referrals.Kind, Contests.PrizeKind, Academy.RewardKind, Academy.BonusKind,
                DepositOffers.Kind,
            ],
            "reward",
            "The daily reward can be claimed once a day. "
            + "Referral coins come when your friend has finished a paid match."),
        new("game", ["00:00", " clock", "time ran out", "chrono"], [], "", MatchRuleTexts.LastRound),
        new("game", ["robot", "a bot", "un bot", "real player", "real people", "vrai joueur", "vrais joueurs"], [], "",
            MatchRuleTexts.House),
        new("game", ["match", "game", "duel", "arena", "partie", "refund", "rembours"], ["entry"], "match entry",
            "An entry is returned when no match is found. For a disputed result, send us the match number.")
        { Others = ["refund"] },
        new("game", [" cup", "coupe", "combat", "tournament", "tournoi"], [ContestEntries.Kind], "event entry",
            "An entry that was never played comes back when its event is over.")
        { Others = [ContestEntries.RefundKind] },
        new("account", ["limit", "break", "exclu", "pause"], [], "", PlayLess),
        new("account", ["delete", "device", "account", "supprim", "appareil", "compte"], [], "",
            "Changing your device and deleting your account are in Settings."),
    ];

    static readonly Rule Otherwise =
        new("general", [], [], "", "I can help with deposits, withdrawals, matches and rewards.");

    public void Map(Desk desk) => desk.Post("support/ai-support.php", Answer);

    object Answer(Ask ask)
    {
        var (player, question) = (ask.Player, ask.Needed("message", Bounds.LongText));
        var (rule, fact) = Named(player, question) ?? AboutWords(player, question, ask.Int("related_match_id"));
        var ticket = ask.Flag("create_ticket")
            ? tickets.Open(player, rule.Category, question[..Math.Min(question.Length, 80)], question,
                ask.Int("related_match_id"))
            : null;
        return new
        {
            answer = fact is null ? rule.Advice : $"{fact}\n{rule.Advice}",
            category = rule.Category,
            suggest_ticket = rule.Category != "account",
            ticket_created = ticket is not null,
            ticket = ticket is null ? null : new { ticket_id = ticket.Id, ticket_ref = ticket.Reference, ticket.Status }
        };
    }

    /// <summary>By the record that the question names; none when it names none of the player's own.</summary>
    (Rule, string?)? Named(Player player, string question)
    {
        bool IsNamed(string reference) =>
            reference.Length >= ShortestReference && question.Contains(reference, StringComparison.OrdinalIgnoreCase);
        if (deposits.OpenOf(player).Find(deposit => IsNamed(deposit.Reference)) is { } open)
            return (RuleOf(Deposits.Kind), Line(open, player));
        if (ledger.History(player, Remembered).Find(receipt => IsNamed(Statements.ReferenceOf(receipt))) is { } booked)
            return (RuleOf(booked.Kind), Line(
                Statements.TitleOf(booked), Statements.ReferenceOf(booked), AmountOf(booked, player), booked.At));
        return null;

        static Rule RuleOf(string kind) =>
            Array.Find(Rules, rule => rule.Kinds.Contains(kind) || rule.Others.Contains(kind)) ?? Otherwise;
    }

    /// <param name="matchId">The match that the player came from; a question about something else leaves it.</param>
    (Rule, string?) AboutWords(Player player, string question, int matchId)
    {
        var rule = Array.Find(Rules, rule =>
            rule.Words.Any(word => question.Contains(word, StringComparison.OrdinalIgnoreCase))) ?? Otherwise;
        var isOfMatch = rule.Category is "game" or "general" && !rule.Kinds.Contains(ContestEntries.Kind);
        return (rule, (isOfMatch ? LineOf(matchId, player) : null) ?? Fact(player, rule));
    }

    string? LineOf(int matchId, Player player)
    {
        var seat = database.One<Seat>($"SELECT * FROM seat WHERE match_id={matchId} AND player_id={player.Id}");
        if (seat is null) return null;
        var match = database.One<Match>($"SELECT * FROM match WHERE id={matchId}")!;
        var result = match.EndedAt is null ? "On its way" : seat.Refund > 0 ? "Refunded"
            : seat.IsWinner ? "Won" : "Lost";
        return Line(match.Template.Title, $"{match.Id}", result, match.EndedAt ?? match.CreatedAt);
    }

    /// <summary>In brackets, for the app to translate a title of several words.</summary>
    static string Line(string title, string reference, string what, DateTimeOffset at) =>
        FormattableString.Invariant($"{title} ({reference}): {what}, {at.UtcDateTime:s}Z.");

    static string Line(Deposit open, Player player) => FormattableString.Invariant(
        $"Your deposit of {Wallets.Label(open.Amount, player.Currency)} on {open.CreatedAt.UtcDateTime:s}Z ")
        + (open.State == DepositState.Processing ? "is on its way." : "is not paid yet.");

    string AmountOf(Receipt receipt, Player player) => receipt switch
    {
        { Cash: not 0 } => Wallets.Label(Math.Abs(receipt.Cash), player.Currency),
        { Coins: not 0 } => $"{Math.Abs(receipt.Coins):0} MVC",
        // A checkout paid, past the wallet.
        _ => Wallets.Label(orders.Of(player, receipt.Reference).Total, player.Currency),
    };

    string? Fact(Player player, Rule rule)
    {
        if (rule.Kinds is []) return null;
        var last = ledger.History(player, Remembered).Find(receipt => rule.Kinds.Contains(receipt.Kind));
        // A checkout that was left unpaid is no news to who has paid another one since.
        if (rule.Kinds.Contains(Deposits.Kind)
            && deposits.OpenOf(player).MinBy(open => open.State == DepositState.Pending) is { } open
            && (open.State == DepositState.Processing || last is null || last.At < open.CreatedAt))
            return Line(open, player);
        if (last is null) return $"I see no recent {rule.Noun} on your account.";
        return FormattableString.Invariant(
            $"Your latest {rule.Noun} was {AmountOf(last, player)} on {last.At.UtcDateTime:s}Z.");
    }

    sealed record Rule(string Category, string[] Words, string[] Kinds, string Noun, string Advice)
    {
        /// <summary>Bookings that it can answer for, but that are not what it looks for by itself.</summary>
        public string[] Others { get; init; } = [];
    }
}
