namespace LudoMivel.Operator;

/// <summary>
/// What matches cost in one currency, in the order of the menus. Whole amounts, since the app names an entry by its
/// fee. Stored entries and matches know theirs by its id, so a new one takes the next free id of its ten, and none is
/// ever changed, taken away or given again.
/// </summary>
public sealed record EntryFees(string Currency, (int Id, decimal Fee)[] Classic, (int Id, decimal Fee)[] Elite)
{
    public static readonly EntryFees[] All =
    [
        new("GMD", [(1, 10), (2, 25), (3, 50), (4, 100), (5, 250), (6, 500)],
            [(901, 100), (902, 250), (903, 500), (904, 1000), (905, 2500), (906, 5000)]),
        new("NGN", [(21, 100), (22, 200), (23, 500), (24, 1000), (25, 2500), (26, 5000)],
            [(921, 500), (922, 1000), (923, 2500), (924, 5000), (925, 10_000), (926, 25_000)]),
        new("USD", [(41, 1), (42, 2), (43, 5), (44, 10), (45, 25), (46, 50)],
            [(941, 10), (942, 25), (943, 50), (944, 100), (945, 250), (946, 500)]),
    ];

    public IEnumerable<Template> Templates() => [.. Of("duel", idsOn: 0), .. Of("arena", idsOn: 10)];

    /// <summary>An Elite tier has one id, which no Classic entry has.</summary>
    IEnumerable<Template> Of(string mode, int idsOn) =>
    [
        .. from entry in Classic
           let id = entry.Id + idsOn
           select new Template(id, 100 + id, mode, entry.Fee, Currency),
        .. from tier in Elite
           let id = tier.Id + idsOn
           select new Template(id, id, mode, tier.Fee, Currency, IsElite: true),
    ];
}
