namespace LudoMivel.Game;

/// <summary>A sheet that slides up over a fading overlay, and down again.</summary>
/// <param name="small">Its scale when it is away.</param>
sealed class SlidingSheet(Component owner, Node overlay, Box sheet, float small)
{
    const float MotionDuration = 0.24f, OverlayFadeDuration = 0.16f, Depth = 1.12f;

    readonly FadeGroup fade = overlay.GetOrAdd<FadeGroup>();
    readonly LudoMivelAAANotificationCenterRuntimeLayoutGuard? guard =
        overlay.Get<LudoMivelAAANotificationCenterRuntimeLayoutGuard>() is { filterSheet: not null } fit ? fit : null;
    readonly Vector2 authoredPosition = sheet.Position, scale = Glide.RestingScale(sheet);
    Routine? routine;

    Vector2 Rest => guard?.RestingPosition ?? authoredPosition;

    Vector2 Away => Rest - new Vector2(0, Depth * sheet.Height);

    /// <summary>A closing that this interrupts never completes.</summary>
    public void Open()
    {
        Restore();
        overlay.ShowOnTop();
        guard?.ApplyLayoutNow();
        Play(MotionDuration, null, time =>
            Show(Math.Min(time * MotionDuration / OverlayFadeDuration, 1),
                Away, small * scale, Rest, scale, Ease.Out(time)));
    }

    /// <summary>Taps are swallowed meanwhile; hiding the overlay is left to the caller.</summary>
    public void Close(Action? completed)
    {
        if (!overlay.Active)
        {
            completed?.Invoke();
            return;
        }
        var (from, fromScale) = (sheet.Position, sheet.Scale);
        fade.Interactable = false;
        Play(OverlayFadeDuration, completed,
            time => Show(1 - time, from, fromScale, Away, small * scale, time * time * time));
    }

    public void Restore()
    {
        owner.Stop(routine);
        Settle();
    }

    /// <summary>Keeps a fitted sheet at rest when the screen changes.</summary>
    public void FollowGuard()
    {
        if (guard is not null && routine is null && overlay.IsActive) sheet.Position = Rest;
    }

    void Settle() => (routine, fade.Alpha, fade.Interactable, fade.TakesHits, sheet.Position, sheet.Scale) =
        (null, 1, true, true, Rest, scale);

    void Show(float alpha, Vector2 from, Vector2 fromScale, Vector2 to, Vector2 toScale, float share) =>
        (fade.Alpha, sheet.Position, sheet.Scale) =
        (alpha, Vector2.Lerp(from, to, share), Vector2.Lerp(fromScale, toScale, share));

    void Play(float duration, Action? completed, Action<float> show)
    {
        owner.Stop(routine);
        if (owner.IsActiveAndEnabled) routine = owner.Run(Steps());
        else Finish();

        IEnumerator Steps()
        {
            yield return UIEase.Tween(owner, duration, show);
            Finish();
        }

        void Finish()
        {
            Settle();
            completed?.Invoke();
        }
    }
}
