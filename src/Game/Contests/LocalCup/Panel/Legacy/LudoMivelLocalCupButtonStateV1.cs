using static LudoMivel.Game.CupColors;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Button colours without easing. <see cref="LudoMivelLocalCupExactPrototypeButtonStateV2"/> replaced it; shown in
/// "Legacy.Cup.Titles".
/// </summary>
[Single, Order(26100)]
public sealed class LudoMivelLocalCupButtonStateV1() : CupColorState(float.PositiveInfinity)
{
    static readonly CupColors Off = Of("#4A3216", "#FFFFFF85");

    static readonly PointerColors
        Cta = new(Of("#FF9D22", "#1A1005"), Of("#FFB84D", "#1A1005"), Of("#E66B00", "#1A1005"), Off),
        Card = new(Of("#0C0C0C", "#FFFFFF"), Of("#3A2008", "#FFD400"), Of("#2A180C", "#FFD400"), Off);

    public enum VisualRole { PrimaryCta, InformationCard }

    public VisualRole Role { get; set; } = VisualRole.InformationCard;

    protected override PointerColors Colors => Role == VisualRole.PrimaryCta ? Cta : Card;

    protected override void Paint(in CupColors colors)
    {
        foreach (var text in Node.EachBelow<Label>(inactive: true))
            text.Color = Role == VisualRole.PrimaryCta && text.Node.Name == "CupMainButtonSubText"
                ? colors.Title.WithAlpha(0.62f)
                : colors.Title;
    }
}
