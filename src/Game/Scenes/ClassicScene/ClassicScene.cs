using static LudoMivel.Game.ClassicPalette;

namespace LudoMivel.Game;

/// <summary>The choice of Duel or Arena and of an entry, with the rules sheet over it.</summary>
public static class ClassicScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Classic, Build);

    /// <summary>Builds all that is seen, and answers "ClassicPanel" for its controllers to be put on.</summary>
    public static Node BuildPanel()
    {
        var root = Stage.Canvas("ClassicCanvas").Filled("ClassicRoot").Carrying<FadeGroup>();
        // Behind a notch too, which the panel itself keeps off.
        root.Filled("ClassicBackground").Tint(EntryPanelLook.Bg, takesHits: true);
        var panel = root.Filled("ClassicPanel").Carrying<SafeAreaFitter>();
        LudoMivelAAAClassicPanelAuthoredPolish.ApplyVisualPolish(panel);
        panel.FindBelow("ClassicFixedActionButton")!.Add<LudoMivelAAAClassicCtaModeColorStateV3>(state =>
            state.Arena = new(ArenaBlue, ArenaTitleCyan, ArenaDeep, ArenaInk));
        EntryPanelRules.Build(panel, ClassicPanelLook.Look);
        return panel;
    }

    /// <summary>Colours the panel's tabs, and adds the button for a balance that is too short.</summary>
    internal static void Equip(Node panel)
    {
        panel.FindBelow("ClassicFixedFooter")!.Hung("ClassicAddFundsButton", Anchor.Right, new(-54, 0), new(330, 99))
            .Hidden().RoundFace(Gold, 31.5f).Pressable()
            .Filled("Label", 18, 0, 18).Lettered("Add funds", 34, GoldInk);
        // The fill of a tab is never drawn, so its face and its label tell which one is chosen.
        foreach (var mode in (ClassicModeLook[])[ClassicModeLook.Duel, ClassicModeLook.Arena])
            panel.FindBelow(mode.SwitchName)!.Add<LudoMivelAAAClassicModeSwitchState>(tab =>
            {
                (tab.DuelSwitch, tab.ControlOutline) = (mode.IsDuel, true);
                tab.Normal = tab.Normal with { Outline = Color.Clear };
                tab.Hover = tab.Hover with { Font = mode.Badge, Outline = mode.Accent.WithAlpha(0.3f) };
                tab.Pressed = tab.Pressed with { Background = mode.Accent, Outline = mode.Accent };
                tab.Selected = new(EntryPanelLook.Bg.Blend(mode.Accent, 0.16f), tab.Selected.ActiveFill, mode.Badge,
                    mode.Accent.WithAlpha(0.7f));
            });
    }

    static void Build(Scene scene)
    {
        var top = new Node("ClassicSceneController").Carrying<ClassicSceneController>();
        top.Add<LudoMivelClassicSceneRuntimeEnvironment>().StandaloneEventSystem = Stage.Input().Node.Hidden();
        var panel = BuildPanel();
        Equip(panel);
        panel.Add<LudoMivelAAAClassicPanelController>().BakedClassicSceneMode = true;
        panel.Add<LudoMivelAAAClassicAuthoredOverlayController>();
    }
}
