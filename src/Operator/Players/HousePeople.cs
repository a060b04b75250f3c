namespace LudoMivel.Operator;

/// <summary>
/// The names and faces of the house's players. No name is used with two currencies, and few in two countries.
/// </summary>
static class HousePeople
{
    static readonly int[] Portraits = [2, 1, 10, 3, 4, 5, 7, 8, 11, 12];

    static readonly string[]
        Gambians = ["Fatou", "Lamin", "Binta", "Ebrima", "Awa", "Modou", "Isatou", "Ousman", "Jainaba", "Sulayman"],
        Nigerians =
        [
            "Ngozi O.", "Tunde A.", "Amaka E.", "Emeka N.", "Zainab B.", "Musa D.", "Funke S.", "Chidi U.",
            "Yetunde K.", "Segun F.",
        ],
        Others =
        [
            "Aminata", "Kofi", "Mariam", "Idrissa", "Grace", "Samuel", "Nadia", "Moussa", "Esther", "Daniel",
        ];

    public static (string Name, int Portrait)[] Of(string country) =>
    [
        .. (country switch
        {
            "GM" => Gambians,
            "NG" => Nigerians,
            _ => Others.Select(name => $"{name} {country[0]}."),
        }).Zip(Portraits),
    ];

    /// <summary>
    /// The names that one of them goes by, without end: where a person has the first, another first name with a letter.
    /// </summary>
    public static IEnumerable<string> NamesOf(string country, int which)
    {
        var people = Of(country);
        yield return people[which].Name;
        for (var no = 1; ; no++)
            if (no % people.Length != 0)
                yield return people[(which + no) % people.Length].Name.Split(' ')[0] + " " + Letters(no);
    }

    /// <summary>Each has a face of their own.</summary>
    public static IEnumerable<string> NamesOf(Player player) => NamesOf(player.Country,
        Math.Max(0, Array.FindIndex(Portraits, portrait => player.Avatar == $"avatar_{portrait}")));

    static string Letters(int no) => no < 26 ? $"{(char)('A' + no)}." : $"{Letters(no / 26)} {Letters(no % 26)}";
}
