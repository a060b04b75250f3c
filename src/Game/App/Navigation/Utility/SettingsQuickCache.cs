namespace LudoMivel.Game;

/// <summary>Keeps settings and support loaded over home and hides only their canvases, so they open at once.</summary>
public static class SettingsQuickCache
{
    static readonly PerRun<Page> page = new(() => new());

    public static bool IsVisible => Now.IsWanted && Scene is not null;

    /// <summary>This page or any other utility scene is on the screen.</summary>
    public static bool UtilityOwnsBack => IsVisible || LudoMivelStandaloneHomePanelSceneController.IsAnyOtherShown;

    /// <summary>Opens again the page on show, as it is now; none when it is hidden.</summary>
    internal static Action? WayHere
    {
        get
        {
            if (!IsVisible) return null;
            var (tab, fromSettings, visit) = (LudoMivelStandaloneHomePanelSceneState.SettingsSupportTabId,
                NativeSupportRoute.ReturnsToSettings, Now.Visit);
            return () =>
            {
                LudoMivelStandaloneHomePanelSceneState.OpenSettingsSupport(tab);
                // Only hidden since, it stands as the player left it: in a ticket's form, or with MivelBot.
                Now.IsAsLeft = visit == Now.Visit;
                if (Open()) NativeSupportRoute.ReturnsToSettings = fromSettings;
            };
        }
    }

    internal static Scene? Scene => App.Scenes.Find(SceneNames.SettingsSupport);

    static Scene? Home => HomeLobby.Current?.Node.Scene;

    static Page Now => page.Value;

    public static void Reset()
    {
        page.Value = new();
        App.Scenes.Unloaded -= Unloaded;
        App.Scenes.Unloaded += Unloaded;
    }

    public static bool Open()
    {
        if (Scene is null && Now.Loading is not { Done: false })
        {
            Now.Loading = App.Scenes.LoadInBackground(SceneNames.SettingsSupport, SceneMode.Additive);
            if (Now.Loading is null) return false;
            Now.Loading.Completed += Arrive;
        }
        Now.IsWanted = true;
        LudoMivelUtilitySceneCache.CancelPending();
        LudoMivelSceneNavigator.Active?.ClearPendingInteractiveRoute();
        if ((Now.Home = Home) is { } home)
            BackListener.Ensure(home, "QuickSettingsBack", BackRanks.QuickSettings, AnswerBack);
        if (Scene is { } scene) Present(scene);
        return true;
    }

    /// <summary>False for any other scene, and without a lobby to return to.</summary>
    public static bool Hide(Scene? scene)
    {
        if (scene?.Name != SceneNames.SettingsSupport || Home is null) return false;
        if (Now.IsWanted) LudoMivelPanelSound.Whoosh(opens: false);
        Now.IsWanted = false;
        Now.HiddenCanvases ??= scene.HideCanvases();
        NativeSupportRoute.Left();
        return true;
    }

    /// <summary>Hides the page; one that is still on its way will arrive hidden.</summary>
    internal static void Dismiss()
    {
        if (!Now.IsWanted || Hide(Scene)) return;
        Now.IsWanted = false;
        NativeSupportRoute.Left();
    }

    internal static void ShowSettingsSheet(Scene scene) => scene.FirstIn<ISettingsPresentation>()?.ShowSheet();

    static bool AnswerBack()
    {
        if (!Now.IsWanted) return false;
        if (LudoMivelStandaloneHomePanelSceneController.In(Scene) is { } screen) screen.HandleBackKey();
        else Dismiss();
        return true;
    }

    static void Arrive(Scene scene)
    {
        if (Home is null) App.Scenes.Unload(scene);
        else if (Now.IsWanted) Present(scene);
        else Hide(scene);
    }

    static void Present(Scene scene)
    {
        LudoMivelPanelSound.Whoosh(opens: true);
        foreach (var canvas in Now.HiddenCanvases ?? []) canvas.OrNull()?.Enabled = true;
        Now.HiddenCanvases = null;
        var asLeft = Now.IsAsLeft;
        Now.IsAsLeft = false;
        LudoMivelStandaloneHomePanelSceneController.PrepareAllIn(scene, asLeft);
        if (asLeft) return;
        Now.Visit++;
        if (!LudoMivelStandaloneHomePanelSceneState.WantsSupport) ShowSettingsSheet(scene);
    }

    static void Unloaded(Scene scene)
    {
        if (scene.Name != SceneNames.SettingsSupport && scene != Now.Home) return;
        Now.Loading?.Cancel();
        NativeSupportRoute.Left();
        page.Value = new();
        if (Scene is { } orphan) App.Scenes.Unload(orphan);
    }

    sealed class Page
    {
        public bool IsWanted, IsAsLeft;

        /// <summary>How often it was opened anew.</summary>
        public int Visit;

        public SceneLoad? Loading;
        public Scene? Home;
        public List<Canvas>? HiddenCanvases;
    }
}
