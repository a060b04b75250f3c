namespace LudoMivel.Game;

/// <summary>What the app says in French.</summary>
public static partial class LudoMivelFrenchText
{
    const string ChooseCountry = "Choisissez le pays auquel votre compte, votre portefeuille, vos matchs en argent et "
        + "votre devise doivent être associés.";

    static readonly Dictionary<string, string> Keys = new(StringComparer.OrdinalIgnoreCase)
    {
        ["country.auto_detecting"] = "Détection automatique...",
        ["country.hint_not_your_country"] = "Ce n'est pas votre pays ? Sélectionnez Autres",
        ["country.region.west_africa"] = "Afrique de l'Ouest",
        ["country.region.international"] = "International",
        ["country.name.gambia"] = "Gambie",
        ["country.name.nigeria"] = "Nigeria",
        ["country.name.ghana"] = "Ghana",
        ["country.name.senegal"] = "Sénégal",
        ["country.name.liberia"] = "Liberia",
        ["country.name.others"] = "Autres",
        ["country.top_sub"] = "Configuration du pays",
        ["country.title"] = "Choisissez votre pays",
        ["country.subtitle"] = "Votre pays détermine la devise du portefeuille, les matchs en argent, les moyens de "
            + "paiement et les récompenses.",
        ["country.detected_saved_country"] = "PAYS DÉTECTÉ / ENREGISTRÉ",
        ["country.detection_body"] = "Vérification du compte, de l'appareil, de l'adresse IP et de la région...",
        ["country.supported_countries"] = "PAYS PRIS EN CHARGE",
        ["country.suggested_for_you"] = "SUGGÉRÉ POUR VOUS",
        ["country.question_where_from"] = "D'où venez-vous ?",
        ["country.suggested"] = "SUGGÉRÉ",
        ["country.status_locked"] = "Le pays ne peut plus être changé une fois le compte configuré.",
        ["country.footer_choose"] = ChooseCountry,
        ["country.footer_hint"] = ChooseCountry,
        ["country.sub.gambia"] = "Gambie",
        ["country.sub.nigeria"] = "Nigeria",
        ["country.sub.ghana"] = "Ghana",
        ["country.sub.senegal"] = "Sénégal",
        ["country.sub.liberia"] = "Liberia",
        ["country.sub.others"] = "Autres pays",
        ["country.currency.global_intl"] = "Portefeuille international",
        ["language.english"] = "Anglais",
        ["language.french"] = "Français",
        ["language.selected_country"] = "Pays sélectionné",
        ["language.suggested_format"] = "Suggéré : {0}",
        ["language.status_body"] = "La langue s'applique aux textes, à l'assistance et à l'inscription.",
        ["language.footer_hint"] = "Vous pourrez changer de langue plus tard dans les paramètres.",
        ["language.language_setup"] = "Configuration de la langue",
        ["language.scene_title"] = "Choisissez votre langue",
        ["language.scene_subtitle"] =
            "Choisissez la langue de l'inscription, des menus, de l'assistance et des messages "
            + "de paiement importants.",
        ["language.pick_how_app_speaks"] = "Choisissez la langue dans laquelle l'application vous parle",
        ["language.supported_languages"] = "LANGUES PRISES EN CHARGE",
        ["language.confirm_language"] = "CONFIRMER LA LANGUE",
        ["language.previous"] = "Précédent",
        ["language.note_body"] = "D'autres langues pourront s'ajouter plus tard. Pour le lancement, l'anglais et le "
            + "français conviennent le mieux aux pays choisis et à l'assistance.",
        ["language.recommendation_body"] =
            "Recommandé pour la plupart des pays. Pour le Sénégal, le français est suggéré.",
        ["language.country_suggested"] = "PAYS / LANGUE SUGGÉRÉE",
        ["language.auto_suggestion"] = "SUGGESTION AUTOMATIQUE",
        ["language.applying_language"] = "APPLICATION DE LA LANGUE",
        ["language.saving_selected"] = "Enregistrement de la langue choisie...",
        ["language.step_2_2"] = "ÉTAPE 2/2",
        ["language.item_french_sub"] = "Français",
        ["language.item_english_sub"] = "Anglais",
        ["language.french_short"] = "FR",
        ["language.english_short"] = "EN",
        ["profile.saving"] = "ENREGISTREMENT DU PROFIL...",
        ["profile.finish_setup"] = "TERMINER LA CONFIGURATION",
        ["profile.status"] = "Ajoutez votre numéro de téléphone. Le code de parrainage est facultatif.",
        ["profile.footer"] = "Votre téléphone contribue à la sécurité du compte, aux retraits, à l'assistance et à la "
            + "conformité du portefeuille de votre pays.",
    };

    /// <summary>The French text of a key, or null.</summary>
    public static string? TranslateKey(string? key) => key.IsBlank() ? null : Keys.GetValueOrDefault(key!);
}
