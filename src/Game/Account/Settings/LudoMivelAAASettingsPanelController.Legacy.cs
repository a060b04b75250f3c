using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The panel with sheets, which the centre replaced; shown in "Legacy.Settings.Sheet".
public sealed partial class LudoMivelAAASettingsPanelController
{
    OlderSettingsPanel? older;

    OlderSettingsPanel? Older => IsSettingsCenterV3 ? null : older ??= new(this);
}
