namespace LudoMivel.Game;

/// <summary>A ring that spreads from a dot and fades, then pauses.</summary>
[Single]
public sealed class LudoMivelAAAHomePulseRingFx() : AmbientEffect(1.55f)
{
    const float Spreading = 0.7f;

    Picture? ring;

    public float MaxScale { get; set; } = 1.8f;

    public Color RingColor { get; set; } = Color.Hex("#29D884").WithAlpha(0.55f);

    /// <summary>In place of the dot's own pulse. False when there is no dot, or it has its ring.</summary>
    public static bool TryAdd(Node? dot)
    {
        dot?.Remove<LudoMivelAAAPulseGraphic>();
        return dot is not null && dot.Get<LudoMivelAAAHomePulseRingFx>() is null
            && dot.Add<LudoMivelAAAHomePulseRingFx>() is not null;
    }

    protected override void OnWake() => ring = Node.MaybeChild("PulseRing") is { } authored ? authored.Get<Picture>()
        : Node.Centred("PulseRing", Box.Width, Box.Height).Tint(RingColor, corner: Box.Width / 2);

    protected override void Show()
    {
        if (ring == null) return;
        var spread = HomeDesign.Phase(Duration) / Spreading;
        ring.Box.Scale = new(spread < 1 ? float.Lerp(1, MaxScale, spread) : 1);
        ring.Color = RingColor.WithAlpha(RingColor.A * Math.Max(1 - spread, 0));
    }
}
