namespace LudoMivel.Gallery;

/// <summary>Puts a sample on the match-flow sheet once that has loaded.</summary>
sealed class MatchFlowShowcase : Component
{
    public Action Show { get; set; } = () => { };

    /// <summary>What is done to the sheet afterwards.</summary>
    public Action<Node>? Alter { get; set; }

    protected override void OnStart() => Run(Play());

    IEnumerator Play()
    {
        Show();
        if (Alter is null) yield break;
        yield return Wait.Until(() => LudoMivelAAAMatchFlowSceneRuntime.FindPanel() is { Active: true });
        yield return null;
        Alter(LudoMivelAAAMatchFlowSceneRuntime.FindPanel()!);
    }
}
