using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The form before the prototype's.
public sealed partial class ProfileSetupManager
{
    [MayBeEmpty] public LudoMivelProfileSetupUiController? uiController;

    LudoMivelProfileSetupUiController? Controller =>
        Form != null ? uiController : uiController ??= Find.First<LudoMivelProfileSetupUiController>(inactive: true);
}
