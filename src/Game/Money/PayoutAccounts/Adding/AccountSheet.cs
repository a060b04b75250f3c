/*
 * Runs one overlay that serves as method chooser, as bank, mobile or stablecoin form, and as the
 * page of a saved account. Each opening method calls Prepare, which stores the mode and shows the
 * parts that belong to it, then writes its texts and calls BringAccountSheetToFront. The buttons
 * are wired once and read Mode when pressed, so the same button does different things in different
 * modes. manageAccountId names the account being managed and is null in every other mode.
 */
using static LudoMivel.Game.AccountSheetMode;

namespace LudoMivel.Game;

/// <summary>
/// The sheet on which an account is chosen, typed or managed. In the chooser, its buttons "make default", "delete" and
/// "save" stand for the first, second and third method.
/// </summary>
sealed class AccountSheet(LudoMivelAAAWalletSavedAccountsController owner)
{
    const string AddTitle = "Add withdrawal account";

    static readonly string[] ChoiceButtons = ["MakeDefaultButton", "DeleteButton", "SaveButton"];

    string? manageAccountId;

    public AccountSheetMode Mode { get; private set; }

    /// <summary>
    /// Asks the overlay node and not Mode; a panel without an overlay counts as closed.
    /// </summary>
    public bool IsOpen => Part("Overlay") is { Active: true };

    Node Panel => owner.Node;

    Node? Card => Panel.MaybeBelow("WalletAccountActionSheet");

    public void Wire()
    {
        ButtonOf("SaveButton").Wire(OnSheetSave);
        ButtonOf("MakeDefaultButton").Wire(MakeManagedDefault);
        ButtonOf("DeleteButton").Wire(DeleteManagedAccount);
        foreach (var scrim in new[] { Part("Scrim"), Part("ScrimButton") }.OfType<Node>())
        {
            // The dark picture has to take hits for the area beside the card to work as a button,
            // and the button is told not to show its state on it.
            var (shade, button) = (scrim.GetOrAdd<Picture>(), scrim.GetOrAdd<Button>());
            (shade.Color, shade.TakesHits) = (Color.Black.WithAlpha(0.62f), true);
            (button.TargetGraphic, button.ShowsState) = (shade, false);
        }
        // Runs after the loop, which gives a scrim its Button if it had none. Wired earlier,
        // ButtonOf would find nothing there.
        foreach (var name in (string[])["CancelButton", "CloseButton", "Scrim", "ScrimButton"])
            ButtonOf(name).Wire(owner.CloseSheet);
    }

    public void OpenAddAccountLoadingSheet()
    {
        // Uses the chooser's mode but names no parts to show, so Prepare hides Cancel and the
        // three choice buttons while the methods load.
        if (!Prepare(Choose, AddTitle)) return;
        Head("+", "Loading payout methods...", "Fetching methods enabled for your country.", "...");
        BringAccountSheetToFront();
    }

    public void OpenAddMethodChooser(AddMethod[] methods)
    {
        // One button is shown for each method: two methods use "make default" and "delete" and
        // leave "save" hidden. More than three would make the range throw, so the caller has to
        // cut the list first.
        if (!Prepare(Choose, AddTitle, ["CancelButton", "ManageActions", .. ChoiceButtons[..methods.Length]])) return;
        foreach (var (name, method) in ChoiceButtons.Zip(methods)) SetButtonLabel(name, method.Label);
        Head("+", "Choose payout method", "Country payout methods plus Bitnob stablecoin are shown when available.",
            "Backend");
        BringAccountSheetToFront();
    }

    public void ShowForm(AccountSheetMode form)
    {
        if (!(form == Stablecoin
            ? Prepare(form, "Add stablecoin wallet", "SaveButton")
            : Prepare(form, AddTitle, "SaveButton", "CancelButton"))) return;
        SetButtonLabel("SaveButton", form == Stablecoin ? "USE WALLET" : "SAVE ACCOUNT");
        owner.Fields.Prepare(form);
        BringAccountSheetToFront();
    }

    public void ShowAccount(WalletSavedAccount account)
    {
        if (!Prepare(Manage, "Manage Account", "CancelButton", "ManageActions", "MakeDefaultButton", "DeleteButton"))
            return;
        // Set after Prepare, which resets it to null. The other way round, "make default" and
        // "delete" would have no account to look up.
        manageAccountId = account.Id;
        // The chooser has written its methods on them.
        SetButtonLabel("MakeDefaultButton", "MAKE DEFAULT");
        SetButtonLabel("DeleteButton", "DELETE");
        Head(account.Kind switch { WalletAccountKind.Bank => "🏦", WalletAccountKind.Card => "💳", _ => "📱" },
            account.Name, owner.SecondLine(account), account.IsDefault ? "Default" : "Saved");
        BringAccountSheetToFront();
    }

    /// <summary>
    /// The id goes together with the mode, so that nothing can act on the last account once the
    /// sheet is closed.
    /// </summary>
    public void Close()
    {
        (Mode, manageAccountId) = (Closed, null);
        SetShown(false);
    }

    public void SetSaveButtonInteractable(bool isFree) => ButtonOf("SaveButton")?.Interactable = isFree;

    Node? Part(string name) => Panel.MaybeBelow("WalletAccountSheet" + name);

    Button? ButtonOf(string name) => Part(name)?.Get<Button>();

    void SetButtonLabel(string button, string text) => ButtonOf(button).Caption()?.Text = text;

    bool Prepare(AccountSheetMode mode, string title, params string[] shown)
    {
        // Overlay and card are the parts the sheet cannot do without. On false the mode is
        // unchanged and the caller must stop; any other missing part is just skipped.
        if (Part("Overlay") is null || Card is null)
        {
            owner.Toast("The wallet account sheet is missing from this screen.");
            return false;
        }
        (Mode, manageAccountId) = (mode, null);
        Part("Body_Bank")?.Active = mode == Bank;
        // The stablecoin form borrows the mobile body, which is why OnSheetSave reads the wallet
        // address from MobileNumber.
        Part("Body_Mobile")?.Active = mode is Mobile or Stablecoin;
        Part("Body_Manage")?.Active = mode is Choose or Manage;
        // Goes through all five parts, not just the wanted ones, so that none shown by the
        // previous mode is left over.
        foreach (var name in (string[])["CancelButton", "ManageActions", .. ChoiceButtons])
            Part(name)?.Active = shown.Contains(name);
        Part("Title")?.Get<Label>()?.Text = title;
        SetButtonLabel("CancelButton", "CANCEL");
        return true;
    }

    void Head(string icon, string title, string line, string side)
    {
        // The label is looked up even if inactive, because the texts are written before the sheet
        // is shown.
        Panel.MaybeBelow("WalletManageAccountIcon")?.GetBelow<Label>(inactive: true)?.Text = icon;
        Panel.WriteAll(
            ("WalletManageAccountTitle", title), ("WalletManageAccountSub", line), ("WalletManageAccountSide", side));
    }

    void BringAccountSheetToFront()
    {
        SetShown(true);
        // A native view lays itself out by mode. The layout helper is given one of three names
        // instead, so Stablecoin counts as "mobile" and Choose as "manage".
        if (owner.NativeAccountView is { } view) view.OpenMode(Mode);
        else LudoMivelAAAWalletPanelLayoutUtility.EnsureWalletAccountSheetLayout(Panel,
            Mode switch { Bank => "bank", Mobile or Stablecoin => "mobile", _ => "manage" });
    }

    void SetShown(bool isShown)
    {
        Part("Overlay")?.Get<FadeGroup>()?.SetShown(isShown);
        foreach (var node in (Node?[])[Part("Overlay"), Part("Scrim"), Card]) node?.Active = isShown;
    }

    void OnSheetSave()
    {
        // "Save" is the chooser's third button, hence place 2. In a form, a native view takes the
        // press over for its review, and the direct saves below run only without such a view.
        if (Mode == Choose) owner.Adding.OpenConfiguredAddMethod(2);
        else if (owner.NativeAccountView is { } view) view.ReviewAccount();
        else if (Mode == Bank) owner.Saving.SaveBankAccount();
        else if (Mode == Mobile) owner.Saving.SaveMobileAccount();
        else if (Mode == Stablecoin)
            owner.Stablecoins.UseStablecoinWallet(owner.Fields.GetSelectedStablecoinPair(), owner.Fields.MobileNumber);
    }

    /// <summary>On this device only, until the next load.</summary>
    void MakeManagedDefault()
    {
        // The first place in the chooser. In Manage, an account that is no longer in the list
        // makes the press do nothing.
        if (Mode == Choose) owner.Adding.OpenConfiguredAddMethod(0);
        else if (owner.Saved.FindAccount(manageAccountId) is { } account)
        {
            owner.Saved.MakeDefault(account);
            owner.RenderAccounts();
            owner.CloseSheet();
            owner.Toast("Default account updated");
        }
    }

    void DeleteManagedAccount()
    {
        // The second place in the chooser. In Manage the sheet stays open while the removal runs
        // and is closed by AccountSaving once it succeeds, so a failure leaves the account on
        // screen.
        if (Mode == Choose) owner.Adding.OpenConfiguredAddMethod(1);
        else if (owner.Saved.FindAccount(manageAccountId) is { } account) owner.Saving.ClearSavedPayoutAccount(account);
    }
}
