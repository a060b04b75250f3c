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
        EntryPanelRules.Build(panel, ClassicPanelLook.Look);
        return panel;
    }
}
