using System.Runtime.CompilerServices;

namespace LudoMivel.Game;

/// <summary>
/// The press motion of one object, shared by all that move it. A scale that it did not write itself is the new resting
/// scale, so taps never shrink a button for good and a layout may resize it at any time.
/// </summary>
public sealed class PressScale
{
    static readonly ConditionalWeakTable<Box, PressScale> Known = [];

    readonly Box box;
    Vector2 rest, written = new(float.NaN);
    float factor = 1;
    Routine? motion;

    PressScale(Box box) => this.box = box;

    public static PressScale Of(Box box) => Known.GetValue(box, static box => new(box));

    public static Vector2 NotZero(Vector2 scale) => scale.LengthSquared() < 1e-10f ? Vector2.One : scale;

    /// <summary>Goes on from wherever the last motion was stopped.</summary>
    public void Play(Component owner, params ScaleLeg[] legs) => Play(owner, legs, Time.Real);

    /// <summary>The same in the game's time, which may be slowed.</summary>
    public void PlayInGameTime(Component owner, params ScaleLeg[] legs) => Play(owner, legs, Time.Game);

    /// <summary>Down and up again at an even pace, from rest.</summary>
    public void Dip(Component owner, float factor, float seconds)
    {
        Reset();
        seconds = Math.Max(seconds, 0.01f);
        Play(owner, [new(factor, seconds, IsEven: true), new(1, seconds, IsEven: true)]);
    }

    public void Reset()
    {
        motion?.Stop();
        Show(1);
    }

    void Play(Component owner, ScaleLeg[] legs, Time time)
    {
        motion?.Stop();
        motion = owner.Run(Go(legs, time));
    }

    IEnumerator Go(ScaleLeg[] legs, Time time)
    {
        foreach (var (to, seconds, isEven) in legs)
        {
            var from = factor;
            for (var passed = Step(time); passed < seconds; passed += Step(time))
            {
                Show(float.Lerp(from, to, isEven ? passed / seconds : Ease.Out(passed / seconds)));
                yield return null;
            }
            Show(to);
            yield return null;
        }
    }

    void Show(float next)
    {
        if (box.Scale != written) rest = NotZero(box.Scale);
        factor = next;
        // Pages pin their buttons by a corner. A scale of the layout's own keeps its pivot.
        box.ScalesFromMiddle = factor != 1 && rest == Vector2.One;
        box.Scale = written = rest * factor;
    }

    static float Step(Time time) => time == Time.Real ? App.Clock.UnscaledStep : App.Clock.Step;

    enum Time { Real, Game }
}
