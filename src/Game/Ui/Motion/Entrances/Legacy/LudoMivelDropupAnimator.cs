namespace LudoMivel.Game.Legacy;

/// <summary>A panel that rises from below over a dimmed backdrop.</summary>
public sealed class LudoMivelDropupAnimator : Component
{
    Vector2 panelOpenPos;
    Routine? routine;
    bool wasOpened;

    public Box? Panel { get => field.OrNull(); set; }
    [MayBeEmpty] public FadeGroup? DimGroup { get => field.OrNull(); set; }
    [MayBeEmpty] public Button? CloseButton { get => field.OrNull(); set; }

    public bool HideOnStart { get; set; } = true;
    public float AnimSeconds { get; set; } = 0.24f;
    public float SlideY { get; set; } = -120;
    public float StartScale { get; set; } = 0.96f;

    FadeGroup RootGroup => Node.GetOrAdd<FadeGroup>();

    public void Open()
    {
        wasOpened = true;
        Node.Active = true;
        Stop(routine);
        LudoMivelCinematicUIManager.Instance?.PlayPanelOpen();
        RootGroup.SetTouchable(true);
        routine = Run(UIEase.Tween(this, AnimSeconds, Show, Ease.Out));
    }

    public void Close()
    {
        Stop(routine);
        LudoMivelCinematicUIManager.Instance?.PlayPanelClose();
        routine = Run(Sink());
    }

    protected override void OnWake()
    {
        panelOpenPos = Panel?.Position ?? default;
        CloseButton?.Clicked.Add(Close);
        // One that the scene left inactive wakes inside its first opening.
        if (HideOnStart && !wasOpened) HideInstant();
    }

    protected override void OnDestroy() => CloseButton?.Clicked.Remove(Close);

    IEnumerator Sink()
    {
        yield return UIEase.Tween(this, AnimSeconds, share => Show(1 - share), Ease.InOut);
        HideInstant();
    }

    void HideInstant()
    {
        Show(0);
        RootGroup.SetTouchable(false);
        Node.Active = false;
    }

    void Show(float openness)
    {
        RootGroup.Alpha = openness;
        DimGroup?.Alpha = openness;
        Panel?.Position = panelOpenPos + new Vector2(0, SlideY * (1 - openness));
        Panel?.Scale = new Vector2(float.Lerp(StartScale, 1, openness));
    }
}
