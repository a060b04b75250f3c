/*
 * Fetches the banks for the player's country and offers them in the form's picker.
 * LoadPaystackBanksIfNeeded offers the list it already holds or requests it, and Take cleans the
 * reply before storing it. A selection is only a position in the picker, so banks must keep the
 * order in which it was offered.
 */
namespace LudoMivel.Game;

/// <summary>The banks to pick from, where the provider has a list. It is loaded once.</summary>
sealed class BankDirectory(LudoMivelAAAWalletSavedAccountsController owner)
{
    const string Failed = "Could not load banks.";

    public sealed record Bank(string? name, string? code);

    sealed record PaystackBanksResponse(bool success, string? message, Bank?[]? banks, Bank?[]? data, Bank?[]? items);

    Bank[] banks = [];

    public bool IsLoading { get; private set; }

    /// <summary>
    /// A configured provider decides by its name, wherever the player is. Only an empty one leaves
    /// it to the country: another provider in Nigeria gives false, none at all gives true.
    /// </summary>
    public bool UsesPaystackBankDirectory => owner.Config.BankTransferProvider is not "" and var provider
        ? provider.HoldsAny("paystack")
        : Country == "NG";

    /// <summary>
    /// A missing picker gives position -1, and any position outside the list gives null.
    /// </summary>
    public Bank? GetSelectedPaystackBank() => banks.ElementAtOrDefault(owner.Fields.BankPicker?.Value ?? -1);

    static string Country => LudoMivelAAADepositPanelBackendBinder.SessionCountry;

    public void LoadPaystackBanksIfNeeded()
    {
        if (!UsesPaystackBankDirectory || IsLoading) return;
        if (banks.Length > 0) ApplyPaystackBankOptions();
        else if (LudoMivelBackendClient.ResolveActive() is not { } line || owner.paystackBanksEndpoint.IsBlank())
            owner.Toast(Failed);
        else
        {
            IsLoading = true;
            owner.Ask(line.Get, $"{owner.paystackBanksEndpoint}?country_code={Uri.EscapeDataString(Country)}", Take);
        }
    }

    void Take(LudoMivelBackendResult result)
    {
        // Cleared whatever the reply says, so the list can be asked for again after a failure.
        IsLoading = false;
        var reply = result.Success ? Json.Read<PaystackBanksResponse>(result.Body) : null;
        if (reply is not { success: true })
        {
            owner.Toast((reply?.message).Or(Failed));
            return;
        }
        // The banks may come under any of three names, and the lists are joined. Entries without a
        // name or code are dropped, the first of each code is kept, and the sort ignores case.
        banks =
        [
            .. new[] { reply.banks, reply.data, reply.items }.SelectMany(list => list ?? [])
                .Select(bank => new Bank(bank?.name?.Trim(), bank?.code?.Trim()))
                .Where(bank => !bank.name.IsBlank() && !bank.code.IsBlank())
                .DistinctBy(bank => bank.code).OrderBy(bank => bank.name, StringComparer.OrdinalIgnoreCase),
        ];
        if (banks.Length == 0) owner.Toast("No banks available.");
        else ApplyPaystackBankOptions();
    }

    /// <summary>
    /// Hands the current selection back with the options so that it survives a repeated offer;
    /// IndexOf gives -1 when there is none.
    /// </summary>
    void ApplyPaystackBankOptions() =>
        owner.Fields.BankPicker.Offer(
            banks.Select(bank => bank.name!), Array.IndexOf(banks, GetSelectedPaystackBank()));
}
