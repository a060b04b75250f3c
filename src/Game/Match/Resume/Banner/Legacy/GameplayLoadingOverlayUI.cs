namespace LudoMivel.Game.Legacy;

/// <summary>A cover with two lines of text that fades in and out, for a screen that has to wait.</summary>
public sealed class GameplayLoadingOverlayUI : Component
{
    Routine? fade;
    bool isWanted;

    [MayBeEmpty]
    public FadeGroup? CanvasGroup { get => field.OrNull() ?? Get<FadeGroup>(); set; }

    [MayBeEmpty]
    public Label? TitleText { get => field.OrNull(); set; }

    [MayBeEmpty]
    public Label? SubText { get => field.OrNull(); set; }

    public bool VisibleOnAwake { get; set; }
    public float FadeInDuration { get; set; } = 0.18f;
    public float FadeOutDuration { get; set; } = 0.22f;

    public void Show(string? title = "Preparing Match", string? subtitle = "Loading...")
    {
        Node.Active = isWanted = true;
        TitleText?.Text = title ?? "";
        SetSubtitle(subtitle);
        StartFade(visible: true, FadeInDuration);
    }

    public void SetSubtitle(string? subtitle) => SubText?.Text = subtitle ?? "";

    public void Hide() => StartFade(visible: false, FadeOutDuration);

    public void SetVisibleImmediate(bool visible)
    {
        fade?.Stop();
        if (CanvasGroup is { } group)
            group.SetShown(visible);
        Node.Active = isWanted = visible;
    }

    // One that was built switched off wakes only when it is first shown.
    protected override void OnWake()
    {
        if (!VisibleOnAwake && !isWanted) SetVisibleImmediate(false);
    }

    void StartFade(bool visible, float duration)
    {
        fade?.Stop();
        if (CanvasGroup is { } group && Node.IsActive) fade = Run(FadeRoutine(group, visible, duration));
        else SetVisibleImmediate(visible);
    }

    IEnumerator FadeRoutine(FadeGroup group, bool visible, float duration)
    {
        var start = group.Alpha;
        group.Interactable = group.TakesHits = visible;
        for (var elapsed = 0f; elapsed < duration;)
        {
            elapsed += App.Clock.UnscaledStep;
            group.Alpha = float.Lerp(start, visible ? 1 : 0, Math.Min(1, elapsed / duration));
            yield return null;
        }
        SetVisibleImmediate(visible);
    }
}
