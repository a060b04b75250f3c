namespace LudoMivel.Operator;

/// <summary>What matches cost in one currency. Whole amounts, since the app names an entry by its fee.</summary>
/// <param name="FirstId">Stored entries and matches name their template by an id that counts from here.</param>
public sealed record EntryFees(string Currency, int FirstId, decimal[] Classic, decimal[] Elite)
{
    public static readonly EntryFees[] All =
    [
        new("GMD", 1, [10, 25, 50, 100, 250, 500], [100, 250, 500, 1000, 2500, 5000]),
        new("NGN", 21, [100, 200, 500, 1000, 2500, 5000], [500, 1000, 2500, 5000, 10_000, 25_000]),
        new("USD", 41, [1, 2, 5, 10, 25, 50], [10, 25, 50, 100, 250, 500]),
    ];

    static readonly string[] Modes = ["duel", "arena"];

    /// <summary>An Elite tier has one id, which no Classic entry has.</summary>
    public IEnumerable<Template> Templates() => Modes.SelectMany((mode, place) =>
    {
        var id = FirstId + 10 * place;
        return Classic.Select((fee, i) => new Template(id + i, 100 + id + i, mode, fee, Currency)).Concat(
            Elite.Select((fee, i) => new Template(900 + id + i, 900 + id + i, mode, fee, Currency, IsElite: true)));
    });
}
