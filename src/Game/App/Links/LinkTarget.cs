namespace LudoMivel.Game;

/// <summary>A screen that a link leads to.</summary>
/// <param name="Scene">Without it the link leads nowhere.</param>
/// <param name="NeedsHome">It lies over the lobby, which only a signed-in player with a profile may see.</param>
sealed record LinkTarget(Action<Uri> Open, string? Scene = null, bool NeedsHome = true)
{
    /// <summary>The start must finish its checks, and a match or a search is never thrown away for a link.</summary>
    static readonly string[] Undisturbed =
    [
        SceneNames.Splash, SceneNames.MatchFlow, SceneNames.Gameplay, SceneNames.Result,
        SceneNames.MrMivelPractice,
    ];

    /// <summary>These lead home by themselves.</summary>
    static readonly string[] OnTheWayHome =
        [SceneNames.Country, SceneNames.Language, SceneNames.Login, SceneNames.ProfileSetup, SceneNames.Home];

    public bool IsWithinReach => !IsBusy && (!NeedsHome || MayEnter && App.Scenes.Active?.Name == SceneNames.Home);

    /// <summary>The player is in a match, a search or a result, or on the way there.</summary>
    public static bool IsBusy => App.Scenes.Active is null || GameplayResumeState.CanResumeNow()
        || Array.Exists(Undisturbed, name => App.Scenes.Find(name) is { } scene && IsInUse(scene));

    static bool MayEnter => LudoMivelHomeSceneAuthGuard.MayEnterHome;

    /// <summary>The sheets of a search and of a result stay loaded over home when they are closed.</summary>
    static bool IsInUse(Scene scene) => scene == App.Scenes.Active
        || scene.Roots.Any(root => root.AllBelow<Graphic>().Exists(graphic => graphic.Node.IsShown));

    /// <summary>Brings the lobby where only that is missing: a feature scene alone would have no way back.</summary>
    public void Approach()
    {
        if (NeedsHome && !IsBusy && MayEnter && !OnTheWayHome.Contains(App.Scenes.Active?.Name))
            LudoMivelHomeSceneAsyncLoader.Load(null, SceneNames.Home);
    }
}
