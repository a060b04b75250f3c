using static LudoMivel.Game.Legacy.StartMotion;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Lets a country page's four blocks rise one after another, and its ornaments swing, on the game's clock.
/// <see cref="CountryPrototypeView"/> replaced its two kinds.
/// </summary>
public abstract class PremiumCountryMotion : MovingCountryPage
{
    [MayBeEmpty] public FadeGroup? topBar, heroGroup, panelGroup, buttonGroup;

    protected abstract Style Moves { get; }

    FadeGroup?[] Blocks => [topBar, heroGroup, panelGroup, buttonGroup];

    protected override void OnWake()
    {
        base.OnWake();
        foreach (var block in Blocks) block?.Alpha = 0;
    }

    protected override void OnStart() => Run(Intro());

    protected override void OnUpdate()
    {
        var (glow, dots) = (Moves.Glow, Moves.Dots);
        var breath = MathF.Sin(glow.Speed * GameNow);
        glowOrb?.Scale = new(1 + glow.Growth * breath);
        glowOrbGroup?.Alpha = glow.Alpha + glow.Flicker * breath;
        for (var i = 0; i < diceDotGroups.Length; i++)
        {
            var angle = dots.Speed * GameNow + Moves.DotLag * i;
            var flicker = dots.Flicker * MathF.Sin(angle);
            ShowDot(i, angle, new(7, 24), dots.Alpha + flicker, 0.45f + flicker);
            diceDotGroups[i]?.Scale = new(1 + dots.Growth * MathF.Sin(angle));
        }
    }

    protected IEnumerator Leave(float seconds, bool inBackground)
    {
        yield return Darken(seconds, Ease.Evenly, real: false);
        if (nextSceneName == "") yield break;
        if (inBackground) App.Scenes.LoadInBackground(nextSceneName);
        else App.Scenes.Load(nextSceneName);
    }

    IEnumerator Intro()
    {
        foreach (var (block, step) in Blocks.Zip(Moves.Arrivals))
        {
            yield return Over(step.Delay, null, real: false);
            if (block is null) continue;
            var arrival = Run(Over(step.Seconds, share =>
            {
                block.Alpha = Ease.Out(share);
                Rests.Shift(block.Box, 0, -step.Rise * (1 - Ease.Out(share)));
            }, real: false));
            if (step.IsAwaited) yield return arrival;
        }
    }

    protected sealed record Arrival(float Delay, float Seconds, float Rise, bool IsAwaited = false);

    protected sealed record Swing(float Speed, float Growth, float Alpha, float Flicker);

    /// <param name="Arrivals">Of top bar, hero, panel and button.</param>
    protected sealed record Style(Arrival[] Arrivals, Swing Glow, Swing Dots, float DotLag);
}
