namespace LudoMivel.Game;

/// <summary>Lets the outline of a badge breathe; that of a live one a little more.</summary>
[Single]
public sealed class LudoMivelAAAHomeOutlinePulse() : AmbientEffect(2)
{
    Color rest;

    [MayBeEmpty] public Outline? Outline { get; set; }

    public bool Live { get; set; }

    protected override void OnWake() => rest = (Outline ??= Get<Outline>())?.Color ?? default;

    protected override void Show() => Outline.OrNull()?.Color = rest.WithAlpha(rest.A + Wave * (Live ? 0.08f : 0.06f));
}
