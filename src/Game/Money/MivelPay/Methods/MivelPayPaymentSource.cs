/*
 * Translates the kind of source into the text sent in an order body.
 */
namespace LudoMivel.Game;

/// <summary>The sources as a purchase names them.</summary>
public static class MivelPayPaymentSource
{
    public const string WithdrawableBalance = "withdrawable_balance", PlayBalance = "play_balance",
        DirectPayment = "direct_payment";

    /// <summary>
    /// A value outside the enum also falls to the withdrawable balance, without an exception.
    /// </summary>
    public static string ToApiValue(this MivelPayPaymentSourceKind kind) => kind switch
    {
        MivelPayPaymentSourceKind.PlayBalance => PlayBalance,
        MivelPayPaymentSourceKind.DirectPayment => DirectPayment,
        _ => WithdrawableBalance,
    };
}
