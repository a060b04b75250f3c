using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// For a panel that brings no form; shown in "Legacy.MivelPay.Topup".
public sealed partial class LudoMivelReloadlyTopupPanelController
{
    void BuildForm() => TopupFallbackForm.RebuildPanel(Node, ClosePanel);
}
