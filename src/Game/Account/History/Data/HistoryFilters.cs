/*
 * Tests that decide whether a history row stays visible under a search text or a chip. Most chip
 * tests first squeeze both sides into a common key through NormalizeHistoryFilterKey, so that
 * different spellings of one category meet. The two seed row tests work on the row's name instead,
 * as those rows have no record.
 */
namespace LudoMivel.Game;

/// <summary>Which rows a search text and the chips of the older panels let through.</summary>
static class HistoryFilters
{
    /// <summary>
    /// Order matters, as the first rule that holds wins. "matchfee" must meet the entries rule
    /// before "match", and "practicereward" becomes "winnings" and not "practice".
    /// </summary>
    static readonly WordRules<string> Keys = new(
        ("withdraw", "withdraw"),
        ("deposit", "deposit"),
        ("refund", "refund"),
        ("airtime|mobiledata|datapurchase|giftcard|mivelpay", "mivelpay"),
        ("coinpack|mivelshop|wyvorncoin|mivelcoin", "mivelshop"),
        ("entry|matchfee", "entries"),
        ("reward|bonus|refer|win|prize", "winnings"),
        ("purchase", "purchases"),
        ("match", "match"),
        ("combat|global", "combat"),
        ("cup|dalasi", "localcup"),
        ("elite", "elite"),
        ("duel", "duel"),
        ("arena", "arena"),
        ("practice|playfree", "practice"),
        ("all", "all"));

    public static string NormalizeHistoryFilterKey(string? value)
    {
        // Separators are dropped first, so "play_free", "Play Free" and "PlayFree" all become
        // "playfree" and then "practice". A text that no rule knows is its own key, as with
        // "entries", which does not contain "entry".
        var squeezed = string.Concat(value.Word().Where(c => c is not ('_' or '-' or ' ')));
        return Keys.Of(squeezed, squeezed);
    }

    /// <summary>
    /// Labels are searched as well as values, and so is the ready question, so a query can match
    /// words that the row itself does not show.
    /// </summary>
    public static bool Holds(LudoMivelAAAHistoryDetailRecord record, string query) =>
        record.Meta.SelectMany(row => new[] { row.Label, row.Value })
            .Concat([record.Title, record.Subtitle, record.Amount, record.Status, record.Note, record.CopyReference,
                record.MivelBotQuery])
            .Any(text => text.HoldsAny(query));

    /// <summary>
    /// The "entries" chip also takes categories that name a game mode, while plain "entries" passes
    /// through the last arm. A null category passes under "all" only.
    /// </summary>
    public static bool PassesTransactionChip(string? category, string chip) =>
        (NormalizeHistoryFilterKey(chip), NormalizeHistoryFilterKey(category)) switch
        {
            ("all", _) => true,
            ("entries", "match" or "duel" or "arena" or "localcup" or "combat" or "elite" or "practice") => true,
            var (wanted, own) => category is not null && wanted == own,
        };

    public static bool PassesGameChip(string? mode, string chip) => chip == HistoryKinds.All
        || mode is not null && NormalizeHistoryFilterKey(mode) == NormalizeHistoryFilterKey(chip);

    /// <summary>
    /// The chip is compared in exact case, and an unknown one lets everything through. For example,
    /// category "Winnings" gets the key "winnings" and passes under "Rewards".
    /// </summary>
    public static bool MatchesFunctionalTxnCategory(string category, string chip) =>
        (chip, NormalizeHistoryFilterKey(category)) switch
        {
            ("Wallet", var own) => own is "deposit" or "withdraw" or "purchases",
            ("Refunds", var own) => own == "refund",
            ("Rewards", var own) => own == "winnings",
            _ => true,
        };

    // A sample row of the panel that is built in code has no record: its name tells what it is.
    public static bool MatchesFunctionalSeedRow(string rowKey, string chip) => chip.Word() switch
    {
        "refunds" => rowKey.HoldsAny("Refund"),
        "wallet" => rowKey.HoldsAny("Coins"),
        var other => other != "rewards",
    };

    /// <summary>
    /// Other chips, "All" among them, still ask for one of the four mode words, so a row whose name
    /// has none is hidden under each chip.
    /// </summary>
    public static bool FunctionalSeedRowMatchesMode(string rowKey, string chip) => chip switch
    {
        "Duel" or "Arena" or "Combat" => rowKey.HoldsAny(chip),
        "LocalCup" => rowKey.HoldsAny("Cup"),
        _ => rowKey.HoldsAny("Duel", "Arena", "Cup", "Combat"),
    };
}
