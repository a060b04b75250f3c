using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player chooses English or French.</summary>
public static class LanguageScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Language, _ => Build());

    static void Build()
    {
        var root = OnboardingWords.OnboardingCanvas("LudoMivelLanguageSceneCanvas").Filled("LanguageView");
        var view = root.Add<LanguagePrototypeNativeView>();
        var controller = view.controller = root.Add<LudoMivelLanguageSceneHookup>();
        var page = root.Framed();
        page.Heading("Choose language", "Choose how you want to play", controller.GoBack);
        page.Body(654).With(body =>
        {
            body.Hero("MAKE IT YOURS", "Play in your\nown language.",
                "Pick a language to personalize your LudoMivel experience.", "Available languages", "2 options");
            view.english = Badged("EN", body.Placed("EnglishCardBorder", 20, 245, 390, 102)
                .Choice("English", "English", controller.SelectEnglishDirect));
            view.french = Badged("FR", body.Placed("FrenchCardBorder", 20, 359, 390, 102)
                .Choice("Français", "French · Français", controller.SelectFrenchDirect));
            body.Placed("Hint", 22, 478, 386, 44)
                .Line("You can change your language anytime in Settings.", 13, Font.Regular, Muted);
            var summary = body.Placed("Selection", 20, 538, 390, 92);
            view.selectionValue = summary.Summary("SELECTED LANGUAGE");
            view.selectionNote = summary.Placed("SelectionNote", 18, 60, 354, 20).Line("", 12, Font.Regular, Muted);
        });
        view.dock = page.Dock("Your choice can be changed later", controller.ConfirmAndContinue);
    }

    /// <summary>A language is named in its own words, whichever is chosen.</summary>
    static LudoMivelCountryCard Badged(string code, LudoMivelCountryCard card)
    {
        var badge = card.Node.Placed("Badge", 20, 24, 54, 54).Plate(15, "#2F5A86").Node;
        badge.Filled("Code").Write(code, 18, Font.Bold, Gold).Verbatim = true;
        card.countryNameText.Verbatim = card.currencyText.Verbatim = true;
        return card;
    }
}
