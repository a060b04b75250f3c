/*
 * Builds deposit and withdraw sheets and a purchase summary out of named nodes and sample texts.
 * Deposit and Withdraw share Form, which puts a head above the form card, and each receives its
 * motion component after its content; Unwired and Summary stand alone, with no component attached
 * here. Chips are listed as "id:caption", where the id completes the node's name. Nothing here
 * reads an amount or sends a request.
 */
using static LudoMivel.Gallery.OlderWalletWords;

namespace LudoMivel.Gallery;

/// <summary>The deposit and withdraw sheets of an earlier home.</summary>
static class OlderMoneySheets
{
    public static Node Deposit(Node layer) => layer.Panel("DepositPanel", "Deposit").Holding(page =>
    {
        var form = Form(page, "Deposit", "Add money to play");
        Chips(form, "DepositAmountChips", "DepositAmountChip_", "100", "500", "1000");
        // "Mobile:Mobile Money" makes the chip DepositMethodMobile with the caption "Mobile
        // Money"; an entry without a colon, such as "Card", is both id and caption.
        Chips(form, "DepositMethodButtons", "DepositMethod", "Mobile:Mobile Money", "Transfer:Bank", "Card");
        // The panels of all three methods are built and left visible, so choosing between them is
        // not done here.
        var mobile = form.Item("DepositMobilePanel").Column(20);
        Choice(mobile, "DepositMobileProviderDropdown", "Provider");
        Input(mobile, "DepositMobilePhoneInput", "Phone");
        Input(form.Item("DepositTransferPanel").Column(), "DepositTransferProofInput", "Reference");
        Input(form.Item("DepositCardPanel").Column(), "DepositCardContactInput", "Contact");
        Chip(form, "DepositReviewButton", "Continue", gold: true);
        // The chosen chip is clear gold under black letters, which needs a light ground.
        foreach (var row in (string[])["DepositAmountChips", "DepositMethodButtons"])
            Flat(form.FindBelow(row)!, Color.Hex("#737B8C")).FixedHeight(130).Padded(10);
    }).Carrying<LudoMivelAAADepositPanelMotion>();

    /// <summary>Its colours are the palette: the first amount and the first card are drawn as chosen.</summary>
    public static Node Withdraw(Node layer) => layer.Panel("WithdrawPanel", "Withdraw").Holding(page =>
    {
        var form = Form(page, "Withdraw", "Take out your winnings");
        Input(form, "WithdrawCustomAmountInput", "Amount");
        var amounts = form.Item("WithdrawAmountChips").Row(18);
        // Made one by one, not through Chips, because the first has to be gold: the test on "100"
        // is what marks it as chosen.
        foreach (var id in (string[])["100", "250", "500"]) Chip(amounts, "WithdrawAmountChip_" + id, id, id == "100");
        Chips(form, "WithdrawMethodButtons", "WithdrawMethod", "Mobile:Mobile Money", "Bank");
        var mobile = form.Item("WithdrawMobilePanel").Column(20);
        Choice(mobile, "WithdrawMobileProviderDropdown", "Network", "Wave", "AfriMoney");
        Input(mobile, "WithdrawMobileAccountNameInput", "Account name");
        Input(mobile, "WithdrawMobilePhoneInput", "Mobile number");
        // Built in full but hidden, so the form starts with the mobile fields, in step with Mobile
        // as the first method.
        Bank(form.Item("WithdrawBankPanel").Column(20).Hidden());
        form.Paragraph("WithdrawStatusText", "", 30);
        Chip(form, "WithdrawSubmitButton", "Review Withdrawal", gold: true);
    }).Carrying<LudoMivelAAAWithdrawPanelMotion>();

    /// <summary>A form without a field for the name, which its connector adds.</summary>
    public static Node Unwired(Node layer) => layer.Panel("WalletDepositPanel", "Deposit").Holding(page =>
    {
        // The names here carry no "Deposit" prefix, unlike those of the sheet above: AmountInput,
        // PhoneInput, ContinueButton.
        var form = Board(page, "FormCard");
        Line(form, "Heading", "Add money to play", 40);
        Input(form, "AmountInput", "Amount");
        // The last entry keeps its comma out of the name: the node is Chip1000, the caption 1,000.
        Chips(form, "Amounts", "Chip", "100", "500", "1000:1,000");
        Chips(form, "Ways", "Way", "Mobile:Mobile Money", "Card");
        Input(form, "PhoneInput", "Contact");
        Chip(form, "ContinueButton", "Continue", gold: true);
    });

    /// <summary>A purchase summary without a look, which the drawer's restyling gives it.</summary>
    public static Node Summary(Node layer) => layer.Filled("SummaryOverlay").With(overlay =>
    {
        const string Part = "PurchaseSummary";
        // Filled in before the sheet, so it lies beneath it and catches only the taps that miss
        // the sheet.
        overlay.Filled("OverlayDimButton").Tappable();
        var sheet = Flat(overlay.Footed(Part + "Sheet", 1200), Night).Column(30).Padded(50, 50, 50, 90);
        Line(sheet, Part + "OverlayEyebrowText", "Deposit Summary");
        Line(sheet, Part + "OverlayTitleText", "Confirm Deposit", 60).Node.High(130);
        var box = Board(sheet, Part + "OverlayBox");
        // Index counts from zero but the names from one, so "Amount:D 500" lands in
        // PurchaseSummaryRow1. Only the first two pieces of the split are used, so a value must
        // not contain a colon.
        foreach (var (i, fact) in ((string[])["Amount:D 500", "Method:Mobile Money", "Provider:Wave"]).Index())
        {
            var row = box.Item($"{Part}Row{i + 1}").Row(expand: true).FixedHeight(100).Padded(40, 0, 30);
            Line(row, "Label", fact.Split(':')[0]);
            Line(row, "Value", fact.Split(':')[1]);
        }
        // Both buttons do the same thing: they hide the overlay, and nothing is paid.
        Chip(sheet, Part + "ConfirmButton", "Continue").Calling(() => overlay.Hidden());
        Chip(sheet, Part + "ChangeButton", "Go Back").Calling(() => overlay.Hidden());
    });

    /// <summary>
    /// The sheet's word serves as prefix and as heading: "Deposit" gives DepositPanelHead and
    /// DepositFormCard, and the head shows "Deposit" where its name speaks of an amount. The form
    /// card is returned; the head stays above it as a sibling.
    /// </summary>
    static Node Form(Node page, string sheet, string line)
    {
        var head = Board(page, sheet + "PanelHead", 36);
        head.Hung(sheet + "HeadGlow", Anchor.Right, new(-40, 0), new(220)).Loose()
            .Show("LudoMivel/AAAHomeUI/aaa_radial_128").Color = Gold.WithAlpha(0.4f);
        Line(head, sheet + "HeadBalanceAmount", sheet, 60, Gold);
        Line(head, sheet + "HeadBalanceSub", line, 30, Dim);
        var form = Board(page, sheet + "FormCard");
        // A strip 4 high along the top edge. It is loose, so the form's column does not count it
        // as a row.
        form.Topped(sheet + "FormHighlight", 4, sides: 30).Loose().Tint(Gold.WithAlpha(0.4f));
        return form;
    }

    /// <summary>
    /// Fills the panel with both ways at once, the saved accounts and the form for a new one;
    /// neither is hidden here, though Withdraw hides the panel around them.
    /// </summary>
    static void Bank(Node bank)
    {
        Chips(bank, "WithdrawBankModes", "WithdrawBankMode", "Saved", "New");
        var saved = bank.Item("WithdrawSavedBankSubpanel").Column(16);
        foreach (var name in (string[])["Trust", "GTBank"])
        {
            var card = Chip(saved, "WithdrawSavedAccount_" + name, name).Node;
            // Only the first account gets the gold edge, which is how it is drawn as chosen.
            if (name == "Trust") card.Edged(Gold, 2);
            var row = card.Filled("Row", right: 30);
            row.Filled("Check").Write("✓", 36, Font.Bold, Gold, TextAlign.Right);
            row.Filled("UseBadge").Write("›", 44, Font.Bold, Dim, TextAlign.Right);
        }
        var fresh = bank.Item("WithdrawNewBankSubpanel").Column(20);
        Choice(fresh, "WithdrawBankDropdown", "Bank", "Select bank", "Trust Bank", "GTBank");
        Input(fresh, "WithdrawBankAccountNumberInput", "Account number");
        Input(fresh, "WithdrawBankAccountNameInput", "Account name");
        // The three ids double as captions and complete the names, as in
        // WithdrawSaveAccountChip_Once.
        Chips(fresh, "WithdrawSaveChoices", "WithdrawSaveAccountChip_", "Save", "Once", "Verify");
        Chip(fresh, "WithdrawSaveNewAccountButton", "SAVE ACCOUNT", gold: true);
    }
}
