/*
 * Turns what is typed on the withdraw sheet into a form. The active panel decides the payout
 * method, and its entry in Ways names the controls to read.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>Reads what was entered on home's own withdraw sheet.</summary>
static class WithdrawSheetForm
{
    static readonly (string Method, string Panel, string Provider, string Name, string Number)[] Ways =
    [
        (PayoutWords.MobileMoney, "WithdrawMobilePanel", "WithdrawMobileProviderDropdown",
            "WithdrawMobileAccountNameInput", "WithdrawMobilePhoneInput"),
        (PayoutWords.BankTransfer, "WithdrawBankPanel", "WithdrawBankDropdown",
            "WithdrawBankAccountNameInput", "WithdrawBankAccountNumberInput"),
    ];

    /// <summary>False for an incomplete form, which is filled as far as it got.</summary>
    public static bool TryRead(Node sheet, out LudoMivelAAAWithdrawForm form)
    {
        // The first active panel wins, mobile before bank. With none active, Find returns a
        // default tuple whose Method is null, which the check further down relies on.
        var way = Array.Find(Ways, way => sheet.MaybeBelow(way.Panel) is { IsActive: true });
        form = new() { method = way.Method ?? "" };
        // Commas are dropped and the rest is parsed invariantly, so "1,250.50" is read as 1250.50
        // in any region.
        var typed = sheet.TypedIn("WithdrawCustomAmountInput").Replace(",", "");
        if (!decimal.TryParse(typed, CultureInfo.InvariantCulture, out var amount) || amount <= 0) return false;
        form.amount = amount;
        if (way.Method is null) return false;
        form.provider = LudoMivelAAAWithdrawForm.NormalizeProvider(sheet.Maybe<DropDown>(way.Provider).ChosenText());
        (form.accountName, form.accountNumber) = (sheet.TypedIn(way.Name), sheet.TypedIn(way.Number));
        return form.provider != "" && form.accountName != "" && form.accountNumber != "";
    }
}
