using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The pages of the services before today's; shown in "Legacy.MivelPay.*".
public sealed partial class LudoMivelAAAMivelPayPanelController
{
    void LayOutOlderPage() => Get<LudoMivelAAAMivelPayPanelLayoutDriver>()?.ApplySoon();
}
