using static LudoMivel.Game.Legacy.LudoMivelAAASettingsPanelLayoutUtility;

namespace LudoMivel.Game.Legacy;

/// <summary>Keeps the older settings panel laid out; shown in "Legacy.Settings.Panel".</summary>
[Single]
public sealed class LudoMivelAAASettingsPanelLayoutDriver()
    : PanelLayoutDriver(HasFunctionalSettingsLayout, ApplySettingsLayout);
