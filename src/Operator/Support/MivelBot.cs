namespace LudoMivel.Operator;

/// <summary>Answers by rule, from the asking player's own bookings. The app translates each line.</summary>
public sealed class MivelBot(Database database, Ledger ledger, Deposits deposits, Tickets tickets) : IArea
{
    const int Remembered = 200, ShortestReference = 6;

    // The first rule with a word of the question answers.
    static readonly Rule[] Rules =
    [
        new("payment", ["withdraw", "payout", "retrait", "retirer"], ["withdrawal"], "withdrawal",
            "Only prizes can be withdrawn. A withdrawal that cannot be paid returns to your wallet."),
        new("payment", ["deposit", "dépôt", "depot", "déposer"], ["deposit"], "deposit",
            "A deposit is added once its payment page confirms it. If money left your account, send us the reference."),
        new("reward", ["reward", "bonus", "referr", "récompense", "parrain"], ["daily_bonus", Referrals.Kind], "reward",
            "The daily reward can be claimed once a day. "
            + "Referral coins come when your friend has finished a paid match."),
        new("game", ["match", "game", "duel", "arena", "partie", "refund", "rembours"], ["entry"], "match entry",
            "An entry is returned when no match is found. For a disputed result, send us the match number."),
        new("account", ["limit", "break", "exclu", "pause"], [], "",
            "You can set limits or take a break under Responsible Play."),
        new("account", ["delete", "device", "account", "supprim", "appareil", "compte"], [], "",
            "Changing your device and deleting your account are in Settings."),
    ];

    static readonly Rule Otherwise =
        new("general", [], [], "", "I can help with deposits, withdrawals, matches and rewards.");

    public void Map(Desk desk) => desk.Post("support/ai-support.php", Answer);

    object Answer(Ask ask)
    {
        var question = ask.Needed("message", Bounds.LongText);
        var rule = Array.Find(Rules, rule =>
            rule.Words.Any(word => question.Contains(word, StringComparison.OrdinalIgnoreCase))) ?? Otherwise;
        var ticket = ask.Flag("create_ticket")
            ? tickets.Open(ask.Player, rule.Category, question[..Math.Min(question.Length, 80)], question,
                ask.Int("related_match_id"))
            : null;
        return new
        {
            answer = (Asked(ask.Player, question, ask.Int("related_match_id")) ?? Fact(ask.Player, rule)) is { } fact
                ? $"{fact}\n{rule.Advice}"
                : rule.Advice,
            category = rule.Category,
            suggest_ticket = rule.Category != "account",
            ticket_created = ticket is not null,
            ticket = ticket is null ? null : new { ticket_id = ticket.Id, ticket_ref = ticket.Reference, ticket.Status }
        };
    }

    /// <summary>The record that the question is about; none when it names none of the player's own.</summary>
    string? Asked(Player player, string question, int matchId)
    {
        bool IsNamed(string reference) =>
            reference.Length >= ShortestReference && question.Contains(reference, StringComparison.OrdinalIgnoreCase);
        if (deposits.OpenOf(player).FirstOrDefault(deposit => IsNamed(deposit.Reference)) is { } open)
            return Line("Deposit", open.Reference, Wallets.Label(open.Amount, player.Currency), open.CreatedAt);
        if (ledger.History(player, Remembered).Find(receipt => IsNamed(Statements.ReferenceOf(receipt))) is { } booked)
            return Line(
                Statements.TitleOf(booked), Statements.ReferenceOf(booked), AmountOf(booked, player), booked.At);
        var seat = database.One<Seat>($"SELECT * FROM seat WHERE match_id={matchId} AND player_id={player.Id}");
        if (seat is null) return null;
        var match = database.One<Match>($"SELECT * FROM match WHERE id={matchId}")!;
        var result = match.EndedAt is null ? "On its way" : seat.Refund > 0 ? "Refunded"
            : seat.IsWinner ? "Won" : "Lost";
        return Line(match.Template.Title, $"{match.Id}", result, match.EndedAt ?? match.CreatedAt);

        static string Line(string title, string reference, string what, DateTimeOffset at) =>
            FormattableString.Invariant($"{title} {reference}: {what}, {at.UtcDateTime:dd MMM yyyy}.");
    }

    static string AmountOf(Receipt receipt, Player player) =>
        receipt.Cash == 0 ? $"{receipt.Coins:0} MVC" : Wallets.Label(Math.Abs(receipt.Cash), player.Currency);

    string? Fact(Player player, Rule rule)
    {
        if (rule.Kinds is []) return null;
        if (ledger.History(player, Remembered).Find(receipt => rule.Kinds.Contains(receipt.Kind)) is not { } last)
            return $"I see no recent {rule.Noun} on your account.";
        return FormattableString.Invariant(
            $"Your latest {rule.Noun} was {AmountOf(last, player)} on {last.At.UtcDateTime:dd MMM yyyy}.");
    }

    sealed record Rule(string Category, string[] Words, string[] Kinds, string Noun, string Advice);
}
