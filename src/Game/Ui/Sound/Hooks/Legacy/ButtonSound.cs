namespace LudoMivel.Game.Legacy;

/// <summary>
/// A click with a source and a clip of its own, which the sound switch does not reach. Shown in "KitGallery".
/// </summary>
public sealed class ButtonSound : Component
{
    /// <summary>The one that woke last.</summary>
    public static ButtonSound? Instance { get => field.OrNull(); private set; }

    public SoundSource? AudioSource { get; set; }

    public SoundClip? ClickSound { get; set; }

    public void PlayClick() => AudioSource.OrNull()?.PlayOnce(ClickSound);

    protected override void OnWake() => Instance = this;
}
