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
}
