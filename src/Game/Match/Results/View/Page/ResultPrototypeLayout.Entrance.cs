/*
 * Drives the motion of the page from one number, the seconds since Begin. Paint calls Begin when
 * the result or the preview flag changes, and Tick then derives every position and scale from Age
 * instead of adding up steps. Tick relies on unit and emblemPlace, which Place sets.
 */
namespace LudoMivel.Game;

// How the page comes in, and the little that moves afterwards.
public sealed partial class ResultPrototypeLayout
{
    /// <summary>
    /// Settled lies far beyond the entrance and beyond PracticeCheerSeconds, so reduced motion and
    /// previews show the end state at once and a practice win without fireworks.
    /// </summary>
    const float Settled = 60, PracticeCheerSeconds = 1.65f;

    SlideIn[]? parts;
    double began;

    /// <summary>Seconds since the result came up.</summary>
    float Age => isPreview || ReduceMotion ? Settled : (float)(App.Clock.UnscaledTime - began);

    /// <summary>
    /// Made on first use, because the boxes and fades arrive through required properties, after the
    /// field initializers have run.
    /// </summary>
    SlideIn[] Parts => parts ??=
    [
        new(Hero.Box, Hero.Fade, 0, 0.36f, depth: 12),
        new(Hero.Money.Box, Hero.MoneyFade, 0.16f, 0.36f, depth: 9),
        new(Standings.Box, Standings.Fade, 0.34f, 0.4f, depth: 9),
        new(Details.Box, Details.Fade, 0.34f, 0.4f, depth: 9),
    ];

    public override void Tick()
    {
        // Until Place has found a width there is no scale to move by.
        if (unit <= 0) return;
        var age = Age;
        foreach (var part in Parts) part.Show(age, unit);
        Hero.Emblem.Scale = new Vector2(Pop(age));
        if (ReduceMotion || isPreview) return;
        // The sway grows in over the first half second, then swings 3 prototype pixels either way,
        // about once in 2.9 seconds.
        var lift = Ease.Out(Math.Min(2 * age, 1)) * MathF.Sin(2.2f * age) * 3 * unit;
        // Added to the resting place, not to the current position, so the sway cannot pile up.
        Hero.Emblem.Position = emblemPlace + new Vector2(0, lift);
        if (Hero.Rays.Node.Active) Hero.Rays.Box.Turn = -6 * age;
    }

    void Begin(LudoMivelAAAResultPanelModel model, bool isPreview)
    {
        (previous, this.isPreview, began) = (model, isPreview, App.Clock.UnscaledTime);
        Scroll.Stop();
        Scroll.Content?.Position = Vector2.Zero;
    }

    /// <summary>From less than half its size, a little beyond the whole, and back.</summary>
    static float Pop(float age)
    {
        // Runs from -1 to 0 between 0.04 and 0.6 seconds. At -1 the scale is 1 - 0.55 = 0.45, near
        // -0.42 it peaks at about 1.05, and at 0 it is exactly 1.
        var left = Math.Clamp((age - 0.04f) / 0.56f, 0, 1) - 1;
        return 1 + 0.55f * left * left * (2.65f * left + 1.65f);
    }
}
