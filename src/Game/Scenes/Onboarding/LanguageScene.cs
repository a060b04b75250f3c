using static LudoMivel.Game.LoginLook;

namespace LudoMivel.Game;

/// <summary>Where a new player chooses English or French.</summary>
public static class LanguageScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Language, _ => Build());

    static void Build()
    {
        var view = OnboardingWords.View<LanguagePrototypeNativeView>("LudoMivelLanguageSceneCanvas", "LanguageView");
        view.Node.Add<LudoMivelLanguageSceneHookup>(hookup =>
            (hookup.requireSavedSelectionFlag, hookup.preserveHierarchyTexts) = (true, false));
        view.page.Node.Heading("Choose language", "Choose how you want to play");
        view.Body(87, 125).With(body =>
        {
            view.hero = body.Item("Hero").HeroCard().With(hero =>
            {
                view.heroDescription = hero.HeroWords("MAKE IT YOURS", "Play in your\nown language.",
                    "Pick a language to personalize your LudoMivel experience.");
                Greeting(hero.Placed("Hello", 274, 34, 84, 42), "Hello", turn: 7, gold: false);
                Greeting(hero.Placed("Bonjour", 284, 78, 92, 42), "Bonjour", turn: -6, gold: true);
            }).Box;
            view.section = body.Item("Section").Section("Available languages", "2 options").Box;
            view.english = Choice(body.Item("EnglishCardBorder"), "EN", "English", "English");
            view.french = Choice(body.Item("FrenchCardBorder"), "FR", "Français", "French · Français");
            view.hintPanel = body.Item("HintPanel").Plate(16, "#10253B", "#2E4863").With(panel =>
            {
                panel.Hung("Sign", Anchor.Left, new(15, 0), new(20))
                    .ProfileSign(ProfilePrototypeGraphic.Shape.Globe, Gold);
                view.hint = panel.Placed("Hint", 46, 15, 315, 36)
                    .Readable("You can change your language anytime in Settings.", 13, Font.Regular, Muted);
            }).Box;
            view.preview = body.Item("Selection").With(summary =>
            {
                view.selectionValue = summary.Summary("SELECTED LANGUAGE");
                view.selectionNote = summary.Placed("SelectionState", 168, 35, 200, 20)
                    .Readable("", 12, Font.Regular, Muted, TextAlign.Right);
            }).Box;
        });
        view.Dock(94, "Your choice can be changed later", "#15202C", "#B8C5D5");
        view.copy =
        [
            .. view.Node.AllBelow<Label>(inactive: true).Where(text => text is { Verbatim: false, Text: not "" })
                .Select(text => (text, text.Text)),
        ];
    }

    static void Greeting(Node bubble, string word, float turn, bool gold)
    {
        bubble.Plate(16, "#4379B3", "#8FB4DB", "#27507D").Gold = gold;
        bubble.Box.Turn = turn;
        bubble.Filled("Word").Write(word, 17, Font.Bold, gold ? Color.Hex("#19263B") : Color.White).Verbatim = true;
    }

    /// <summary>A language is named in its own words, whichever is chosen.</summary>
    static LanguagePrototypeNativeView.Choice Choice(Node card, string code, string name, string detail)
    {
        var face = card.Choice();
        var badge = card.Placed("Badge", 20, 24, 54, 54).Plate(15, "#2F5A86", bottom: "#1A3859");
        var letters = badge.Node.Filled("Code").Write(code, 18, Font.Bold, Gold);
        letters.Verbatim = true;
        card.Placed("Name", 90, 26, 244, 28).Readable(name, 19, Font.Bold, Color.White).Verbatim = true;
        card.Placed("Detail", 90, 55, 244, 20).Readable(detail, 13, Font.Regular, Muted).Verbatim = true;
        return new(card.Get<Button>()!, face, badge, letters,
            card.Placed("Radio", 346, 39, 24, 24).Add<LanguagePrototypeGraphic>(radio => radio.TakesHits = false));
    }
}
