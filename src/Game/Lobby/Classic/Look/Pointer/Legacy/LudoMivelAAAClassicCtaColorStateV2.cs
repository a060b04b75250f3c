namespace LudoMivel.Game.Legacy;

/// <summary>The colours of an action button that knows no sub-mode.</summary>
[Single, Order(27000)]
public sealed class LudoMivelAAAClassicCtaColorStateV2() : ActionColorState(Color.Hex("#5C4700"), new(1, 1, 1, 0.58f))
{
    public ActionColors Look { get; set; } = ActionColors.Amber;

    protected override ActionColors Colors => Look;
}
