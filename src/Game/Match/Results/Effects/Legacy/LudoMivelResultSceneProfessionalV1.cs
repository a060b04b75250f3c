/*
 * Restyles the panel once it is ready and then repaints its buttons on every late update.
 * ApplyPolish runs the chrome, the labels and the buttons through ProfessionalPolish;
 * StartFireworks then fills the layer if the base class finds a reason to celebrate. The button
 * list is the only state kept here, and it is refreshed on enabling and on each ApplyPolish.
 */
using static LudoMivel.Game.Chance;
using static LudoMivel.Game.Legacy.ProfessionalPolish;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turns the result panel below it navy, cyan and gold, keeps its two buttons so, and lets off fireworks for a win.
/// <see cref="LudoMivelAAAResultMoodFx"/> replaced it; shown in "Legacy.Result.Professional".
/// </summary>
[Single, Order(14000)]
public sealed class LudoMivelResultSceneProfessionalV1 : PanelFireworks
{
    static readonly SparkKind Streak =
        new(Ease.Out, SparkKind.AtOnce) { Fall = 105, ScaleFrom = 1.05f, ScaleTo = 0.35f };

    static readonly Shot[] Bursts =
    [
        new(0.1f, -210, 300, Gold, 24, 175), new(0.1f, 210, 300, Cyan, 24, 175),
        new(0.4f, -90, 395, Cyan, 20, 145), new(0.4f, 95, 385, Gold, 20, 145),
        new(0.82f, -265, 215, Cyan, 16, 130), new(0.82f, 265, 225, Gold, 16, 130),
        new(1.37f, 0, 330, Gold, 22, 155),
    ];

    /// <summary>
    /// A button added below the panel later is not repainted until ApplyPolish runs again.
    /// </summary>
    IReadOnlyList<Button> buttons = [];

    protected override string LayerName => "ResultProfessionalFireworks";

    /// <summary>
    /// Inactive parts are included, so what is revealed later already has the look. It can be
    /// repeated, since the sizes are only raised to a minimum and never multiplied.
    /// </summary>
    public void ApplyPolish()
    {
        if (Node.GetBelow<LudoMivelAAAResultCinematicChromeV1>(inactive: true) is { } chrome) PolishChrome(chrome);
        var labels = Node.AllBelow<Label>(inactive: true);
        labels.ForEach(PolishHero);
        labels.ForEach(PolishStatCards);
        labels.ForEach(PolishLeaderboard);
        buttons = Node.AllBelow<Button>(inactive: true);
        ReassertButtons();
    }

    public void StartFireworks()
    {
        // Without clearing first, a second call would lay another show over the running one.
        StopFireworks();
        foreach (var shot in Bursts) Burst(shot);
    }

    public void StopFireworks() => StopFx();

    protected override void OnEnable()
    {
        // The base class waits before OnPanelReady, and late updates in between already need the
        // list.
        buttons = Node.AllBelow<Button>(inactive: true);
        base.OnEnable();
    }

    protected override void OnPanelReady()
    {
        ApplyPolish();
        if (ShouldCelebrate()) StartFireworks();
    }

    protected override void OnLateUpdate() => ReassertButtons();

    void ReassertButtons()
    {
        for (var i = 0; i < buttons.Count; i++)
            if (buttons[i].OrNull() is { } button) PolishButton(button);
    }

    void Burst(Shot shot)
    {
        var center = new Vector2(shot.X, shot.Y);
        for (var i = 0; i < shot.Count; i++)
        {
            // With 24 sparks they stand 15 degrees apart, and the jitter of 0.08 radians is under
            // 5 degrees, so neighbours keep their order.
            var angle = MathF.Tau * i / shot.Count + Between(-0.08f, 0.08f);
            var end = center + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Between(0.55f, 1) * shot.Reach;
            Layer.Add(new(Streak, center, end, new(Between(6, 10), Between(16, 28)), shot.Color, Between(0.75f, 1.15f))
            {
                // The streak is taller than wide; taking off 90 degrees lays its long side along
                // its flight, so one going straight up has a turn of 0.
                Delay = shot.At, Turn = float.RadiansToDegrees(angle) - 90,
            });
        }
    }
}
