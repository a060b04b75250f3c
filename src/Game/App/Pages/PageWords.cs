namespace LudoMivel.Game;

/// <summary>The French of what the app says around pages. The pages themselves arrive in the player's language.</summary>
public static class PageWords
{
    public static readonly Dictionary<string, string> French = new()
    {
        ["Loading..."] = "Chargement...",
        ["Retry"] = "Réessayer",
        ["Close"] = "Fermer",
        ["Opened in your browser."] = "Page ouverte dans votre navigateur.",
        ["This link cannot be opened."] = "Impossible d'ouvrir ce lien.",

        ["No connection"] = "Pas de connexion",
        ["The page could not be reached. Check your connection and try again."] =
            "La page est injoignable. Vérifiez votre connexion, puis réessayez.",
        ["No answer came back"] = "Aucune réponse reçue",
        ["Your request may still have gone through. Load the page again to see where things stand."] =
            "Votre demande a peut-être abouti. Rechargez la page pour savoir où elle en est.",
        ["Page not found"] = "Page introuvable",
        ["There is no page at this address."] = "Il n'y a pas de page à cette adresse.",
        ["This page is not available"] = "Cette page n'est pas disponible",
        ["Close it and open it again from the app."] = "Fermez-la, puis rouvrez-la depuis l'application.",
        ["Something went wrong"] = "Une erreur est survenue",
        ["The page could not be loaded. Please try again in a moment."] =
            "La page n'a pas pu être chargée. Réessayez dans un instant.",
        ["This page is too large"] = "Cette page est trop lourde",
        ["It cannot be shown in the app."] = "L'application ne peut pas l'afficher.",
        ["This page does not open"] = "Cette page ne s'ouvre pas",
        ["It keeps sending you on to another address. Please try again later."] =
            "Elle renvoie sans cesse vers une autre adresse. Réessayez plus tard.",
        ["Nothing to show"] = "Rien à afficher",
        ["This address did not answer with a page that the app can show."] =
            "Cette adresse n'a pas renvoyé de page que l'application puisse afficher.",
        ["This address was blocked"] = "Cette adresse a été bloquée",
        ["It does not lead to a secure LudoMivel page."] = "Elle ne mène pas à une page sécurisée de LudoMivel.",
        ["This page needs a browser"] = "Cette page nécessite un navigateur",
        ["No web browser could be opened on this device."] = "Aucun navigateur n'a pu être ouvert sur cet appareil.",

        ["Please fill this in."] = "Veuillez remplir ce champ.",
        ["Please choose one."] = "Veuillez faire un choix.",
        ["Please tick this box to continue."] = "Cochez cette case pour continuer.",
        ["This is too short."] = "C'est trop court.",
        ["Enter a valid email address."] = "Saisissez une adresse e-mail valide.",
        ["Enter a number."] = "Saisissez un nombre.",
        ["This is below the minimum."] = "C'est en dessous du minimum.",
        ["This is above the maximum."] = "C'est au-dessus du maximum.",

        ["Opening secure payment..."] = "Ouverture du paiement sécurisé...",
        ["Opening Support Center..."] = "Ouverture de l'assistance...",
        ["Opening Responsible Play..."] = "Ouverture de la page Jeu responsable...",
        ["Opening Legal Center..."] = "Ouverture du centre juridique...",
        ["Opening KYC Verification..."] = "Ouverture de la vérification d'identité...",
        ["Opening Profile..."] = "Ouverture du profil...",
        ["Opening LudoMivel..."] = "Ouverture de LudoMivel...",
        ["Opening secure page..."] = "Ouverture de la page sécurisée...",

        ["Opening Leaderboard & Prizes..."] = "Ouverture du classement et des gains...",
        ["Opening Leaderboard..."] = "Ouverture du classement...",
        ["Opening Prize Tiers..."] = "Ouverture des paliers de gains...",
        ["Opening My Rank..."] = "Ouverture de mon rang...",
        ["Sign in to view Leaderboard & Prizes."] = "Connectez-vous pour voir le classement et les gains.",
        ["Sign in to view Leaderboard."] = "Connectez-vous pour voir le classement.",
        ["Sign in to view Prize Tiers."] = "Connectez-vous pour voir les paliers de gains.",
        ["Leaderboard & Prizes is not ready. Please try again."] = "Le classement n'est pas prêt. Veuillez réessayer.",
        ["Contest Center is not ready. Please try again."] = "L'espace concours n'est pas prêt. Veuillez réessayer.",
        ["Leaderboard & Prizes link was not valid. Please try again."] =
            "Le lien du classement n'est pas valide. Veuillez réessayer.",
        ["Contest Center link was not valid."] = "Le lien de l'espace concours n'est pas valide.",
        ["Could not open Leaderboard & Prizes. Please try again."] =
            "Impossible d'ouvrir le classement et les gains. Veuillez réessayer.",
        ["Could not open Leaderboard. Please try again."] = "Impossible d'ouvrir le classement. Veuillez réessayer.",
        ["Could not open Prize Tiers. Please try again."] =
            "Impossible d'ouvrir les paliers de gains. Veuillez réessayer.",
    };

    public static string Say(string english) =>
        LudoWyvornLocalizationRuntime.ResolveLanguageCode() == "fr" ? French.GetValueOrDefault(english, english) : english;
}
