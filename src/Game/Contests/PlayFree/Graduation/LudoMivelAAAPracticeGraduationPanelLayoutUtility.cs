using static LudoMivel.Game.LudoMivelAAAFinalPrototypeLayoutCommon;

namespace LudoMivel.Game;

/// <summary>Fits the graduation panel's header, scroll and footer whenever it opens.</summary>
public static class LudoMivelAAAPracticeGraduationPanelLayoutUtility
{
    public const string PanelName = "PracticeGraduationPanel";

    public static void Join() => PanelHooks.Current.Layouts[PanelName] =
        new(ApplyGraduationLayout) { When = HasFunctionalGraduationLayout };

    public static bool HasFunctionalGraduationLayout(Node? panel) =>
        panel?.MaybeChild("PracticeGraduationFunctionalRoot") is not null
        && FindDeep(panel, PanelName + "Chrome") is not null && FindDeep(panel, "PracticeGraduationHero") is not null;

    public static void ApplyGraduationLayout(Node? panel, bool scrollToTop)
    {
        if (!HasFunctionalGraduationLayout(panel)) return;
        LayoutChromeAndScrollViewport(
            panel, PanelName + "Chrome", PanelName + "Header", PadTop, PadBottom, PadX, ChromeScrollGap);
        FinishShell(panel!, PanelName, scrollToTop);
    }

    /// <summary>The shell that the older Play Free panel has too.</summary>
    internal static void FinishShell(Node panel, string name, bool scrollToTop)
    {
        EnsurePanelHeaderButtons(panel, name);
        FixFunctionalHeaderTitleWrap(FindDeep(panel, name + "HeaderTitleWrap")?.Box, Scaled(180));
        LudoMivelScrollViewportRaycastUtility.FixTransparentViewportClickBlockers(panel);
        if (scrollToTop) SafeScrollToTop(ResolveOuterPanelScroll(panel));
    }
}
