using LudoMivel.Game.Legacy;
using static LudoMivel.Game.LudoMivelRealCountryPrefs;

namespace LudoMivel.Game;

// The list of countries on a page without the prototype's view.
public sealed partial class LudoMivelCountrySceneController
{
    void OpenOlderPicker() => LudoMivelRealCountryPicker.Show(Node, (code, name) =>
    {
        if (International is not { } option) Toast("International market is unavailable.");
        else Hold(option, NormalizeRealCountryCode(code), name.Or(GetEnglishCountryName(code)));
    });
}
