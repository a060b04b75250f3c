namespace LudoMivel.Game;

/// <summary>A screen that a link leads to.</summary>
/// <param name="Scene">Without it the link leads nowhere.</param>
/// <param name="NeedsHome">It lies over the lobby, which only a signed-in player with a profile may see.</param>
sealed record LinkTarget(Action<Uri> Open, string? Scene = null, bool NeedsHome = true)
{
    /// <summary>These lead home by themselves.</summary>
    static readonly string[] OnTheWayHome =
        [SceneNames.Country, SceneNames.Language, SceneNames.Login, SceneNames.ProfileSetup, SceneNames.Home];

    public bool IsWithinReach => MayLead && (!NeedsHome || MayEnter && App.Scenes.Active?.Name == SceneNames.Home);

    /// <summary>An open web page is left by the player alone.</summary>
    static bool MayLead => PageView.Current is null && Interruption.Link.MayShow();

    static bool MayEnter => LudoMivelHomeSceneAuthGuard.MayEnterHome;

    /// <summary>Brings the lobby where only that is missing: a feature scene alone would have no way back.</summary>
    public void Approach()
    {
        if (NeedsHome && MayLead && MayEnter && !OnTheWayHome.Contains(App.Scenes.Active?.Name))
            LudoMivelHomeSceneAsyncLoader.Load(null, SceneNames.Home);
    }
}
