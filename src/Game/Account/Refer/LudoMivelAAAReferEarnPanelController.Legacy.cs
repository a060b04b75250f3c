using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The panel of home that the page replaced.
public sealed partial class LudoMivelAAAReferEarnPanelController
{
    void EquipOlderPanel()
    {
        if (!LudoMivelAAAReferEarnPanelLayoutUtility.HasFunctionalReferEarnLayout(Node)) return;
        Node.GetOrAdd<LudoMivelAAAReferEarnPanelInteractions>();
        Node.GetOrAdd<LudoMivelAAAReferEarnPanelLayoutDriver>();
    }
}
