/*
 * Ties the deposit and withdrawal forms to their chips, method buttons and summaries.
 * InitializeOnce builds the entries, the helper line and the listeners on first use, and the entry
 * points that need them call it first. After that a change in a field repaints its chips and
 * rewrites its summary, and a change of method goes through ApplyDepositMethodState, which shows
 * the fields of that method. For the authored screen walletV3Hierarchy turns off the painting of
 * methods, the layout passes and the wiring of the bank details.
 */
using static LudoMivel.Game.WalletForms;

namespace LudoMivel.Game;

/// <summary>
/// Makes the wallet's two forms work: amounts, chips, methods and their fields. In an older wallet it also paints and
/// sends them; the authored screen has a review of its own.
/// </summary>
[Single]
public sealed partial class LudoMivelAAAWalletFunctionalController : Component, IPanelActions
{
    /// <summary>
    /// Each word is a part of object names: "Bank" gives "WalletDepositMethodBankButton" and
    /// "WalletDepositBankFields". A new word needs both objects under these names.
    /// </summary>
    static readonly string[] Methods = ["Mobile", "Bank", "Card"];

    /// <summary>
    /// What BindOwnedButton has added, kept so that OnDestroy takes off these listeners and leaves
    /// those of others on the same buttons.
    /// </summary>
    readonly List<(Button Button, Action Listener)> ownedButtonListeners = [];
    /// <summary>
    /// Set by InitializeOnce; code that reads these has to run after it.
    /// </summary>
    AmountEntry deposit = null!, withdraw = null!;
    OperatorHelperLine helperLine = null!;
    string activeDepositMethod = DepositMethods.Mobile;
    bool initialized, providerRefreshRequested, walletV3Hierarchy;

    /// <summary>The service's own figure; an older wallet only has the text.</summary>
    decimal Withdrawable => Get<LudoMivelAAAWithdrawPanelBackendBinder>() is { WithdrawableBalance: > 0 and var known }
        ? known
        : ParseAmount(Node.Maybe<Label>("WalletWithdrawableBalanceValue")?.Text);

    public void RefreshSelectedVisuals()
    {
        InitializeOnce();
        if (walletV3Hierarchy) return;
        deposit.Paint();
        withdraw.Paint();
        PaintMethods();
    }

    public void SelectDepositMethod(string? method)
    {
        InitializeOnce();
        ApplyDepositMethodState(method);
        LayOut(scrollToTop: true);
    }

    /// <summary>Offered: shows the open requests at once. Authored rows stay where they are.</summary>
    public void RenderPending()
    {
        // Needs no InitializeOnce, as it works on the node tree alone.
        if (Node.MaybeBelow("WalletPendingList") is not { } list) return;
        // The children are copied first, because destroying rows can change the list that is being
        // walked.
        if (!LudoMivelAAAHomeSceneHierarchyMode.UseSceneHierarchyOnly)
            foreach (var row in list.Children.ToArray())
                if (row.Name.StartsWithAny(["WalletPendingRow_", "WalletBackendPendingRow_"])) row.Destroy();
        Node.MaybeBelow("WalletPendingEmptyText")?.Active = true;
    }

    /// <summary>
    /// False tells the caller that the action belongs to neither form.
    /// </summary>
    bool IPanelActions.TryRun(PanelAction action, LudoMivelAAAHomeController home)
    {
        if (action == PanelAction.ContinueDeposit) ContinueDeposit();
        else if (action == PanelAction.RequestWithdrawal) RequestWithdrawal();
        else return false;
        return true;
    }

    protected override void OnEnable()
    {
        InitializeOnce();
        ApplyDepositMethodState(activeDepositMethod);
        UpdateWithdrawSummary();
        // Only the first enabling asks for the providers; the flag is set with or without a
        // binder.
        if (!providerRefreshRequested) Get<LudoMivelAAADepositPanelBackendBinder>()?.RefreshProviders(false);
        providerRefreshRequested = true;
    }

    protected override void OnDestroy()
    {
        // A button may be gone before this component is, hence OrNull.
        foreach (var (button, listener) in ownedButtonListeners) button.OrNull()?.Clicked.Remove(listener);
    }

    void InitializeOnce()
    {
        if (initialized) return;
        // Set before the work, because RefreshSelectedVisuals at the end calls this method again;
        // set any later, the two would call each other without end.
        initialized = true;
        LudoMivelAAATextEmojiSupport.ApplyAllInChildren(Node, cleanPrices: false);
        // Has to be known before the steps below, which choose by it whether to wire, paint or
        // create.
        walletV3Hierarchy = Node.MaybeBelow("WalletV3Root") is not null;
        deposit = Entry("WalletDepositAmount", ["100", "250", "500", "1000"], UpdateDepositSummary);
        withdraw = Entry("WalletWithdrawAmount", ["100", "250", "500", AmountEntry.Max], UpdateWithdrawSummary);
        foreach (var method in Methods)
            BindOwnedButton(Node.Maybe<Button>($"WalletDepositMethod{method}Button"),
                () => SelectDepositMethod(method));
        BindOwnedButton(Node.Maybe<Button>("WalletListDepositBonusButton"), ClaimDepositBonus);
        if (!walletV3Hierarchy) WireBankDetails();

        var operators = Node.Maybe<DropDown>("WalletDepositOperatorDropdown");
        helperLine = new(Node.MaybeBelow("WalletDepositMobileFields"), operators, mayCreate: !walletV3Hierarchy);
        operators?.Changed.Add(_ =>
        {
            // The helper line can appear or vanish with the operator, which changes the height of
            // the form, so it is laid out again without moving the player's scroll position.
            helperLine.Update(activeDepositMethod == DepositMethods.Mobile);
            LayOut(scrollToTop: false);
        });
        RefreshSelectedVisuals();
    }

    /// <summary>
    /// The prefix "WalletDepositAmount" with the id "250" stands for the field
    /// "WalletDepositAmountInput" and the chip "WalletDepositAmountChip_250". Withdrawable is
    /// passed as a function, so "max" uses the balance known at the time of the tap.
    /// </summary>
    AmountEntry Entry(string prefix, string[] ids, Action updateSummary)
    {
        var entry = new AmountEntry(Node, prefix, ids, () => Withdrawable);
        entry.Input?.Changed.Add(_ =>
        {
            entry.Paint();
            updateSummary();
        });
        foreach (var (id, chip) in entry.Chips) BindOwnedButton(chip, () => entry.Select(id));
        return entry;
    }

    void BindOwnedButton(Button? button, Action listener)
    {
        if (button is null) return;
        button.Clicked.Add(listener);
        ownedButtonListeners.Add((button, listener));
    }

    void ApplyDepositMethodState(string? method)
    {
        activeDepositMethod = method.Or(DepositMethods.Mobile).Word();
        // A method outside the list, such as the stablecoin, matches none of the words and hides
        // all three groups.
        foreach (var each in Methods)
            Node.MaybeBelow($"WalletDeposit{each}Fields")?.Active = each.SameAs(activeDepositMethod);
        if (!walletV3Hierarchy) PaintMethods();
        helperLine.Update(activeDepositMethod == DepositMethods.Mobile);
        UpdateDepositSummary();
    }

    void PaintMethods()
    {
        foreach (var each in Methods)
            WalletTabLook.Paint(Node.Maybe<Button>($"WalletDepositMethod{each}Button"),
                each.SameAs(activeDepositMethod));
    }

    void LayOut(bool scrollToTop)
    {
        if (!walletV3Hierarchy) LudoMivelAAAWalletPanelLayoutUtility.EnsureWalletLayoutVisible(Node, scrollToTop);
    }

    void UpdateDepositSummary() =>
        Node.WriteAll(("WalletDepositSummaryAmount", MoneyTight(deposit.Input is null ? 100 : deposit.Amount)));

    void UpdateWithdrawSummary()
    {
        // An estimate of 500 gives a fee of 7.5, rounded to 8, and a net of 492. For 100 the least
        // fee of 5 applies and leaves 95, and for 3 the net stops at 0 instead of going below. The
        // authored screen shows no estimated fee.
        var amount = withdraw.Input is null ? 500 : withdraw.Amount;
        var fee = walletV3Hierarchy ? 0 : WithdrawFee(amount);
        ShowWithdrawSummary(MoneyTight(amount), MoneyTight(fee), MoneyTight(Math.Max(0, amount - fee)));
    }

    /// <summary>
    /// Shared with Review, which overwrites the estimate with the quoted figures.
    /// </summary>
    void ShowWithdrawSummary(string amount, string fee, string net) => Node.WriteAll(
        ("WalletWithdrawSummaryAmount", amount), ("WalletWithdrawSummaryFee", fee), ("WalletWithdrawSummaryNet", net));

    void ClaimDepositBonus()
    {
        Get<LudoMivelAAAWalletPanelController>()?.ShowTab(LudoMivelAAAWalletPanelController.TabDeposit);
        // An amount of 100 or more stays as the player entered it. Select leaves a field alone
        // that is missing or cannot be edited.
        if (deposit.Amount < 100) deposit.Select("100");
        Node.MaybeBelow("WalletListDepositBonusButton")?.Maybe<Label>("LiSide")?.Text = "Claim";
        HomeLobby.Tell("Deposit D100 or more to qualify for the active bonus offer.");
    }
}
