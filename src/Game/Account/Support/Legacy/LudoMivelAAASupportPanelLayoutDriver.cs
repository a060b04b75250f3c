using static LudoMivel.Game.Legacy.LudoMivelAAASupportPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the support panel of three plain pages laid out; shown in "Legacy.Support.Pages".</summary>
[Single]
public sealed class LudoMivelAAASupportPanelLayoutDriver()
    : PanelLayoutDriver(HasFunctionalSupportLayout, ApplySupportLayout);
