namespace LudoMivel.Game;

/// <summary>The ways into the support pages, and back to where the player came from.</summary>
public static class NativeSupportRoute
{
    public const int HomePage = 0, TicketsPage = 1, AssistantPage = 2, FormPage = 3;

    static readonly PerRun<Visit> visit = new(() => new());

    /// <summary>Whether there are support pages to go to.</summary>
    public static bool IsOpen => App.Scenes.CanLoad(SceneNames.SettingsSupport);

    /// <summary>Whether support was opened from the settings, and Back leads there.</summary>
    internal static bool ReturnsToSettings
    {
        get => Now.ReturnsToSettings;
        set => Now.ReturnsToSettings = value;
    }

    static Visit Now => visit.Value;

    static bool HasLobby => HomeLobby.Current is not null;

    public static void Reset()
    {
        visit.Value = new();
        App.Scenes.Loaded -= Loaded;
        App.Scenes.Loaded += Loaded;
    }

    /// <param name="ticketId">Above 0 it opens that ticket, whatever the page.</param>
    public static void Open(int page = HomePage, int ticketId = 0)
    {
        (Now.Page, Now.Ticket) = (page, Math.Max(0, ticketId));
        Now.Reveal?.Stop();
        LudoMivelStandaloneHomePanelSceneState.OpenSettingsSupport("support");
        if (SettingsQuickCache.Scene is { } scene)
        {
            if (scene.FirstIn<ISupportPanel>() is not { Node.IsShown: true })
                Now.ReturnsToSettings = SettingsQuickCache.IsVisible
                    && scene.AllIn<ISettingsPresentation>().Exists(sheet => sheet.Node.IsActive);
            if (HasLobby) SettingsQuickCache.Open();
            Reveal(scene);
        }
        else if (!Now.IsLoading)
        {
            Now.ReturnsToSettings = false;
            var mode = Now.Result != null ? SceneMode.Additive : SceneMode.Single;
            Now.IsLoading = HasLobby ? SettingsQuickCache.Open()
                : App.Scenes.LoadInBackground(SceneNames.SettingsSupport, mode) is not null;
            if (!Now.IsLoading) Left();
        }
    }

    /// <summary>Opens support in place of a result, which returns when support is closed.</summary>
    public static void OpenFromResult(Node? result)
    {
        if (result == null || !IsOpen) return;
        (Now.Result, Now.ReturnsToSettings, Now.ReturnsToLogin) = (result, false, false);
        result.Active = false;
        Open();
    }

    /// <summary>The player is in the support pages, and the result waits.</summary>
    public static bool IsVisitFrom(Node result) => Now.Result != null && Now.Result == result;

    public static void OpenFromLogin()
    {
        Now.ReturnsToLogin = true;
        Open();
    }

    /// <param name="owner">The support panel's controller.</param>
    public static void Close(Component owner)
    {
        CancelPendingReveal();
        var scene = owner.Node.Scene!;
        if (Now.ReturnsToLogin && Now.Result == null)
        {
            TryReturnOutside(scene);
            return;
        }
        owner.Node.Active = false;
        if (TryReturnOutside(scene)) return;
        if (!Now.ReturnsToSettings)
        {
            scene.FirstIn<LudoMivelStandaloneHomePanelSceneController>()?.ReturnHome();
            return;
        }
        Now.ReturnsToSettings = false;
        LudoMivelStandaloneHomePanelSceneState.OpenSettingsSupport("settings");
        LudoMivelStandaloneHomePanelSceneController.PrepareAllIn(scene);
        SettingsQuickCache.ShowSettingsSheet(scene);
    }

    public static void CancelPendingReveal()
    {
        Now.IsLoading = false;
        Now.Reveal?.Stop();
    }

    /// <summary>Goes back to the result or the sign-in, if the player came from one of them.</summary>
    internal static bool TryReturnOutside(Scene scene)
    {
        if (Now.Result != null)
        {
            if (!SettingsQuickCache.Hide(scene)) App.Scenes.Unload(scene);
        }
        else if (Now.ReturnsToLogin) App.Scenes.Load(SceneNames.Login);
        else return false;
        Left();
        return true;
    }

    /// <summary>The visit is over, by whichever way; a result that made room for it is never lost.</summary>
    internal static void Left()
    {
        CancelPendingReveal();
        var result = Now.Result.OrNull();
        visit.Value = new();
        result?.Active = true;
    }

    static void Loaded(Scene scene, SceneMode mode)
    {
        if (scene.Name != SceneNames.SettingsSupport || !Now.IsLoading) return;
        Now.IsLoading = false;
        Reveal(scene);
    }

    static void Reveal(Scene scene)
    {
        if (scene.FirstIn<LudoMivelStandaloneHomePanelSceneController>() is { } host)
            Now.Reveal = host.Run(AfterSetup(host, scene));
    }

    /// <summary>The panel's own controllers take some frames to settle, and would undo an earlier choice.</summary>
    static IEnumerator AfterSetup(LudoMivelStandaloneHomePanelSceneController host, Scene scene)
    {
        // Asked now: by then the scene's own preparation has taken the message and set what it is about.
        var hasPrefill = LudoMivelStandaloneHomePanelSceneState.HasPendingSupportPrefill;
        yield return Frames.Pass(4);
        var support = scene.FirstIn<ISupportPanel>();
        if (!hasPrefill) support?.ClearRelatedContext();
        host.ShowNativeSupport();
        yield return Frames.Pass(1);
        if (Now.Page == TicketsPage || Now.Ticket > 0) support?.OpenTicket(Now.Ticket);
        else if (Now.Page == AssistantPage) support?.OpenPrototypeBot();
        else if (Now.Page == FormPage) support?.OpenTicketPanel();
    }

    sealed class Visit
    {
        public int Page, Ticket;
        public bool IsLoading, ReturnsToSettings, ReturnsToLogin;
        public Node? Result;
        public Routine? Reveal;
    }
}
