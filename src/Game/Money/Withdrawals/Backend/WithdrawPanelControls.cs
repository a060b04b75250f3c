/*
 * Finds a panel's status line, method nodes, submit button and drop-downs by name, and sets them
 * from a config.
 */
namespace LudoMivel.Game;

/// <summary>What shows the open payout methods on a panel. A panel may lack any of it.</summary>
sealed class WithdrawPanelControls(Node panel)
{
    /// <summary>
    /// A wallet status line on an enabled prototype goes before a label found by name. A hit is
    /// kept, while a miss is searched for again at the next read.
    /// </summary>
    public Label? StatusText => field ??=
        panel.GetBelow<WithdrawReferenceView>(inactive: true)?.Prototype is { enabled: true, walletStatus: { } line }
            ? line
            : panel.AllBelow<Label>(inactive: true).Find(text => text.Node.Name.HoldsAny("status", "message", "note"));

    public void Show(WithdrawMethodConfig config)
    {
        foreach (var (method, isOpen) in
            (ReadOnlySpan<(string, bool)>)[("Mobile", config.MobileMoneyEnabled), ("Bank", config.BankTransferEnabled)])
        {
            panel.MaybeBelow($"WithdrawMethod{method}")?.Active = isOpen;
            panel.MaybeBelow($"Withdraw{method}Panel")?.Active = isOpen;
        }
        panel.Maybe<Button>("WithdrawSubmitButton")?.Interactable = config.HasOpenMethod;
        // Both sides were normalised by the parser, so they compare directly. A default that is
        // not among the networks gives index -1.
        panel.Maybe<DropDown>("WithdrawMobileProviderDropdown").Offer(
            config.Networks.Select(PayoutWords.PrettyWithdrawNetwork),
            Array.IndexOf(config.Networks, config.DefaultNetwork));
    }

    public void ForgetBanks() => panel.Maybe<DropDown>("WithdrawBankDropdown").Offer([]);
}
