/*
 * Offers easing curves and tween routines that run on unscaled time, so they go on while game time
 * is paused. The move, fade and fill helpers wrap Tween, which ends early once its subject is
 * gone.
 */
namespace LudoMivel.Game;

/// <summary>The kit's curves, and its tweens on real time.</summary>
public static class UIEase
{
    public static float OutCubic(float t) => Ease.Out(Math.Clamp(t, 0, 1));

    public static float OutQuad(float t) => 1 - MathF.Pow(1 - Math.Clamp(t, 0, 1), 2);

    /// <summary>
    /// With no target the subject is null, so Tween never calls the lambda that uses it.
    /// </summary>
    public static IEnumerator MoveAnchored(
        Box? target, Vector2 from, Vector2 to, float duration, Func<float, float>? ease = null) =>
        Tween(target?.Node, duration, share => target!.Position = Vector2.Lerp(from, to, share), ease);

    public static IEnumerator FadeCanvasGroup(FadeGroup? group, float from, float to, float duration) =>
        Tween(group, duration, share => group!.Alpha = float.Lerp(from, to, share));

    public static IEnumerator Fill(Picture? image, float from, float to, float duration) =>
        Tween(image, duration, share => image!.Fill = float.Lerp(from, to, share));

    /// <summary>Shows a growing share in every frame, at last exactly 1, as long as its subject exists.</summary>
    public static IEnumerator Tween(
        Entity? subject, float duration, Action<float> show, Func<float, float>? ease = null)
    {
        for (var elapsed = 0f; elapsed < duration && subject != null;)
        {
            // Time is added before showing: with steps of 0.25 over 1 second the shares are 0.25,
            // 0.5, 0.75 and 1.
            elapsed += App.Clock.UnscaledStep;
            var share = Math.Min(elapsed / duration, 1);
            show(ease?.Invoke(share) ?? share);
            yield return null;
        }
        // Skips the curve, so the end is exact; a duration of 0 shows just this.
        if (subject != null) show(1);
    }
}
