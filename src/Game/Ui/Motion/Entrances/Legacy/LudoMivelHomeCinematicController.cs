namespace LudoMivel.Game.Legacy;

/// <summary>Home's entrance for a list of sections, with a whoosh.</summary>
public sealed class LudoMivelHomeCinematicController : Component
{
    readonly Entrance entrance;

    public LudoMivelHomeCinematicController() => entrance = new Entrance(this);

    [MayBeEmpty] public List<Box?> Sections { get; set; } = [];
    [MayBeEmpty] public SoundSource? AudioSource { get => field.OrNull(); set; }

    /// <summary>Plays whatever the player's sound switch says.</summary>
    public SoundClip? EnterWhoosh { get; set; }

    public float DelayBetweenSections { get; set; } = 0.055f;
    public float SectionAnimSeconds { get; set; } = 0.34f;
    public float SlidePixels { get; set; } = 26;
    public bool PlayOnEnable { get; set; } = true;

    public void Play()
    {
        entrance.Take(Sections);
        AudioSource?.PlayOnce(EnterWhoosh, 0.55f);
        entrance.Play(new(new(0, -SlidePixels), 0.985f, SectionAnimSeconds, DelayBetweenSections, Ease.Out));
    }

    protected override void OnEnable()
    {
        if (PlayOnEnable) Play();
    }
}
