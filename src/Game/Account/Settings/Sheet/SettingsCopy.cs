/*
 * Supplies the English and French words of the settings page as plain lookups that change no
 * state. SettingsFullPageView asks for its heading and the words of its rows on each Apply, while
 * MoreSettingsPresentation takes the English heading when there is no full page.
 */
namespace LudoMivel.Game;

/// <summary>The words of the settings page, in both languages.</summary>
public static class SettingsCopy
{
    /// <summary>
    /// The keys must equal the Key of each SettingsFullPageView.Row, including case. Title and Hint
    /// hold the English words, Titre and Aide the French, so an entry needs all four.
    /// </summary>
    static readonly Dictionary<string, (string Title, string Hint, string Titre, string Aide)> Rows = new()
    {
        ["sound"] = ("Sound effects", "Dice, moves and UI feedback",
            "Effets sonores", "Dés, déplacements et interface"),
        ["music"] = ("Music", "Home and gameplay music", "Musique", "Musique de l’accueil et du jeu"),
        ["vibration"] = ("Vibration", "Haptic feedback for actions", "Vibration", "Retour haptique pour les actions"),
        ["notifications"] = ("Notifications", "Banners while the app is open",
            "Notifications", "Bannières dans l’application"),
        ["language"] = ("Language", "Choose your app language", "Langue", "Choisissez la langue de l’application"),
        ["device"] = ("Authorized device", "Manage your account’s device",
            "Appareil autorisé", "Gérez l’appareil du compte"),
        ["browsers"] = ("Linked browsers", "Manage secure browser access",
            "Navigateurs liés", "Gérez l’accès sécurisé des navigateurs"),
        ["responsible"] = ("Responsible Play", "Limits, breaks and account protection",
            "Jeu responsable", "Limites, pauses et protection du compte"),
        ["legal"] = ("Legal Center", "Terms, privacy and policies",
            "Centre juridique", "Conditions, confidentialité et règles"),
        ["about"] = ("About LudoMivel", "Application information",
            "À propos de LudoMivel", "Informations sur l’application"),
        ["more"] = ("More", "About, safety and legal information",
            "Plus", "À propos, sécurité et informations légales"),
        ["logout"] = ("Log out", "Sign out from this device", "Se déconnecter", "Déconnectez-vous de cet appareil"),
        ["delete"] = ("Delete account", "Manage account deletion",
            "Supprimer le compte", "Gérer la suppression de votre compte"),
    };

    public static (string Title, string Hint) Words(string key, bool french)
    {
        // An unknown key does not throw but gets the words of "delete". That entry must stay in
        // the table: it is looked up as the fallback on each call, even when the key is found.
        var row = Rows.GetValueOrDefault(key, Rows["delete"]);
        return french ? (row.Titre, row.Aide) : (row.Title, row.Hint);
    }

    /// <summary>
    /// The mode comes first in the pair and the language second, so (true, false) is "More" in
    /// English. The four arms cover each combination of the two flags.
    /// </summary>
    public static (string Title, string Subtitle) Heading(bool more, bool french) => (more, french) switch
    {
        (false, false) => ("Settings", "Control your experience"),
        (false, true) => ("Paramètres", "Contrôlez votre expérience"),
        (true, false) => ("More", "About, safety & account"),
        (true, true) => ("Plus", "À propos, sécurité et compte"),
    };
}
