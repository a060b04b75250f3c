using static LudoMivel.Game.ClassicPalette;

namespace LudoMivel.Game;

/// <summary>The choice of Duel or Arena and of an entry, with the rules sheet over it.</summary>
public static class ClassicScene
{
    /// <summary>Builds all that is seen, and answers "ClassicPanel" for its controllers to be put on.</summary>
    public static Node BuildPanel()
    {
        var root = Stage.Canvas("ClassicCanvas").Filled("ClassicRoot").Carrying<FadeGroup>();
        root.Tint(Bg, takesHits: true);
        var panel = root.Filled("ClassicPanel");
        LudoMivelAAAClassicPanelAuthoredPolish.ApplyVisualPolish(panel);
        panel.FindBelow("ClassicFixedActionButton")!.Add<LudoMivelAAAClassicCtaModeColorStateV3>(state =>
            state.Arena = new(ArenaBlue, ArenaTitleCyan, ArenaDeep, ArenaInk));
        Rules(panel.Filled("ClassicRulesBackdrop").Hidden());
        return panel;
    }

    static void Rules(Node backdrop)
    {
        backdrop.Tint(new(0, 0, 0, 0.78f));
        backdrop.Filled("ClassicRulesBackdropButton").Tappable();
        var sheet = backdrop.Footed("ClassicRulesCard", 860, up: 36, sides: 36).RoundFace(Card, 54).Edged(Line, 1.5f);
        sheet.Get<Picture>()!.TakesHits = true;
        sheet.Topped("ClassicRulesTitle", 70, 48, 54).Lettered("Duel Rules", 48, Text, TextAlign.Left);
        sheet.Filled("ClassicRulesBody", 54, 200, 54, 144).Worded("", 34, Text.WithAlpha(0.78f));
        sheet.Footed("ClassicRulesCloseButton", 117, 48, 54).RoundFace(Gold, 40.5f).Pressable()
            .Filled("Label").Lettered("Got it", 36, GoldInk);
    }
}
