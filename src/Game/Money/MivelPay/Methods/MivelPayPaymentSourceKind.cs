namespace LudoMivel.Game;

/// <summary>Where the money of a purchase comes from. The services never choose the play balance.</summary>
public enum MivelPayPaymentSourceKind { WithdrawableBalance, PlayBalance, DirectPayment }
