namespace LudoMivel.Gallery;

/// <summary>
/// Stands in for the screen that a piece would have been opened from: Back that nobody else answers leads home, and so
/// does an arrow that nobody has wired.
/// </summary>
sealed class WayHome : Component
{
    const int LastRank = -1;

    /// <summary>For the pieces that wire themselves a few frames after they are there.</summary>
    const float WiringSeconds = 0.5f;

    protected override void OnEnable() => App.Back.Add(this, LastRank, Leave);

    protected override void OnStart() => Run(WireArrows());

    static bool Leave()
    {
        if (LudoMivelAAAHomeController.Instance is not null) return false;
        App.Scenes.Load(SceneNames.Home);
        return true;
    }

    IEnumerator WireArrows()
    {
        yield return Wait.RealSeconds(WiringSeconds);
        foreach (var arrow in Find.All<Button>(inactive: true))
            if (arrow.Node.Name.EndsWith("BackButton") && arrow.Clicked.AddedCount == 0)
                arrow.Calling(() => App.Back.Press());
    }
}
