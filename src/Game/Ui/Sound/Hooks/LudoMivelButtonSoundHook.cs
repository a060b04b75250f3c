namespace LudoMivel.Game;

/// <summary>
/// A button's cue, or its complaint while it is locked. A quick tap sounds once, a long one twice, also where
/// another effect of the button has just clicked.
/// </summary>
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
        if (AudioManager.Instance is not { } audio) return;
        if (button.OrNull() is { IsInteractable: false }) audio.PlayError();
        else if (audio.QuietFor >= DuplicateBlockSeconds) UIButtonClickSound.Play(UIButtonClickSound.CueOf(Node));
    }
}
