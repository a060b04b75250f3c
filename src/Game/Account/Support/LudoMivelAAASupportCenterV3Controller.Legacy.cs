using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The centre without a prototype layout; shown in "Legacy.Support.*".
public sealed partial class LudoMivelAAASupportCenterV3Controller
{
    void PolishOlderBadge(int count) => LudoMivelAAASupportPanelUiFactory.PolishTicketBadge(Node, count);
}
