namespace LudoMivel.Game;

/// <summary>A button's click, or its complaint while it is locked. A quick tap sounds once, a long one twice.</summary>
[Single]
public sealed class LudoMivelButtonSoundHook : Component, IPointerPress, IPointerClick
{
    Button? button;
    RepeatGuard guard;

    public float DuplicateBlockSeconds { get; set; } = 0.12f;

    /// <summary>Without a target, the button beside it.</summary>
    public void Bind(Button? target) => button = target.OrNull() ?? Get<Button>();

    public void OnPointerPress(PointerEvent pointer) => Play();

    public void OnPointerClick(PointerEvent pointer) => Play();

    protected override void OnEnable() => Bind(button);

    void Play()
    {
        if (!guard.Allows(DuplicateBlockSeconds)) return;
        if (button.OrNull() is { IsInteractable: false }) AudioManager.Instance?.PlayError();
        else AudioManager.Instance?.PlayClick();
    }
}
