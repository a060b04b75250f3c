namespace LudoMivel.Game.Legacy;

/// <summary>A show of sparks over a result panel, on a layer of its own.</summary>
public abstract class PanelFireworks : Component
{
    SparkLayer? layer;

    /// <summary>One burst: when it goes off, where from the panel's middle, and how large it is.</summary>
    protected readonly record struct Shot(float At, float X, float Y, Color Color, int Count, float Reach);

    protected abstract string LayerName { get; }

    protected SparkLayer Layer => layer.OrNull() ?? (layer = MakeLayer());

    /// <summary>Only a win and a new best are; every Arena says "2 Winners", also to those who lost it.</summary>
    public bool ShouldCelebrate() => LudoMivelAAAResultPanelUiFactory.ResolvePresentationMood(
            Node.GetAbove<LudoMivelAAAResultPanelController>(inactive: true)?.ReferenceModel)
        is LudoMivelAAAResultPresentationMood.Victory or LudoMivelAAAResultPresentationMood.TournamentRankUp;

    /// <summary>Ends the show. Its layer stays for the next.</summary>
    public void StopFx() => layer.OrNull()?.Clear();

    protected override void OnEnable() => Run(Begin());

    protected override void OnDisable() => StopFx();

    /// <summary>Once the panel shows its result.</summary>
    protected abstract void OnPanelReady();

    IEnumerator Begin()
    {
        yield return null;
        yield return null;
        OnPanelReady();
    }

    SparkLayer MakeLayer()
    {
        var node = new Node(LayerName, Node);
        node.Box.Stretch();
        return node.Add<SparkLayer>();
    }
}
