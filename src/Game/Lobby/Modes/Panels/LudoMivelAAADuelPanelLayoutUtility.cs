namespace LudoMivel.Game;

/// <summary>The layout of the Duel panel.</summary>
public static class LudoMivelAAADuelPanelLayoutUtility
{
    static HeadToHeadMode Mode => HeadToHeadMode.Duel;

    public static bool HasFunctionalDuelLayout(Node? panel) => HeadToHeadLayout.IsFunctional(Mode, panel);

    /// <summary>Offered: the panel has its place for the fees, whatever else it lacks.</summary>
    public static bool HasDuelEntryGrid(Node? panel) => HeadToHeadLayout.HasEntryGrid(Mode, panel);

    public static void EnsureDuelEntryGridVisible(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.EnsureEntryGridVisible(Mode, panel, scrollToTop);

    public static void ApplyDuelLayout(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.Apply(Mode, panel, scrollToTop);

    /// <summary>Offered: design pixels as canvas units.</summary>
    public static float Df(float px) => LudoMivelAAAFinalPrototypeLayoutCommon.Scaled(px);

    public static void EnsureScrollRectConfigured(ScrollView? scroll) =>
        LudoMivelAAAFinalPrototypeLayoutCommon.EnsureScrollRectConfigured(scroll);
}
