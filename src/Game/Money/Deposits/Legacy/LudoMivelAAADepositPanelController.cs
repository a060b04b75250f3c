using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game.Legacy;

/// <summary>Home's own deposit sheet. <see cref="DepositPage"/> replaced it; shown in "Legacy.Deposit.Sheet".</summary>
[Single]
public sealed class LudoMivelAAADepositPanelController : Component, IOpenedPanel, IPanelActions
{
    const string Mobile = "mobile", Transfer = "transfer", Card = "card";

    static readonly MoneyChipLook Idle = new(new(1, 1, 1, 0.065f), new(1, 1, 1, 0.08f), Color.White);
    static readonly MoneyChipLook Active = new(new(1, 0.82f, 0, 0.16f), new(1, 0.82f, 0, 0.52f), Color.Black);

    public string defaultAmountId = "500", defaultMethodId = Mobile;

    MoneyChipGroup Amounts => field ??= new(this, "DepositAmountChip_", ["100", "500", "1000"]);

    MoneyChipGroup Methods => field ??= new(this, "DepositMethod", [Mobile, Transfer, Card],
        "DepositMobilePanel", "DepositTransferPanel", "DepositCardPanel");

    LudoMivelAAADepositPanelBackendBinder Backend => Node.GetOrAdd<LudoMivelAAADepositPanelBackendBinder>();

    public void EnsurePanelReady()
    {
        Amounts.Wire(id => SelectAmount(id));
        Methods.Wire(id => SelectMethod(id));
        SelectAmount(defaultAmountId, animate: false);
        SelectMethod(defaultMethodId, animate: false);
    }

    public void SelectAmount(string amountId, bool animate = true)
    {
        Amounts.Paint(defaultAmountId = amountId, Active, Idle);
        Amounts.Show(amountId, animate);
    }

    public void SelectMethod(string methodId, bool animate = true)
    {
        Methods.Paint(defaultMethodId = methodId, Active, Idle);
        Methods.Show(methodId, animate);
    }

    public int GetSelectedAmountValue() => int.TryParse(defaultAmountId, out var amount) ? amount : 500;

    public string GetSelectedProviderLabel() => Get<LudoMivelAAADepositPanelBackendBinder>()?.GetSelectedProvider()
        ?? Node.Maybe<DropDown>("DepositMobileProviderDropdown").ChosenText().Trim();

    public string GetMobilePhoneText() => Node.TypedIn("DepositMobilePhoneInput");

    public string GetTransferProofText() => Node.TypedIn("DepositTransferProofInput");

    public string GetCardContactText() => Node.TypedIn("DepositCardContactInput");

    public bool TryValidateForSummary(out string error) => (error = defaultMethodId switch
    {
        _ when GetSelectedAmountValue() < 1 => "Select a deposit amount.",
        Mobile when GetSelectedProviderLabel().IsBlank() => "Select a mobile money provider.",
        Mobile when GetMobilePhoneText() == "" => "Enter your mobile money number.",
        Transfer when GetTransferProofText() == "" => "Enter your transfer reference.",
        Card when GetCardContactText() == "" => "Enter an email or phone for Paystack.",
        _ => "",
    }) == "";

    public SummaryRow[] GetPurchaseSummaryRows()
    {
        SummaryRow[] details = defaultMethodId switch
        {
            Mobile when GetSelectedProviderLabel() is not "" and var provider =>
                [new("Provider", provider), new("Phone", GetMobilePhoneText())],
            Mobile => [new("Phone", GetMobilePhoneText())],
            Transfer => [new("Reference", GetTransferProofText())],
            Card => [new("Contact", GetCardContactText())],
            _ => [],
        };
        var method =
            defaultMethodId switch { Transfer => "Bank Transfer", Card => "Card / Paystack", _ => "Mobile Money" };
        return
        [
            new("Amount", $"D {GetSelectedAmountValue()}"), new("Method", method), .. details,
            new("Status", "Pending provider confirmation"),
        ];
    }

    void IOpenedPanel.AfterOpen(PanelWish wish) => EnsurePanelReady();

    bool IPanelActions.TryRun(PanelAction action, LudoMivelAAAHomeController home)
    {
        var amount = GetSelectedAmountValue();
        if (action == PanelAction.PreviewDeposit) Preview(home, defaultMethodId, amount);
        else if (action == PanelAction.ConfirmTransferPaid) Begin(home, Transfer, amount);
        else if (action == PanelAction.StopDepositPolling) Backend.StopPolling();
        else if (action == PanelAction.SubmitTransferReference)
            Backend.SubmitTransferReference(amount, GetTransferProofText(), home.ShowToast, home.ShowToast);
        else if (action == PanelAction.SubmitCardPayment)
        {
            if (defaultMethodId != Card) SelectMethod(Card);
            Begin(home, Card, amount);
        }
        else return false;
        return true;
    }

    protected override void OnWake() => LudoMivelAAATextInputFieldUtility.EnsureTextViewports(Node);

    protected override void OnEnable() => EnsurePanelReady();

    void Preview(LudoMivelAAAHomeController home, string method, int amount)
    {
        if (!TryValidateForSummary(out var error)) home.ShowToast(error);
        else home.ShowPurchaseSummary(new()
        {
            Eyebrow = "Deposit Summary",
            Title = "Confirm Deposit",
            Rows = GetPurchaseSummaryRows(),
            Note = "Deposits are credited after provider success. Review the details before continuing.",
            ConfirmLabel = method switch
            {
                Transfer => "I Have Made Payment",
                Card => "Pay With Card",
                _ => "Continue Mobile Money Deposit",
            },
            OnConfirm = () => Begin(home, method, amount),
        });
    }

    void Begin(LudoMivelAAAHomeController home, string method, int amount)
    {
        Action<string> done = home.CompleteDepositAndReturnHome, fail = home.ShowToast;
        if (method == Transfer) Backend.ConfirmTransferPaymentMade(amount, GetTransferProofText(), done, fail, Tell);
        else if (method == Card) Backend.BeginCardDeposit(amount, GetCardContactText(), done, fail, Tell);
        else Backend.BeginMobileDeposit(amount, GetMobilePhoneText(), GetSelectedProviderLabel(), done, fail, Tell);

        void Tell(DepositProgress progress)
        {
            if (progress.Text != "") home.ShowToast(progress.Text);
        }
    }
}
