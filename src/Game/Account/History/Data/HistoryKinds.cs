/*
 * Sorts the backend's free wording into the fixed category and mode names that the rest of the
 * history switches on. Two ordered word tables do the sorting, and the switches below them turn
 * the names into icons, titles and query values. A name changed in a table must be changed in
 * those switches and in HistoryRecords too, or it falls to their default arms.
 */
namespace LudoMivel.Game;

/// <summary>The category of a transaction and the mode of a game; "All" is neither known.</summary>
public static class HistoryKinds
{
    public const string All = "All";

    /// <summary>
    /// Narrow rules stand before broad ones: "coin pack purchase" must become "MivelShop" before
    /// "purchase" or "pack" is tried, and "refund of match fee" is "Refunds", not "Entries".
    /// </summary>
    static readonly WordRules<string> Categories = new(
        ("deposit", "Deposit"),
        ("withdraw", "Withdraw"),
        ("refund", "Refunds"),
        ("airtime|mobile data|gift card|mivelpay", "MivelPay"),
        ("coin pack|mivel coin|wyvorn coin|mivelshop", "MivelShop"),
        ("entry|match fee", "Entries"),
        ("reward|bonus|daily|win|prize", "Winnings"),
        ("purchase|shop|pack", "Purchases"));

    /// <summary>
    /// A text with two mode words goes to the earlier rule, so "practice_arena" is "Arena" while
    /// "practice_duel" is "PlayFree".
    /// </summary>
    static readonly WordRules<string> Modes = new(
        ("elite", "Elite"),
        ("arena", "Arena"),
        ("cup|local", "LocalCup"),
        ("combat|global", "Combat"),
        ("practice|playfree|play_free", "PlayFree"),
        ("duel", "Duel"));

    /// <summary>
    /// Type and title are searched as one text, so the order of the rules decides and not the
    /// field: type "bonus" with title "Deposit" is "Deposit".
    /// </summary>
    public static string MapTransactionCategory(string? type, string? title) => Categories.Of($"{type} {title}", All);

    public static string MapGameMode(string? raw) => Modes.Of(raw, All);

    public static bool LooksLikePracticeReward(string? type, string? title, string? description, string? detail) =>
        $"{type} {title} {description} {detail}".HoldsAny("practice_reward", "practice reward");

    /// <summary>
    /// Only a category without an icon of its own, such as "All", is judged by its title, where
    /// "duel" goes before "combat".
    /// </summary>
    public static string IconForTransaction(string category, string title) => category switch
    {
        "Withdraw" => "B",
        "Refunds" => "R",
        "Deposit" => "+",
        "MivelPay" => "MP",
        "Winnings" => "W",
        "MivelShop" => "MVC",
        "Purchases" => "A",
        "Entries" => "G",
        _ => title.HoldsAny("duel") ? "D" : title.HoldsAny("combat") ? "G" : "•",
    };

    public static string ModeTitle(string mode) => About(mode).Title;

    public static string IconForGameMode(string mode) => About(mode).Icon;

    /// <summary>
    /// Takes chip names, not mode names: the chip is "Practice" although MapGameMode calls that
    /// mode "PlayFree". Unknown chips ask for all games.
    /// </summary>
    public static string MapGameFilterToQuery(string chip) => chip switch
    {
        "Duel" or "Arena" or "Elite" or "Practice" => chip.Word(),
        "LocalCup" => "local_cup",
        "Combat" => "global_combat",
        _ => "all",
    };

    static (string Title, string Icon) About(string mode) => mode switch
    {
        "PlayFree" => ("Play Free", "P"),
        "Arena" => ("Arena Match", "A"),
        "LocalCup" => ("Local Cup Run", "C"),
        "Combat" => ("Global Combat", "G"),
        "Duel" => ("Duel Match", "D"),
        _ => ("Game Match", mode == "Elite" ? "E" : "P"),
    };
}
