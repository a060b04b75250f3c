/*
 * Derives a picker's texts, its badge and whether it can be searched from words found in the
 * drop-down's name, so renaming a drop-down node changes its picker.
 */
using Icons = LudoMivel.Game.ActivityPrototypeIcon.Kind;

namespace LudoMivel.Game;

/// <summary>What a picker is for, as the name of its drop-down tells.</summary>
sealed record PickerKind(string Name)
{
    /// <summary>
    /// The first row that fits wins, so the order counts: a name with both "destination" and "bank"
    /// is titled "Choose payout account".
    /// </summary>
    static readonly (string Word, string Title)[] Titles =
    [
        ("destination", "Choose payout account"), ("bank", "Choose bank"), ("operator", "Choose provider"),
        ("withdraw", "Choose withdrawal method"), ("payout", "Choose withdrawal method"),
        ("country", "Choose country"), ("brand", "Choose brand"), ("amount", "Choose amount"),
        ("package", "Choose bundle"),
    ];

    /// <summary>
    /// The empty word in the last row is contained in any name and gives the wallet badge to what
    /// the others miss, so it must stay last.
    /// </summary>
    static readonly (string Word, Icons Icon)[] Badges =
    [
        ("country", Icons.Globe), ("operator", Icons.Phone), ("package", Icons.Phone), ("brand", Icons.Gift),
        ("amount", Icons.Gift), ("", Icons.Wallet),
    ];

    public Icons Badge => Array.Find(Badges, row => Name.Word().Contains(row.Word)).Icon;

    public bool IsOfAccounts => Name.HoldsAny("destination");

    public bool IsSearchable => IsOfAccounts || IsOfBanks;

    /// <summary>
    /// With no row found, Find answers a default tuple whose Title is null, which leads to the
    /// general title.
    /// </summary>
    public string Title => Array.Find(Titles, row => Name.HoldsAny(row.Word)).Title ?? "Choose payment method";

    public string Subtitle => IsOfAccounts ? "Choose where to send your winnings." : "Select an option to continue.";

    public string SearchHint => IsOfBanks ? "Search banks" : "Search accounts";

    public string NoMatch => IsOfBanks ? "No banks match your search." : "No accounts match your search.";

    bool IsOfBanks => Name.HoldsAny("bank");
}
