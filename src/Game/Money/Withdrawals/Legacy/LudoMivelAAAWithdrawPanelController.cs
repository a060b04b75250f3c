/*
 * Runs a withdraw sheet built from groups of chips for amount, method, bank mode, saved account
 * and save preference. Each public Select method stores the chosen id in its default field and
 * passes it to the private Select, which paints the group and shows the part that belongs to the
 * choice. Those fields therefore hold the current choice, and OnEnable applies them again. The
 * sheet reads the form and checks the details of a new bank account, but leads to the wallet's
 * accounts tab to save one.
 */
using static LudoMivel.Game.Legacy.OlderMoneyWords;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Home's own withdraw sheet. <see cref="WithdrawPage"/> replaced it; shown in "Legacy.Withdraw.Sheet".
/// </summary>
[Single]
public sealed class LudoMivelAAAWithdrawPanelController : Component, IOpenedPanel, IWithdrawPanel
{
    const string Save = "Save", Verify = "Verify";

    public string defaultAmountId = "100", defaultMethodId = "mobile", defaultBankModeId = "saved";
    public string defaultSavedAccountId = "Trust", defaultSavePreferenceId = Save;

    /// <summary>
    /// Filled in OnWake, and needed before any chip is painted.
    /// </summary>
    MoneyChipLook chipIdle = null!, chipActive = null!, modeIdle = null!, cardIdle = null!, cardActive = null!;

    MoneyChipGroup Amounts => field ??= new(this, "WithdrawAmountChip_", ["100", "250", "500"]);

    MoneyChipGroup Methods =>
        field ??= new(this, "WithdrawMethod", ["mobile", "bank"], "WithdrawMobilePanel", "WithdrawBankPanel");

    MoneyChipGroup BankModes => field ??=
        new(this, "WithdrawBankMode", ["saved", "new"], "WithdrawSavedBankSubpanel", "WithdrawNewBankSubpanel");

    MoneyChipGroup Cards => field ??= new(this, "WithdrawSavedAccount_", ["Trust", "GTBank"]);

    MoneyChipGroup Preferences => field ??= new(this, "WithdrawSaveAccountChip_", [Save, "Once", Verify]);

    public void EnsurePanelReady()
    {
        Amounts.Wire(id => SelectAmount(id, animate: true));
        Methods.Wire(id => SelectMethod(id, animate: true));
        BankModes.Wire(id => SelectBankMode(id, animate: true));
        Cards.Wire(id => SelectSavedAccount(id, animate: true));
        Preferences.Wire(id => SelectSavePreference(id, animate: true));
        Named("SaveAccountChip_Verify").Wire(VerifyNewBankAccount);
        Named("SaveNewAccountButton").Wire(SaveNewBankAccount);
        Settle();
    }

    public bool TryReadWithdrawForm(out LudoMivelAAAWithdrawForm form) => WithdrawSheetForm.TryRead(Node, out form);

    public void SelectAmount(string id, bool animate) => Select(Amounts, defaultAmountId = id, animate);

    /// <summary>
    /// The id is stored while the arguments are evaluated, before Select runs, so Settle already
    /// sees the new method.
    /// </summary>
    public void SelectMethod(string id, bool animate) => Select(Methods, defaultMethodId = id, animate);

    public void SelectBankMode(string id, bool animate) => Select(BankModes, defaultBankModeId = id, animate, modeIdle);

    public void SelectSavePreference(string id, bool animate) =>
        Select(Preferences, defaultSavePreferenceId = id, animate);

    /// <summary>
    /// The chosen card shows its check mark, and the other cards show their "use" badge.
    /// </summary>
    public void SelectSavedAccount(string id, bool animate)
    {
        Select(Cards, defaultSavedAccountId = id, animate, cardIdle, cardActive);
        foreach (var (each, card) in Cards.Chips)
        {
            card.Node.Find("Row/Check")?.Active = each == id;
            card.Node.Find("Row/UseBadge")?.Active = each != id;
        }
    }

    /// <summary>This sheet stores nothing, so it leads to where accounts are really saved.</summary>
    public void SaveNewBankAccount()
    {
        if (NewAccountFault() is { } fault)
        {
            Home?.ShowToast(fault);
            return;
        }
        var bank = Node.Maybe<DropDown>("WithdrawBankDropdown").ChosenText();
        // Marks the saved card that fits the chosen bank. A bank that matches neither name leaves
        // the current card selected.
        var card = Array.Find(["GTBank", "Trust"], name => bank.HoldsAny(name));
        SelectSavedAccount(card ?? defaultSavedAccountId, animate: false);
        // Leaving "new" also brings the submit button back, through Settle.
        SelectBankMode("saved", animate: true);
        SelectSavePreference(Save, animate: false);
        Home?.OpenWalletTab(LudoMivelAAAWalletPanelController.TabAccounts);
        Home?.ShowToast("Add this account to your payout accounts to use it.");
    }

    public void VerifyNewBankAccount()
    {
        // The earlier preference is read before the selection changes, so a fault can put it back.
        var (earlier, fault) = (defaultSavePreferenceId, NewAccountFault());
        SelectSavePreference(fault is null ? Verify : earlier, animate: fault is null);
        // With complete details and Save chosen before, verifying goes straight on to saving,
        // which sets the preference back to Save. After another preference only the toast appears.
        if (fault is null && earlier == Save) SaveNewBankAccount();
        else Home?.ShowToast(fault ?? "These details are complete. Add them to your payout accounts to use them.");
    }

    void IOpenedPanel.AfterOpen(PanelWish wish) => EnsurePanelReady();

    /// <summary>
    /// The looks are copied from the chips as the panel was built, with 100 as the active sample
    /// and 250 as the idle one. This has to happen before a selection repaints them.
    /// </summary>
    protected override void OnWake()
    {
        LudoMivelAAATextInputFieldUtility.EnsureTextViewports(Node);
        (chipIdle, chipActive) = (Look("AmountChip_250"), Look("AmountChip_100"));
        modeIdle = chipIdle with { Ink = Look("BankModeNew").Ink };
        cardIdle = Look("SavedAccount_GTBank") with { Ink = null };
        cardActive = Look("SavedAccount_Trust") with { Ink = null };
        Node.GetOrAdd<LudoMivelAAAWithdrawPanelInteractions>();
        EnsurePanelReady();

        MoneyChipLook Look(string name) => MoneyChipLook.Of(Named(name));
    }

    /// <summary>
    /// Restores the last choices without animation each time the sheet is enabled.
    /// </summary>
    protected override void OnEnable()
    {
        SelectAmount(defaultAmountId, animate: false);
        SelectMethod(defaultMethodId, animate: false);
        SelectBankMode(defaultBankModeId, animate: false);
        SelectSavedAccount(defaultSavedAccountId, animate: false);
        SelectSavePreference(defaultSavePreferenceId, animate: false);
    }

    // The binder shows the form of every open method, and the first would be read whichever is chosen.
    protected override void OnStart() => Get<LudoMivelAAAWithdrawPanelBackendBinder>()?.WithdrawalMethodConfigChanged +=
        () => SelectMethod(OpenMethod(), animate: false);

    /// <summary>
    /// Moves to the only open method, so with just the bank chip active it gives "bank". With none
    /// or several active the current choice stays. It relies on the binder having switched the
    /// chips before it raised the event.
    /// </summary>
    string OpenMethod() => Methods.Chips.Where(it => it.Chip.Node.Active).Select(it => it.Id).ToArray() is [var only]
        ? only
        : defaultMethodId;

    Button? Named(string name) => Node.Maybe<Button>("Withdraw" + name);

    /// <summary>
    /// Groups that pass no looks of their own get those of the amount chips.
    /// </summary>
    void Select(MoneyChipGroup group, string id, bool animate, MoneyChipLook? idle = null, MoneyChipLook? active = null)
    {
        group.Paint(id, active ?? chipActive, idle ?? chipIdle);
        group.Show(id, animate, Settle);
    }

    /// <summary>The form of a new account has a button of its own.</summary>
    void Settle()
    {
        // Hidden only when both hold: with mobile chosen, a bank mode left on "new" does not hide
        // it.
        Named("SubmitButton")?.Node.Active = (defaultMethodId, defaultBankModeId) != ("bank", "new");
        if (Node.MaybeBelow("Content") is { } content) Layout.Rebuild(content.Box);
    }

    /// <summary>
    /// Gives the first fault in the order of the checks, or null when the details are complete. A
    /// missing control is reported as a fault too.
    /// </summary>
    string? NewAccountFault()
    {
        if (Node.Maybe<DropDown>("WithdrawBankDropdown") is not { } banks
            || Node.Maybe<InputField>("WithdrawBankAccountNumberInput") is not { } number
            || Node.Maybe<InputField>("WithdrawBankAccountNameInput") is not { } name)
            return "Bank account form is not ready.";
        // An entry that reads "select bank" is the drop-down's prompt and counts as no choice.
        if (banks.ChosenText().IsBlank() || banks.ChosenText().HoldsAny("select bank")) return "Select a bank.";
        // Spaces around the number do not count: "12345 " has five characters and is refused.
        if (number.Text.Trim().Length < 6) return "Enter a valid account number.";
        return name.Text.Trim().Length < 2 ? "Enter the account holder name." : null;
    }
}
