namespace LudoMivel.Game;

// Readies panels before the player asks for them.
public sealed partial class HomePanelLoader
{
    static readonly HomePanelId[] FrequentPanelWarmOrder =
    [
        HomePanelId.Profile, HomePanelId.Notifications, HomePanelId.Rewards, HomePanelId.ReferEarn,
        HomePanelId.Support, HomePanelId.Settings, HomePanelId.Legal, HomePanelId.EditProfile,
        HomePanelId.ResponsiblePlay, HomePanelId.Duel, HomePanelId.Arena, HomePanelId.MatchFlow,
    ];

    /// <summary>Lets <see cref="PreloadPanel"/> work.</summary>
    public bool warmCacheEnabled;

    /// <summary>Off, the frequent panels are warmed after the start.</summary>
    public bool scenePanelsOnly = true;

    Routine? warming;

    public void PreloadPanel(HomePanelId id)
    {
        if (id is HomePanelId.History or HomePanelId.MatchFlow || !warmCacheEnabled || IsOpen(id)) return;
        if (Resolve(id) is { CachePolicy: HomePanelCachePolicy.PreloadAndKeepAlive }) Bind(id)?.Root.Active = false;
    }

    protected override void OnStart()
    {
        if (warmCacheEnabled) Log.Info($"{Tag} The warm cache is enabled.");
        if (!scenePanelsOnly && FastNavigationMode.IsOn)
            warming = Run(WarmFrequentPanelsRoutine());
    }

    protected override void OnDisable() => Stop(warming);

    IEnumerator WarmFrequentPanelsRoutine()
    {
        yield return Frames.Pass(3);
        foreach (var id in FrequentPanelWarmOrder)
        {
            while (navigationBusy || NavigationWords.IsTouched || LudoMivelSceneNavigator.AnyAdditiveModeOwnsBack)
                yield return null;
            if (!IsLoaded(id)) PreloadPanelForSpeed(id);
            yield return Frames.Pass(2);
        }
    }

    void PreloadPanelForSpeed(HomePanelId id)
    {
        if (id == HomePanelId.MatchFlow || registry is null || !registry.TryGet(id, out var entry)
            || entry.Prefab == null || Bind(id) is not { } panel) return;
        panel.Root.GetOrAdd<FadeGroup>().SetShown(false);
        panel.Root.Active = false;
    }
}
