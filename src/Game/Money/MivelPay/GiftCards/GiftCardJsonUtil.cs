using System.Text.RegularExpressions;

namespace LudoMivel.Game;

/// <summary>What single values of the gift card service mean.</summary>
public static partial class GiftCardJsonUtil
{
    /// <summary>0 for a label without a number.</summary>
    public static decimal ParseAmountFromLabel(string label) =>
        ReplyRow.NumberIn(FirstNumber().Match(label).Value) ?? 0;

    public static bool IsInsufficientBalanceMessage(string message) =>
        message.HoldsAny("insufficient") && message.HoldsAny("withdraw");

    public static bool IsManualReviewStatus(string status) => status.SameAs("manual_review");

    public static string NormalizeCodeDelivery(string kind) => kind.Word().Replace('-', '_').Replace(' ', '_');

    [GeneratedRegex(@"[0-9][0-9,]*(\.[0-9]+)?")]
    private static partial Regex FirstNumber();
}
