using static LudoMivel.Game.CupColors;
using static LudoMivel.Game.CupMotion;

namespace LudoMivel.Game;

/// <summary>The colours of Global Combat's header buttons, rows and main button.</summary>
[Single, Order(32120)]
public sealed class LudoMivelGlobalCombatButtonStateV1 : CupColorState
{
    static readonly PointerColors
        Header = new(Of("#11171C", "#FFFFFF", "#1F5C78"), Of("#162730", "#FFFFFF", "#32C7FF"),
            Of("#07141D", "#FFFFFF", "#17627F")),
        Row = new(
            Of("#090909", "#1F5C78", "#FFFFFF", "#AEBBC3", "#61EAFF"),
            Of("#102432", "#32C7FF", "#FFFFFF", "#D3E4EB", "#20DDF2"),
            Of("#050B0F", "#17627F", "#EAFBFF", "#9CB4BE", "#28BBD5"));

    Node? title, subtitle, arrow;

    public MotionRole Role { get; set; } = MotionRole.Row;

    public PointerColors Cta { get; set; } = new(
        Of("#1677FF", "#FFFFFF", "#61EAFF"), Of("#2998FF", "#041017", "#8EF2FF"),
        Of("#0B4FAE", "#EAFBFF", "#20DDF2"), Of("#263D4B", "#82949D", "#3B5968"));

    protected override PointerColors Colors =>
        Role switch { MotionRole.PrimaryCta => Cta, MotionRole.Header => Header, _ => Row };

    protected override void OnWake()
    {
        title = Node.FirstBelow("CombatMainButtonText", "CombatPanelActionTitle", "Title");
        subtitle = Node.FirstBelow("CombatMainButtonSubText", "CombatPanelActionSub", "Subtitle");
        arrow = Node.FirstBelow("CombatMainButtonArrow", "CombatPanelActionArrow", "Arrow");
    }

    protected override void Paint(in CupColors colors)
    {
        Get<Outline>()?.Color = colors.Edge;
        PanelTools.Recolor(title, colors.Title);
        PanelTools.Recolor(subtitle, colors.Subtitle);
        PanelTools.Recolor(arrow, colors.Arrow);
    }
}
