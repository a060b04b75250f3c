namespace LudoMivel.Game;

/// <summary>The French of what navigation says.</summary>
public static class NavigationFrench
{
    static readonly (string English, string French)[] Verbs =
        [("Opening", "Ouverture"), ("Closing", "Fermeture"), ("Recovering", "Rétablissement")];

    static readonly (RouteSpec Route, string French)[] Places =
    [
        (Routes.Classic, "de Classique"), (Routes.Elite, "d'Élite"), (Routes.LocalCup, "de la Coupe locale"),
        (Routes.GlobalCombat, "du Combat mondial"), (Routes.Practice, "de l'entraînement"),
        (Routes.Wallet, "du portefeuille"), (Routes.MivelShop, "de MivelShop"), (Routes.MivelPay, "de MivelPay"),
    ];

    public static readonly Dictionary<string, string> Phrases = new(
        from verb in Verbs
        from place in Places
        select KeyValuePair.Create($"{verb.English} {place.Route.Title}...", $"{verb.French} {place.French}..."))
    {
        ["Content loads from the server when available."] = "Le contenu se charge dès qu'il est disponible.",
        ["This part of the app is not available yet."] = "Cette partie de l'application n'est pas encore disponible.",
    };
}
