namespace LudoMivel.Game.Legacy;

/// <summary>Plays a timetable of bursts over a result panel that has something to celebrate.</summary>
public abstract class PanelFireworks : Component
{
    SparkLayer? layer;

    /// <summary>One burst: when it goes off, where from the panel's middle, and how large it is.</summary>
    protected readonly record struct Shot(float At, float X, float Y, Color Color, int Count, float Reach);

    protected abstract string LayerName { get; }

    protected abstract IReadOnlyList<Shot> Shots { get; }

    protected SparkLayer Layer => layer.OrNull() ?? (layer = MakeLayer());

    protected override void OnEnable() => Run(Begin());

    protected override void OnDisable() => layer.OrNull()?.Clear();

    /// <summary>Once the panel shows its result.</summary>
    protected virtual void OnPanelReady() { }

    protected virtual void OnCelebrate()
    {
        foreach (var shot in Shots)
            PanelBurst.Add(Layer, new Vector2(shot.X, shot.Y), shot.Color, shot.Count, shot.Reach, shot.At);
    }

    bool ShouldCelebrate() => LudoMivelAAAResultPanelUiFactory.ResolvePresentationMood(
            Node.GetAbove<LudoMivelAAAResultPanelController>(inactive: true)?.ReferenceModel)
        is LudoMivelAAAResultPresentationMood.Victory or LudoMivelAAAResultPresentationMood.TournamentRankUp;

    IEnumerator Begin()
    {
        yield return null;
        yield return null;
        OnPanelReady();
        if (ShouldCelebrate()) OnCelebrate();
    }

    SparkLayer MakeLayer()
    {
        var node = new Node(LayerName, Node);
        node.Box.Stretch();
        return node.Add<SparkLayer>();
    }
}
