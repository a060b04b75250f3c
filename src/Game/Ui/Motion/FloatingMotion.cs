namespace LudoMivel.Game;

/// <summary>A round button that bobs and breathes, and sends out a ring that fades.</summary>
public abstract class FloatingMotion(string ringName) : Component
{
    public float Amplitude = 6, CycleSeconds = 2.8f, PulseSeconds = 2.1f;

    Vector2 origin;
    Node? ring;

    protected override void OnEnable() => (origin, ring) = (Box.Position, Node.MaybeChild(ringName));

    // Else every showing would start from where the last bob left it.
    protected override void OnDisable() => (Box.Position, Box.Scale) = (origin, Vector2.One);

    protected override void OnUpdate()
    {
        var time = App.Clock.UnscaledTime;
        var wave = (float)Math.Sin(Math.Tau * time / Math.Max(CycleSeconds, 0.4f));
        (Box.Position, Box.Scale) = (origin + new Vector2(0, wave * Amplitude), new(1 + 0.02f * wave));
        if (ring == null) return;
        var pulse = (float)(time / Math.Max(PulseSeconds, 0.4f) % 1);
        ring.Box.Scale = new(0.82f + 0.46f * pulse);
        if (ring.Get<Picture>() is { } face) face.Color = face.Color.WithAlpha(0.252f * (1 - pulse));
    }
}
