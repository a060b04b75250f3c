using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// For a panel without an authored sheet.
public sealed partial class LudoMivelAAAReferralApplyCodeSheet
{
    void BuildSheet() => BuiltApplyCodeSheet.Build(this);
}
