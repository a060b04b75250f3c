using System.Text;

namespace LudoMivel.Operator;

/// <summary>
/// Answers by rule, from the asking player's own bookings. The app translates each line, and writes a moment in it as
/// the player's own day.
/// </summary>
public sealed class MivelBot(
    Database database, Ledger ledger, Deposits deposits, Orders orders, Tickets tickets) : IArea
{
    const int Remembered = 200, ShortestReference = 6;

    /// <summary>Who asks how or why needs no word of a record that is not there.</summary>
    static readonly string[] Asking =
    [
        " how ", " why ", " what ", " when ", " can i ", " comment ", " cmt ", " pourquoi ", " pk ", " combien ",
        " quand ", " puis-je ", " est-ce ", " quoi ",
    ];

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
    (MivelBotRule, string?)? Named(Player player, string question)
    {
        bool IsNamed(string reference) =>
            reference.Length >= ShortestReference && question.Contains(reference, StringComparison.OrdinalIgnoreCase);
        if (deposits.OpenOf(player).Find(deposit => IsNamed(deposit.Reference)) is { } open)
            return (RuleOf(Deposits.Kind), Line(open, player));
        if (ledger.History(player, Remembered).Find(receipt => IsNamed(Statements.ReferenceOf(receipt))) is { } booked)
            return (RuleOf(booked.Kind), Line(
                Statements.TitleOf(booked), Statements.ReferenceOf(booked), AmountOf(booked, player), booked.At));
        return null;

        static MivelBotRule RuleOf(string kind) =>
            Array.Find(MivelBotRule.All, rule => rule.Kinds.Contains(kind) || rule.Others.Contains(kind))
            ?? MivelBotRule.Otherwise;
    }

    /// <param name="matchId">The match that the player came from; a question about something else leaves it.</param>
    (MivelBotRule, string?) AboutWords(Player player, string question, int matchId)
    {
        var words = $" {Plain(question)} ";
        var rule = Array.Find(MivelBotRule.All, rule => rule.Words.Any(words.Contains)) ?? MivelBotRule.Otherwise;
        var isOfMatch = rule.Category is "game" or "general" && !rule.Kinds.Contains(ContestEntries.Kind);
        return (rule, (isOfMatch ? LineOf(matchId, player) : null) ?? Fact(player, rule, Asking.Any(words.Contains)));
    }

    /// <summary>Latin letters alone, without capitals, accents and apostrophes, which many leave out.</summary>
    static string Plain(string question) => string.Concat(
        string.Concat(question.Where(letter => letter < '\u0250')).Normalize(NormalizationForm.FormD)
            .Where(letter => char.IsAscii(letter) && letter != '\'')).ToLowerInvariant();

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

    string? Fact(Player player, MivelBotRule rule, bool isAsking)
    {
        if (rule.Kinds is []) return null;
        var last = ledger.History(player, Remembered).Find(receipt => rule.Kinds.Contains(receipt.Kind));
        // A checkout that was left unpaid is no news to who has paid another one since.
        if (rule.Kinds.Contains(Deposits.Kind)
            && deposits.OpenOf(player).MinBy(open => open.State == DepositState.Pending) is { } open
            && (open.State == DepositState.Processing || last is null || last.At < open.CreatedAt))
            return Line(open, player);
        if (last is null) return isAsking ? null : $"I see no recent {rule.Noun} on your account.";
        return FormattableString.Invariant(
            $"Your latest {rule.Noun} was {AmountOf(last, player)} on {last.At.UtcDateTime:s}Z.");
    }
}
