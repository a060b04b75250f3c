using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Fits the frame of a <see cref="ModeRulesPanel"/>. Its cards follow their texts by themselves.</summary>
public static class LudoMivelAAAModeRulesPanelLayoutUtility
{
    public static void Join()
    {
        foreach (var panel in ModeRulesPanel.All) PanelHooks.Current.Layouts[panel.PanelName] = new(ApplyRulesLayout);
    }

    /// <summary>It holds the first block of one of these panels.</summary>
    public static bool HasRulesLayout(Node panel) =>
        ModeRulesPanel.All.Any(rules => panel.MaybeBelow(rules.Name + rules.Blocks[0].Name) is not null);

    public static void ApplyRulesLayout(Node panel, bool scrollToTop)
    {
        LayoutChromeAndScrollViewport(panel, panel.Name + "Chrome", panel.Name + "Header", 48, 34, 42, 12);
        if (scrollToTop) SafeScrollToTop(ResolveOuterPanelScroll(panel));
    }
}
