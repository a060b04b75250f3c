using static LudoMivel.Game.CupColors;

namespace LudoMivel.Game;

/// <summary>The colours of Global Combat's event tabs.</summary>
[Single, Order(32100)]
public sealed class LudoMivelGlobalCombatTabStateV1() : CupTabState(
    new(Of("#090909", "#AEBBC3", "#18394A"), Of("#102432", "#FFFFFF", "#2B7C9C"), Of("#050B0F", "#BFEFFF", "#17627F")),
    new(Of("#1677FF", "#FFFFFF", "#61EAFF"), Of("#2998FF", "#FFFFFF", "#8EF2FF"), Of("#0B4FAE", "#FFFFFF", "#20DDF2")))
{
    protected override void Paint(in CupColors colors)
    {
        base.Paint(colors);
        Get<Outline>()?.Color = colors.Edge;
    }
}
