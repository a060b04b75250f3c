namespace LudoMivel.Game;

/// <summary>The layout of the Arena panel.</summary>
public static class LudoMivelAAAArenaPanelLayoutUtility
{
    static HeadToHeadMode Mode => HeadToHeadMode.Arena;

    public static bool HasFunctionalArenaLayout(Node? panel) => HeadToHeadLayout.IsFunctional(Mode, panel);

    public static void EnsureArenaEntryGridVisible(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.EnsureEntryGridVisible(Mode, panel, scrollToTop);

    public static void ApplyArenaLayout(Node? panel, bool scrollToTop) =>
        HeadToHeadLayout.Apply(Mode, panel, scrollToTop);
}
