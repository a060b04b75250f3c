namespace LudoMivel.Game.Legacy;

/// <summary>Home's entrance for all children of its object but the status bar.</summary>
public sealed class LudoMivelCinematicHomeAnimator : Component
{
    readonly Entrance entrance;

    public LudoMivelCinematicHomeAnimator() => entrance = new Entrance(this);

    /// <summary>Off, <see cref="Targets"/> come in.</summary>
    public bool AnimateDirectChildren { get; set; } = true;

    public bool IgnoreInactiveChildren { get; set; } = true;
    public float FirstDelay { get; set; } = 0.08f;
    public float StaggerDelay { get; set; } = 0.055f;
    public float ItemDuration { get; set; } = 0.42f;
    public Vector2 StartOffset { get; set; } = new(0, -28);
    public float StartScale { get; set; } = 0.965f;

    [MayBeEmpty]
    public List<Box?> Targets { get; set; } = [];

    public void Play()
    {
        if (AnimateDirectChildren) Targets = [.. Node.Children.Where(Enters).Select(child => child.Box)];
        entrance.Take(Targets);
        entrance.Play(new(StartOffset, StartScale, ItemDuration, StaggerDelay, OutQuart), FirstDelay);
    }

    protected override void OnEnable() => Play();

    bool Enters(Node child) => (child.Active || !IgnoreInactiveChildren) && !child.Name.HoldsAny("statusbar");

    static float OutQuart(float time) => 1 - MathF.Pow(1 - time, 4);
}
