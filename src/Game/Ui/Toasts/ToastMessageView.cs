namespace LudoMivel.Game;

/// <summary>One toast, which fades in, stays and fades out.</summary>
public sealed class ToastMessageView : Component
{
    [MayBeEmpty]
    public FadeGroup? CanvasGroup { get => field.OrNull() ?? Get<FadeGroup>(); set; }

    public Label? MessageText { get => field.OrNull() ?? Node.GetBelow<Label>(inactive: true); set; }

    public void Bind(FadeGroup? group, Label? text) => (CanvasGroup, MessageText) = (group, text);

    /// <summary>Messages carry names and words of the backend, so tags in them stay text.</summary>
    public void SetMessage(string? message)
    {
        if (MessageText is { } text) (text.Markup, text.Text) = (false, message);
    }

    public IEnumerator Show(float visibleSeconds, float fadeSeconds)
    {
        yield return UIEase.FadeCanvasGroup(CanvasGroup, 0, 1, fadeSeconds);
        yield return Wait.RealSeconds(visibleSeconds);
        yield return UIEase.FadeCanvasGroup(CanvasGroup, 1, 0, fadeSeconds);
    }
}
