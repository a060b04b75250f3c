using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game.Legacy;

/// <summary>Home's own deposit sheet. <see cref="DepositPage"/> replaced it; shown in "Legacy.Deposit.Sheet".</summary>
[Single]
public sealed class LudoMivelAAADepositPanelController : Component, IOpenedPanel, IDepositPanel
{
    const string Mobile = "mobile", Transfer = "transfer", Card = "card";

    static readonly MoneyChipLook Idle = new(new(1, 1, 1, 0.065f), new(1, 1, 1, 0.08f), Color.White);
    static readonly MoneyChipLook Active = new(new(1, 0.82f, 0, 0.16f), new(1, 0.82f, 0, 0.52f), Color.Black);

    public string defaultAmountId = "500", defaultMethodId = Mobile;

    MoneyChipGroup Amounts => field ??= new(this, "DepositAmountChip_", ["100", "500", "1000"]);

    MoneyChipGroup Methods => field ??= new(this, "DepositMethod", [Mobile, Transfer, Card],
        "DepositMobilePanel", "DepositTransferPanel", "DepositCardPanel");

    public string SelectedMethod => defaultMethodId;

    public void EnsurePanelReady()
    {
        Amounts.Wire(id => SelectAmount(id));
        Methods.Wire(SelectMethod);
        SelectAmount(defaultAmountId, animate: false);
        SelectMethod(defaultMethodId, animate: false);
    }

    public void SelectAmount(string amountId, bool animate = true)
    {
        Amounts.Paint(defaultAmountId = amountId, Active, Idle);
        Amounts.Show(amountId, animate);
    }

    public void SelectMethod(string method) => SelectMethod(method, animate: true);

    public void SelectMethod(string methodId, bool animate)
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

    protected override void OnWake() => LudoMivelAAATextInputFieldUtility.EnsureTextViewports(Node);

    protected override void OnEnable() => EnsurePanelReady();
}
