namespace LudoMivel.Game.Legacy;

/// <summary>
/// An amount chip's feedback. <see cref="LudoMivelAAAPanelInteractiveFX"/> replaced it; shown in
/// "Legacy.Withdraw.Effects".
/// </summary>
[Single]
public sealed class LudoMivelAAAWithdrawChipButtonFX()
    : WithdrawButtonFeedback(hover: 1.03f, pressed: 0.97f, release: 0.13f, boost: 0.14f);
