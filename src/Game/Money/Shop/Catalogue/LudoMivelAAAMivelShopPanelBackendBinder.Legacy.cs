/*
 * Readies a panel without the fresh layout whenever it is enabled: the first time it repairs the
 * structure and clears the demo content, and a panel without functional chrome may then refresh.
 */
using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The shop as a panel of home; shown in "Legacy.Shop.*".
public sealed partial class LudoMivelAAAMivelShopPanelBackendBinder
{
    void ReadyOlderPanel(bool isFirst)
    {
        if (isFirst)
        {
            Chrome.EnsureSectionChrome();
            if (!Chrome.IsFunctional) LudoMivelAAAMivelShopPanelLayout.RepairScrollStructure(Node);
            ClearDemoContent();
            if (Chrome.IsFunctional) Chrome.PrepareFunctionalOffersForBackend();
        }
        if (!Chrome.IsFunctional && refreshOnEnable && !FastNavigationMode.IsOn) Refresh();
    }
}
