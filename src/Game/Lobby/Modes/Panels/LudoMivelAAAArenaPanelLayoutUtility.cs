namespace LudoMivel.Game;

/// <summary>The layout of the Arena panel.</summary>
public static class LudoMivelAAAArenaPanelLayoutUtility
{
    static HeadToHeadMode Mode => HeadToHeadMode.Arena;

    public static bool HasFunctionalArenaLayout(Node? panel) => HeadToHeadLayout.IsFunctional(Mode, panel);

    /// <summary>Offered: the panel has its place for the fees, whatever else it lacks.</summary>
    public static bool HasArenaEntryGrid(Node? panel) => HeadToHeadLayout.HasEntryGrid(Mode, panel);

    public static void EnsureArenaEntryGridVisible(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.EnsureEntryGridVisible(Mode, panel, scrollToTop);

    public static void ApplyArenaLayout(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.Apply(Mode, panel, scrollToTop);
}
