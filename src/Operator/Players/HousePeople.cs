namespace LudoMivel.Operator;

/// <summary>The names and faces of the house's players: no name is used with two currencies.</summary>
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
            "Aminata D.", "Kofi M.", "Mariam T.", "Idrissa S.", "Grace W.", "Samuel K.", "Nadia B.", "Moussa C.",
            "Esther A.", "Daniel O.",
        ];

    public static (string Name, int Portrait)[] Of(string country) =>
        [.. (country switch { "GM" => Gambians, "NG" => Nigerians, _ => Others }).Zip(Portraits)];
}
