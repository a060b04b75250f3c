namespace LudoMivel.Game;

/// <summary>A screen that a link leads to.</summary>
/// <param name="Scene">Without it the link leads nowhere.</param>
/// <param name="NeedsHome">It lies over the lobby, which only a signed-in player with a profile may see.</param>
sealed record LinkTarget(Action<Uri> Open, string? Scene = null, bool NeedsHome = true)
{
    /// <summary>These lead home by themselves.</summary>
    static readonly string[] OnTheWayHome =
        [SceneNames.Country, SceneNames.Language, SceneNames.Login, SceneNames.ProfileSetup, SceneNames.Home];

    public bool IsWithinReach => Interruption.Link.MayShow()
        && (!NeedsHome || MayEnter && App.Scenes.Active?.Name == SceneNames.Home);

    static bool MayEnter => LudoMivelHomeSceneAuthGuard.MayEnterHome;

    /// <summary>Brings the lobby where only that is missing: a feature scene alone would have no way back.</summary>
    public void Approach()
    {
        if (NeedsHome && Interruption.Link.MayShow() && MayEnter && !OnTheWayHome.Contains(App.Scenes.Active?.Name))
            LudoMivelHomeSceneAsyncLoader.Load(null, SceneNames.Home);
    }
}
