namespace LudoMivel.Game.Legacy;

/// <summary>Dips a button when it is clicked. A clip of its own plays whatever the sound switch says.</summary>
[Needs(typeof(Button))]
public sealed class LudoMivelButtonSfxAnimator : ClickedMotion
{
    const float Volume = 0.75f;

    [MayBeEmpty] public SoundSource? AudioSource { get; set; }
    [MayBeEmpty] public SoundClip? ClickSound { get; set; }

    public float PressedScale { get; set; } = 0.94f;
    public float AnimSeconds { get; set; } = 0.08f;

    protected override void OnClicked()
    {
        if (AudioSource != null && ClickSound is not null) AudioSource.PlayOnce(ClickSound, Volume);
        Scale.Dip(this, PressedScale, AnimSeconds);
    }
}
