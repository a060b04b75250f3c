/*
 * Fetches the wallet and writes its withdrawable balance into the head of the withdraw panel.
 * OnStart hands RefreshIfShown to a repeating routine, and that starts a refresh only while the
 * panel is active and no request is under way. ReadBalance prefers a ready-made label and formats
 * the plain number only when there is none.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Keeps the withdrawable balance in the sheet's head. <see cref="LudoMivelWalletPanelBackendBinder"/> replaced it;
/// shown in "Legacy.Withdraw.Connector".
/// </summary>
public sealed class LudoMivelAAAWithdrawBalanceRuntimeBinder : Component
{
    const string Tag = "[WithdrawBalance]";

    bool refreshing;

    Node? WithdrawPanel => field = field.OrNull() ?? OlderMoneyWords.Loaded("WithdrawPanel");

    /// <summary>Empty when the reply holds no balance.</summary>
    public static string ReadBalance(string reply)
    {
        var label = First("withdrawable_balance_label", "withdrawable_label", "withdrawable_formatted", "withdrawable");
        // Puts a space after a D that stands right before a digit: "D250.00" becomes "D 250.00".
        // Other labels pass unchanged.
        if (label != "") return label is ['D' or 'd', >= '0' and <= '9', ..] ? "D " + label[1..] : label;
        return JsonScan.Number(reply, "withdrawable_balance") is { } amount
            ? FormatMoney(amount, First("currency_symbol", "symbol"), First("currency_code", "currency"))
            : "";

        string First(params string[] keys) =>
            Words.FirstNonEmpty([.. keys.Select(key => JsonScan.Text(reply, key))]);
    }

    public IEnumerator RefreshWithdrawableBalance()
    {
        if (PayoutWords.SignedInLine is not { } line)
        {
            Log.Warning($"{Tag} No auth token. Cannot refresh withdrawable balance.");
            yield break;
        }
        refreshing = true;
        line.Get("wallet/get-wallet.php", result =>
        {
            // Cleared before the checks below, so a failed request neither keeps the coroutine
            // waiting nor blocks the next refresh.
            refreshing = false;
            if (this == null || !result.Success) return;
            if (ReadBalance(result.Body) is not "" and var text)
                WithdrawPanel?.WriteAll(
                    ("WithdrawHeadBalanceAmount", text), ("WithdrawHeadBalanceSub", "Available now"));
            else Log.Warning($"{Tag} Could not parse withdrawable balance from wallet response.");
        });
        yield return Wait.While(() => refreshing);
    }

    protected override void OnStart()
    {
        if (!this.StandsDown()) Run(OlderMoneyWords.KeepRepairing(RefreshIfShown, 3));
    }

    /// <summary>
    /// A symbol from the reply goes before the code. Without one, 1250.5 with "GMD" gives "D
    /// 1,250.50", with "USD" it gives "USD 1,250.50", and without a code the number stands alone.
    /// </summary>
    static string FormatMoney(decimal amount, string symbol, string code) =>
        (symbol != "" ? symbol
            : code.Code() switch { "GMD" => "D ", "NGN" => "₦", "GHS" => "GH₵", "" => "", var other => other + " " })
        + amount.ToString("N2", CultureInfo.InvariantCulture);

    void RefreshIfShown()
    {
        if (!refreshing && WithdrawPanel is { IsActive: true }) Run(RefreshWithdrawableBalance());
    }
}
