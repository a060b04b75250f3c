using static LudoMivel.Game.Chance;

namespace LudoMivel.Game;

/// <summary>
/// Lets confetti rain from above its rectangle, for as long as the game runs and nobody stops it; shown in
/// "Legacy.Result.Confetti".
/// </summary>
[Single]
public sealed class LudoMivelAAAResultPanelConfettiFx : Component
{
    const float Pause = 0.12f, Drop = 2200;

    static readonly Color[] Colors =
        [new(1, 0.82f, 0.12f), new(1, 0.95f, 0.4f), new(0.43f, 0.71f, 1), new(1, 0.35f, 0.35f)];
    static readonly SparkKind Paper = new(Ease.Evenly, _ => 1) { Sway = 40, SwayTurns = 6 / MathF.Tau };

    SparkLayer? layer;
    bool isRaining;
    float untilNext;

    public void Play()
    {
        if (!IsActiveAndEnabled) return;
        if (layer.OrNull() is null)
        {
            var node = new Node("Confetti", Node);
            node.Box.Stretch();
            layer = node.Add<SparkLayer>(sparks => sparks.FollowsGameTime = true);
        }
        (isRaining, untilNext) = (true, 0);
    }

    public void Stop()
    {
        isRaining = false;
        layer.OrNull()?.Clear();
    }

    protected override void OnUpdate()
    {
        if (!isRaining) return;
        for (untilNext -= App.Clock.Step; untilNext <= 0; untilNext += Pause) AddPiece();
    }

    protected override void OnDisable() => Stop();

    void AddPiece()
    {
        var start = new Vector2(Between(-0.5f, 0.5f) * Box.Width + Between(-480, 480), 0.55f * Box.Height);
        layer!.Add(new(Paper, start, start - new Vector2(0, Drop), new Vector2(Between(8, 14), Between(8, 14)),
            Colors[Random.Shared.Next(Colors.Length)], Between(2.4f, 3.8f))
        { Spin = Between(-720, 720) });
    }
}
