using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The page of the services before today's, whose height follows its rows; shown in "Legacy.MivelPay.Stacked".
public sealed partial class LudoMivelReloadlyGiftCardPanelController
{
    void LayOutOlderPage() => LudoMivelAAAMivelPayPanelLayoutUtility.RebuildAfterContentBind(Node);
}
