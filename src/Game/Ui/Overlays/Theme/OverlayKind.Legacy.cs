using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

sealed partial record OverlayKind
{
    /// <summary>A panel that no screen owns; shown in "Legacy.Settings.LanguageOverlay".</summary>
    static void RebuildOlderLanguagePage(Node panel) => OverlayLanguagePage.Rebuild(panel);
}
