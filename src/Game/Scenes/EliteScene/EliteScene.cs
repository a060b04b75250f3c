using static LudoMivel.Game.LudoMivelAAAEliteSwitchFullStateV1;

namespace LudoMivel.Game;

/// <summary>The choice of Elite Duel or Arena and of a tier, with the rules sheet over it.</summary>
public static class EliteScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Elite, Build);

    static void Build(Scene scene)
    {
        var canvas = Stage.Canvas("EliteCanvas");
        var root = canvas.Filled("EliteRoot").Carrying<FadeGroup>();
        // Behind a notch too, which the panel itself keeps off.
        root.Filled("EliteBackground").Tint(EntryPanelLook.Bg, takesHits: true);
        var panel = root.Filled("ElitePanel").Carrying<SafeAreaFitter>();
        LudoMivelAAAElitePanelAuthoredPolish.ApplyVisualPolish(panel);
        foreach (var role in Enum.GetValues<SwitchRole>())
        {
            Tab(panel.FindBelow($"Elite{role}Switch")!, role);
            panel.FindBelow($"Elite{role}ModeHero")!.FindBelow("EliteHeroEmblem")!
                .Add<LudoMivelAAAEliteHeroFlipFXV1>();
        }
        var action = panel.FindBelow("EliteFixedActionButton")!.Carrying<LudoMivelAAAEliteCtaModeColorStateV1>();
        var controller = panel.Add<LudoMivelAAAElitePanelController>(added => added.BakedEliteSceneMode = true);
        EntryPages.Build(panel, controller, panel.FindBelow("EliteEntryRulesLink")!.Get<Button>());
        action.Filled("EliteAddFundsButton").Hidden().RoundFace(Color.Clear).Pressable();
        foreach (var page in panel.AllBelow<EntryReferenceView>(inactive: true))
            page.Play!.Node.Filled("EliteAddFundsButton").Hidden()
                .Button(SurfaceLook.GoldButton, "Insufficient Balance · Add funds");
        EntryPanelRules.Build(panel, LudoMivelAAAElitePurpleHtmlParity.Look);
        // Heard at the press, as Classic's are.
        foreach (var button in panel.AllBelow<Button>(inactive: true))
            if (button.Get<UIButtonClickSound>() is null) button.Node.Sounding(UIButtonClickSound.CueOf(button.Node));
        panel.Add<LudoMivelAAAEliteAuthoredOverlayController>(overlay =>
        {
            overlay.Arena = overlay.Arena with { Light = ElitePalette.ArenaRose };
            overlay.RulesLinkText = panel.FindBelow("EliteEntryRulesLinkText")!.Get<Label>();
        });
        new Node("EliteSceneController").Add<EliteSceneController>();
        new Node("EliteEnvironment").Add<LudoMivelEliteSceneRuntimeEnvironment>(environment =>
        {
            environment.StandaloneEventSystem = Stage.Input().Node.Hidden();
            (environment.EliteCanvas, environment.EliteRoot) = (canvas.Get<Canvas>(), root);
            environment.StandaloneBackButton = panel.FindBelow("ElitePanelBackButton")!.Get<Button>();
            environment.CountryTexts =
                panel.AllBelow<Label>(inactive: true).FindAll(label => label.Node.Name == "EliteHeroCountryText");
        });
    }

    static void Tab(Node tab, SwitchRole role)
    {
        var fills = ElitePalette.ActionOf(role == SwitchRole.Duel);
        tab.Add<LudoMivelAAAEliteSwitchFullStateV1>(state =>
        {
            state.Role = role;
            state.Normal = (EntryPanelLook.SwitchShell, PanelTools.White(0.6f));
            state.Hover = (EntryPanelLook.SwitchShell.Blend(fills.Normal, 0.25f), fills.Text);
            (state.Pressed, state.Active) = ((fills.Pressed, fills.Text), (fills.Normal, fills.Text));
            state.ActiveHover = (fills.Hover, fills.Text);
        });
        LudoMivelAAAElitePanelVisualUtility.ApplyModeVisualStateOnly(tab.Parent, duel: true);
    }
}
