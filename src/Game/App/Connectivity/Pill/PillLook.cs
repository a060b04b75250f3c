namespace LudoMivel.Game;

/// <summary>Draws a signal on the pill: it fades in once, blends to each new state, then pulses and breathes.</summary>
public sealed class PillLook
{
    const float TransitionSeconds = 0.22f, AppearFadeSeconds = 0.28f, OfflineBorderAlpha = 0.52f;

    static readonly Color
        DimBar = new(1, 1, 0.96f, 0.16f), NetMuted = new(1, 0.88f, 0.48f, 0.55f),
        ChromeFill = new(0.02f, 0.02f, 0.027f, 0.94f), ChromeBorder = new(1, 0.82f, 0, 0.42f);

    readonly PillParts parts;
    readonly Vector2 dotScale, bodyScale;
    readonly Color[] barsBefore = new Color[4];
    (Color Status, Color Dot, Color DotGlow, Color Glow, Color Border, Vector2 DotScale) before;
    ConnectivitySignal signal = ConnectivitySignal.Checking;
    bool isVisible;
    float appeared, blended = 1;
    double pulsed;

    public PillLook(PillParts parts)
    {
        this.parts = parts;
        dotScale = parts.Dot.Box.Scale;
        bodyScale = parts.Body.Box.Scale == Vector2.Zero ? Vector2.One : parts.Body.Box.Scale;
        (parts.Body.Color, parts.Caption.Color, parts.Group.Alpha) = (ChromeFill, NetMuted, 0);
        Rest();
    }

    LiveDotMode Mode => LiveDotMode.Of(signal);

    bool IsOffline => signal.Bars < 1;

    Color BorderColor => IsOffline ? ConnectivitySignal.Offline.WithAlpha(OfflineBorderAlpha) : ChromeBorder;

    /// <summary>The word changes at once. Where only the word changes, the pulse goes on.</summary>
    public void Show(ConnectivitySignal next, bool animated)
    {
        var changed = (next.Bars, next.Color) != (signal.Bars, signal.Color);
        (signal, parts.Status.Text) = (next, next.Text);
        if (!changed) return;
        if (animated && isVisible) BeginTransition();
        else Rest();
    }

    public void SetVisible(bool visible)
    {
        if (!visible && appeared < 1) appeared = 0;
        if (visible != isVisible) Rest();
        isVisible = visible;
        parts.Group.Alpha = visible ? Ease.Out(appeared) : 0;
    }

    /// <summary>The signal's colours, with nothing in motion.</summary>
    public void Rest()
    {
        (blended, pulsed) = (1, 0);
        (parts.Status.Color, parts.Dot.Color) = (signal.Color, signal.Color);
        parts.DotGlow?.Color = signal.Color.WithAlpha(Mode.Glow(0.55f));
        parts.Border?.Color = BorderColor;
        parts.Glow.Color = signal.Color.WithAlpha(IsOffline ? 0.1f : 0.07f);
        for (var i = 0; i < parts.Bars.Length; i++) parts.Bars[i].Color = BarColor(i);
        (parts.Dot.Box.Scale, parts.Body.Box.Scale) = (dotScale, bodyScale);
    }

    public void Move(float seconds)
    {
        if (!isVisible) return;
        if (appeared < 1) parts.Group.Alpha = Ease.Out(appeared = Math.Min(1, appeared + seconds / AppearFadeSeconds));
        if (blended >= 1)
        {
            Pulse(pulsed += seconds);
            return;
        }
        Blend(blended = Math.Min(1, blended + seconds / TransitionSeconds));
        if (blended >= 1) Rest();
    }

    Color BarColor(int index) => index < signal.Bars ? signal.Color : DimBar;

    void BeginTransition()
    {
        blended = 0;
        before = (parts.Status.Color, parts.Dot.Color, parts.DotGlow?.Color ?? Color.Clear, parts.Glow.Color,
            parts.Border?.Color ?? ChromeBorder, parts.Dot.Box.Scale);
        for (var i = 0; i < barsBefore.Length; i++) barsBefore[i] = parts.Bars[i].Color;
    }

    void Blend(float time)
    {
        var (bump, eased, color) = (MathF.Sin(MathF.PI * time), 1 - (1 - time) * (1 - time), signal.Color);
        var (glow, flare) = IsOffline ? (0.11f, 0.1f) : (0.07f, 0.06f);
        parts.Status.Color = before.Status.Blend(color, eased);
        parts.Dot.Color = before.Dot.Blend(color, eased).WithAlpha(0.85f + 0.15f * bump);
        parts.Dot.Box.Scale = Vector2.Lerp(before.DotScale, dotScale * (1 + 0.85f * bump * Mode.Swell), eased);
        parts.DotGlow?.Color = before.DotGlow.Blend(color, eased).WithAlpha((0.7f + 0.45f * bump) * Mode.MostGlow);
        parts.Glow.Color = before.Glow.Blend(color, eased)
            .WithAlpha(glow + flare * bump * (1 - 0.3f * Math.Abs(eased - 0.5f)));
        parts.Border?.Color = before.Border.Blend(BorderColor, eased);
        for (var i = 0; i < barsBefore.Length; i++) parts.Bars[i].Color = barsBefore[i].Blend(BarColor(i), eased);
        if (appeared >= 1) parts.Group.Alpha = float.Lerp(0.9f, 1, eased);
    }

    void Pulse(double seconds)
    {
        var wave = Mode.Wave(seconds);
        parts.Dot.Color = signal.Color.WithAlpha(float.Lerp(Mode.LeastAlpha, 1, wave));
        parts.Dot.Box.Scale = dotScale * (1 + wave * Mode.Swell);
        parts.DotGlow?.Color = signal.Color.WithAlpha(Mode.Glow(wave));
        if (IsOffline) parts.Border?.Color = BorderColor.WithAlpha(OfflineBorderAlpha * float.Lerp(0.82f, 1.12f, wave));
        parts.Body.Box.Scale = bodyScale * Mode.Breathing(seconds);
    }
}
