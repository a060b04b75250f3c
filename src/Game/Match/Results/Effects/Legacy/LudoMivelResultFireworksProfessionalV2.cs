/*
 * Queues a whole celebration at once when the panel is ready and its mood is a win or a new best.
 * Delays on the sparks stage it, not a routine: the rockets start first, the cascade follows from
 * 0.55 to 1.79 seconds, and the rain comes at 1.99. The base class clears the layer when the
 * component is disabled.
 */
using static LudoMivel.Game.Legacy.PanelBurst;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Two rockets, a cascade of bursts and a rain of sparkles. <see cref="LudoMivelAAAResultMoodFx"/> replaced it; shown
/// in "Legacy.Result.Fireworks".
/// </summary>
[Single, Order(16000)]
public sealed class LudoMivelResultFireworksProfessionalV2 : PanelFireworks
{
    /// <summary>
    /// The first pair sits where the rockets end and goes off just after their 0.48 seconds of
    /// flight.
    /// </summary>
    static readonly Shot[] Cascade =
    [
        new(0.55f, -205, 300, Gold, 26, 175), new(0.55f, 205, 320, Cyan, 26, 175),
        new(0.89f, -85, 395, Cyan, 20, 145), new(0.89f, 90, 405, Gold, 20, 145),
        new(1.31f, 0, 350, White, 18, 120),
        new(1.79f, -285, 225, Cyan, 16, 125), new(1.79f, 285, 235, Gold, 16, 125),
    ];

    protected override string LayerName => "ResultFireworksProfessionalV2";

    protected override void OnPanelReady()
    {
        if (!ShouldCelebrate()) return;
        AddRocket(Layer, new Vector2(-255, -430), new Vector2(-205, 300), Gold);
        AddRocket(Layer, new Vector2(255, -430), new Vector2(205, 320), Cyan);
        foreach (var shot in Cascade)
            PanelBurst.Add(Layer, new Vector2(shot.X, shot.Y), shot.Color, shot.Count, shot.Reach, shot.At);
        AddRain(Layer, delay: 1.99f);
    }
}
