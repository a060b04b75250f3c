/*
 * Fades a dim in and out and passes taps to the handler of the latest Show. Hiding drops that
 * handler at once, so a tap during the fade out reaches nobody.
 */
namespace LudoMivel.Game;

/// <summary>A dim over the screen that tells whoever showed it of a tap.</summary>
public sealed class OverlayManager : Component
{
    readonly Dimmer dimmer;
    Action? clickHandler;
    /// <summary>
    /// Set before the dimmer starts, so that a wake during the first Show begins at alpha 0 instead
    /// of hiding the overlay again.
    /// </summary>
    bool wasAskedFor;

    public OverlayManager() => dimmer = new Dimmer(this);

    [MayBeEmpty] public FadeGroup? DimCanvasGroup { get => field.OrNull() ?? Get<FadeGroup>(); set; }
    [MayBeEmpty] public Button? DimButton { get => field.OrNull() ?? Get<Button>(); set; }

    public float FadeDuration { get; set; } = 0.2f;

    public float VisibleAlpha { get; set; } = 0.72f;

    public void Show(Action? onClick = null)
    {
        (clickHandler, wasAskedFor) = (onClick, true);
        dimmer.Show(Node, DimCanvasGroup, VisibleAlpha, FadeDuration);
    }

    public void Hide() => HideIn(FadeDuration);

    public void HideInstant() => HideIn(0);

    public void SetInteractable(bool value) => DimCanvasGroup?.SetTouchable(value);

    protected override void OnWake()
    {
        // The handler is looked up at each tap, so one subscription serves later calls of Show
        // too.
        DimButton?.Clicked.Add(() => clickHandler?.Invoke());
        // One that the scene left inactive wakes inside its first showing.
        if (wasAskedFor) DimCanvasGroup?.Alpha = 0;
        else HideInstant();
    }

    void HideIn(float seconds)
    {
        clickHandler = null;
        dimmer.Hide(Node, DimCanvasGroup, seconds);
    }
}
