namespace LudoMivel.Gallery;

/// <summary>
/// Stands in for the home that a piece would have been opened from, where there is none: Back that nobody else answers
/// leads there, and so does an arrow that nobody has wired.
/// </summary>
sealed class WayHome : Component
{
    const int LastRank = -1;

    /// <summary>For the pieces that wire themselves a few frames after they are there.</summary>
    const float WiringSeconds = 0.5f;

    static bool HasHome => LudoMivelAAAHomeController.Instance is not null;

    protected override void OnEnable() => App.Back.Add(this, LastRank, Leave);

    protected override void OnStart() => Run(WireArrows());

    static bool Leave()
    {
        if (HasHome) return false;
        App.Scenes.Load(SceneNames.Home);
        return true;
    }

    IEnumerator WireArrows()
    {
        yield return Wait.RealSeconds(WiringSeconds);
        if (HasHome) yield break;
        foreach (var arrow in Find.All<Button>(inactive: true))
            if (arrow.Node.Name.EndsWith("BackButton") && arrow.Clicked is { AddedCount: 0, InScene: [] })
                arrow.Calling(() => App.Back.Press());
    }
}
