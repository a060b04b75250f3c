namespace LudoMivel.Operator;

/// <summary>Answers by rule, from the asking player's own bookings. The app translates each line.</summary>
public sealed class MivelBot(Ledger ledger, Tickets tickets) : IArea
{
    const int Remembered = 200;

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
            answer = rule.Kinds.Length == 0 ? rule.Advice : $"{Fact(ask.Player, rule)}\n{rule.Advice}",
            category = rule.Category,
            suggest_ticket = rule.Category != "account",
            ticket_created = ticket is not null,
            ticket = ticket is null ? null : new { ticket_id = ticket.Id, ticket_ref = ticket.Reference, ticket.Status }
        };
    }

    string Fact(Player player, Rule rule)
    {
        if (ledger.History(player, Remembered).Find(receipt => rule.Kinds.Contains(receipt.Kind)) is not { } last)
            return $"I see no recent {rule.Noun} on your account.";
        var amount =
            last.Cash == 0 ? $"{last.Coins:0} MVC" : Wallets.Label(Math.Abs(last.Cash), player.Currency);
        return FormattableString.Invariant($"Your latest {rule.Noun} was {amount} on {last.At.UtcDateTime:dd MMM yyyy}.");
    }

    sealed record Rule(string Category, string[] Words, string[] Kinds, string Noun, string Advice);
}
