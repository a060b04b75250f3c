/*
 * Reports a player without saved payout accounts: the count is zero, no operation runs, both
 * lookups of a selected account answer false, and the open methods do nothing.
 */
namespace LudoMivel.Game;

/// <summary>The player's payout accounts. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAWalletSavedAccountsController : Component
{
    public bool IsOperationInProgress => false;
    public int SavedWithdrawalAccountCount => 0;
    public bool HasSavedWithdrawalAccounts => SavedWithdrawalAccountCount > 0;

    public string GetSavedWithdrawalMethodAt(int index) => "";

    /// <summary>
    /// An out parameter must be set before the return; the assignment inside the comparison does
    /// that, and comparing equal literals yields false.
    /// </summary>
    public bool TryGetSelectedWithdrawAccount(out string label) => (label = "") != "";

    public bool TryGetSelectedWithdrawAccountDetails(out string accountId, out string payoutMethod,
        out string provider, out string accountName, out string accountNumber) =>
        (accountId = payoutMethod = provider = accountName = accountNumber = "") != "";

    public bool TryHandleBack() => false;

    public void OpenAddAccount() { }

    public void OpenAddBank() { }

    public void OpenAddMobile() { }
}
