using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>
/// The terms of a contest. Cash is counted in stakes, so that one worldwide event pays each winner in their own money.
/// </summary>
/// <param name="Prizes">Each tier's last place, and the stakes that each of its places wins.</param>
public sealed record Contest(
    string Key, string Title, Timetable Times, int MostAttempts, int FreeAttempts, (int Last, int Stakes)[] Prizes)
{
    public const int Moves = 30;

    public static readonly Contest LocalCup =
        new("local_cup", "Local Cup", Timetable.OfMinutes(early: 5, live: 30, onShow: 3), 3, 1,
            [(1, 40), (2, 20), (3, 10), (10, 2)])
        { FrenchTitle = "Coupe locale", IsLocal = true, EntryStakes = 1 };

    public static readonly Contest GlobalCombat =
        new("global_combat", "Global Combat", Timetable.OfMinutes(early: 5, live: 60, onShow: 3), 6, 2,
            [(1, 100), (2, 50), (3, 22), (10, 4)])
        { FrenchTitle = "Combat mondial", EntryCoins = 100, ReferralAttempts = 2 };

    public static readonly Contest MivelCup =
        new("mivel_cup", "Mivel Cup", Timetable.OfMinutes(early: 5, live: 90, onShow: 3), 8, 1,
            [(1, 200), (2, 120), (3, 80)])
        { EntryStakes = 2 };

    public static readonly Contest[] All = [LocalCup, GlobalCombat, MivelCup];

    public string FrenchTitle { get; init; } = Title;

    /// <summary>Each country has events of its own.</summary>
    public bool IsLocal { get; init; }

    public int EntryStakes { get; init; }
    public int EntryCoins { get; init; }

    /// <summary>How many friends' referrals one event takes in place of a fee.</summary>
    public int ReferralAttempts { get; init; }

    /// <summary>The kind of its runs: the MivelCup's are played as Global Combat's.</summary>
    public string PlayedAs => IsLocal ? Key : GlobalCombat.Key;

    public IEnumerable<(int First, int Last)> Tiers =>
        Prizes.Select((tier, at) => (at == 0 ? 1 : Prizes[at - 1].Last + 1, tier.Last));

    public static Contest Named(string key) => All.First(contest => contest.Key == key);

    /// <summary>A country's cup is called as the app calls it there.</summary>
    public (string English, string French) TitleIn(string country) => country switch
    {
        _ when !IsLocal => (Title, FrenchTitle),
        "GM" => ("Ridero Var", "Coupe Dalasi"),
        "NG" => ("Duruz Evi", "Duruz Evi"),
        _ => ($"{Title} {LudoMivelRealCountryPrefs.GetEnglishCountryName(country)}".Trim(), FrenchTitle),
    };

    public decimal Fee(Player player) => EntryCoins > 0 ? EntryCoins : EntryStakes * Stake(player);

    public string FeeLabel(Player player) =>
        EntryCoins > 0 ? $"{EntryCoins} MVC" : Wallets.Label(Fee(player), player.Currency);

    /// <summary>0 for a place without one.</summary>
    public decimal Prize(int rank, Player player) =>
        rank < 1 ? 0 : Prizes.FirstOrDefault(tier => rank <= tier.Last).Stakes * Stake(player);

    public string PrizeLabel(int rank, Player player) =>
        Prize(rank, player) is > 0 and var prize ? Wallets.Label(prize, player.Currency) : "";

    public decimal Pool(Player player) => Enumerable.Range(1, Prizes[^1].Last).Sum(rank => Prize(rank, player));

    public string PoolLabel(Player player) => Wallets.Label(Pool(player), player.Currency);

    static decimal Stake(Player player) => player.Currency switch { "GMD" => 25, "NGN" => 500, _ => 0.5m };
}
