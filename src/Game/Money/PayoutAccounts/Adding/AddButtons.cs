/*
 * Shows the add buttons that the configuration allows, or a note with the reason when nothing can
 * be added. Show may be called again whenever the configuration changes; null hides the buttons
 * and puts up the loading text. The note is looked up by name and built on first need, so later
 * calls reuse it.
 */
using static LudoMivel.Game.LudoMivelAAAWalletPanelLayoutUtility;

namespace LudoMivel.Game;

/// <summary>The buttons that add a bank or a mobile account, and the note that says why there are none.</summary>
sealed class AddButtons(Node panel)
{
    public const string Loading = "Loading enabled payout methods...";
    public const string NoCardPage =
        "Card payout is enabled, but its secure setup URL is missing in Wallet Management.";

    /// <summary>
    /// Show tells bank from mobile by the word "Bank" in the name, and switches the parent of the
    /// first entry along with the row. A new or reordered name has to respect both.
    /// </summary>
    public static readonly string[] Names =
    [
        "WalletAddBankButton", "WalletAccountsAddBankButton", "WalletAddMobileButton", "WalletAccountsAddMobileButton",
    ];

    const string Note = "WalletAccountsIntlUnavailableText", Row = "WalletAccountsTwoActions";

    /// <summary>
    /// The backend's message is shown as the reason unless it is blank or merely says that loading
    /// went well.
    /// </summary>
    public static string WhyNone(WithdrawMethodConfig config) =>
        config.Message.IsBlank() || config.Message.SameAs(LudoMivelAAAWithdrawPanelBackendBinder.LoadedMessage)
            ? "No payout account methods are enabled for your country."
            : config.Message;

    public static string WhyNoneToAdd(WithdrawMethodConfig config) =>
        config is { CardPayoutEnabled: true, CardPayoutSetupUrl: "" } ? NoCardPage : WhyNone(config);

    /// <param name="config">None while it is not ready.</param>
    public void Show(WithdrawMethodConfig? config)
    {
        var (bank, mobile) = (config is { BankTransferEnabled: true }, config is { MobileMoneyEnabled: true });
        foreach (var name in Names) panel.MaybeBelow(name)?.Active = name.HoldsAny("Bank") ? bank : mobile;
        panel.MaybeBelow(Row)?.Active = bank || mobile;
        panel.MaybeBelow(Names[0])?.Parent?.Active = bank || mobile;

        // A card with a setup page has no button here but still counts as a way to add. With bank
        // and mobile off, buttons and note are then both hidden.
        var isAnyOpen = bank || mobile || config is { CardPayoutEnabled: true, CardPayoutSetupUrl: not "" };
        if ((isAnyOpen ? panel.Maybe<Label>(Note) : EnsureIntlUnavailableText()) is not { } note) return;
        note.Node.Active = !isAnyOpen;
        if (!isAnyOpen) note.Text = config is null ? Loading : WhyNoneToAdd(config);
    }

    Label? EnsureIntlUnavailableText()
    {
        if (panel.Maybe<Label>(Note) is { } authored) return authored;
        var row = panel.MaybeBelow(Row);
        if (panel.MaybeBelow("WalletSavedAccountsList") is not { } list || (row ?? list).Parent is not { } parent)
            return null;
        var node = parent.Item(Note).High(Wf(36));
        node.Get<LayoutHint>()!.MinHeight = Wf(24);
        // Takes the row's place among its siblings, so the note appears where the hidden buttons
        // would be.
        if (row is not null) node.SiblingIndex = row.SiblingIndex;
        var note = node.Write(Loading, Wf(11), Font.Bold, WalletTabLook.TabIdleText, TextAlign.Left);
        note.Wrap = true;
        return note;
    }
}
