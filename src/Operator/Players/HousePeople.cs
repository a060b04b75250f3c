namespace LudoMivel.Operator;

/// <summary>
/// The names and faces of the house's players. No name is used with two currencies, and few in two countries.
/// </summary>
static class HousePeople
{
    static readonly int[] Portraits = [2, 1, 10, 3, 4, 5, 7, 8, 11, 12];

    // The second ten take the places of those whose name a person has.
    static readonly string[]
        Gambians =
        [
            "Fatou", "Lamin", "Binta", "Ebrima", "Awa", "Modou", "Isatou", "Ousman", "Jainaba", "Sulayman",
            "Mariama", "Kebba", "Haddy", "Alieu", "Nyima", "Saikou", "Sainabou", "Yankuba", "Ramatoulie", "Bakary",
        ],
        Nigerians =
        [
            "Ngozi O.", "Tunde A.", "Amaka E.", "Emeka N.", "Zainab B.", "Musa D.", "Funke S.", "Chidi U.",
            "Yetunde K.", "Segun F.", "Chioma O.", "Femi A.", "Ifeoma E.", "Obinna N.", "Hauwa B.", "Ibrahim D.",
            "Bisi S.", "Uche U.", "Folake K.", "Kunle F.",
        ],
        Others =
        [
            "Aminata", "Kofi", "Mariam", "Idrissa", "Grace", "Samuel", "Nadia", "Moussa", "Esther", "Daniel",
            "Khady", "Kwame", "Adjoa", "Cheikh", "Joyce", "Joseph", "Salma", "Boubacar", "Ruth", "Peter",
        ];

    public static (string Name, int Portrait)[] Of(string country) => [.. NamesIn(country).Zip(Portraits)];

    /// <summary>The names that one of them may go by, without end. No two that follow each other begin alike.</summary>
    public static IEnumerable<string> NamesOf(string country, int which)
    {
        var names = NamesIn(country);
        yield return names[which];
        yield return names[which + Portraits.Length];
        for (var no = 1; ; no++)
            if (no % names.Length != 0)
                yield return $"{names[(which + no) % names.Length].Split(' ')[0]} {Letters(no)}";
    }

    /// <summary>Each has a face of their own.</summary>
    public static IEnumerable<string> NamesOf(Player player) => NamesOf(player.Country,
        Math.Max(0, Array.FindIndex(Portraits, portrait => player.Avatar == $"avatar_{portrait}")));

    static string[] NamesIn(string country) => country switch
    {
        "GM" => Gambians,
        "NG" => Nigerians,
        _ => Array.ConvertAll(Others, name => $"{name} {country[0]}."),
    };

    static string Letters(int no) => no < 26 ? $"{(char)('A' + no)}." : $"{Letters(no / 26)} {Letters(no % 26)}";
}
