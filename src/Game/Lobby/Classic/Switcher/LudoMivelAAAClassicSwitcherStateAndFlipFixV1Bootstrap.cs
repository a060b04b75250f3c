namespace LudoMivel.Game;

/// <summary>Gives every loaded Classic panel its coordinator.</summary>
public static class LudoMivelAAAClassicSwitcherStateAndFlipFixV1Bootstrap
{
    public static void Install()
    {
        App.Scenes.Loaded -= OnSceneLoaded;
        App.Scenes.Loaded += OnSceneLoaded;
        ConfigureLoadedClassicPanels();
    }

    public static void ConfigureLoadedClassicPanels()
    {
        foreach (var panel in Find.Each<LudoMivelAAAClassicPanelController>(inactive: true))
            panel.Node.GetOrAdd<LudoMivelAAAClassicSwitcherStateAndFlipFixV1Coordinator>().ConfigureNow();
    }

    static void OnSceneLoaded(Scene scene, SceneMode mode) => ConfigureLoadedClassicPanels();
}
