namespace LudoMivel.Game.Legacy;

/// <summary>Lets a screen's sections come in one after the other; each ends visible and touchable.</summary>
public sealed class LudoMivelSceneEntranceAnimator : Component
{
    readonly Entrance entrance;

    public LudoMivelSceneEntranceAnimator() => entrance = new Entrance(this);

    [MayBeEmpty]
    public List<Box?> Sections { get; set; } = [];

    public bool PlayOnEnable { get; set; } = true;
    public float InitialDelay { get; set; } = 0.04f;
    public float SectionDelay { get; set; } = 0.055f;
    public float AnimSeconds { get; set; } = 0.34f;
    public float SlideY { get; set; } = -34;
    public float StartScale { get; set; } = 0.985f;
    public bool FadeOverlayOutOnStart { get; set; } = true;

    public void Play()
    {
        entrance.Take(Sections);
        RepairVisible();
        if (FadeOverlayOutOnStart) LudoMivelCinematicUIManager.Instance?.FadeOut();
        entrance.Play(
            new(new(0, SlideY), StartScale, AnimSeconds, SectionDelay, Ease.Out, LocksTouch: true), InitialDelay);
        Run(RepairAfter(InitialDelay + AnimSeconds + SectionDelay * Sections.Count + 0.05f));
    }

    public void RepairVisible()
    {
        Reveal(Node);
        foreach (var section in Sections) Reveal(section.OrNull()?.Node);
    }

    protected override void OnWake() => Reveal(Node);

    protected override void OnEnable()
    {
        Reveal(Node);
        if (PlayOnEnable) Play();
    }

    protected override void OnStart() => Reveal(Node);

    IEnumerator RepairAfter(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        RepairVisible();
    }

    static void Reveal(Node? node)
    {
        if (node?.Get<FadeGroup>() is not { } group) return;
        group.Alpha = 1;
        group.SetTouchable(true);
    }
}
