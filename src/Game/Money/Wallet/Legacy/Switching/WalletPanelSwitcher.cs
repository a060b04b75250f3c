namespace LudoMivel.Game.Legacy;

/// <summary>
/// Shows one of six panels. <see cref="LudoMivelAAAWalletPanelController"/> replaced it; shown in
/// "Legacy.Wallet.Steps".
/// </summary>
public abstract class WalletPanelSwitcher(string missingWarning) : Component
{
    [MayBeEmpty]
    public Node? walletPanel, depositPanel, withdrawalPanel, buyAirtimeDataPanel, buyGiftCardPanel,
        transactionHistoryPanel;

    public void OpenWallet() => ShowOnly(walletPanel);

    public void OpenDeposit() => ShowOnly(depositPanel);

    public void OpenWithdrawal() => ShowOnly(withdrawalPanel);

    public void OpenAirtimeData() => ShowOnly(buyAirtimeDataPanel);

    public void OpenGiftCard() => ShowOnly(buyGiftCardPanel);

    public void OpenHistory() => ShowOnly(transactionHistoryPanel);

    public void CloseWalletUI()
    {
        Node?[] panels =
        [
            walletPanel, depositPanel, withdrawalPanel, buyAirtimeDataPanel, buyGiftCardPanel, transactionHistoryPanel,
        ];
        foreach (var panel in panels) panel.OrNull()?.Active = false;
    }

    void ShowOnly(Node? target)
    {
        CloseWalletUI();
        if (target == null) Log.Warning($"[{GetType().Name}] {missingWarning}");
        else target.BringForward();
    }
}
