/*
 * Builds the parts of service pages as trees of named nodes. A page opens a card with Service, and
 * Recipient, AirtimeForm or GiftForm then fill it, sending each captioned control through Field
 * and the price row through Summary. Names carry meaning here: the end of a control's name decides
 * what kind of control Field makes. Nothing is kept between calls but one shared colour, so the
 * order of calls matters only as the order in which items are stacked.
 */
namespace LudoMivel.Gallery;

/// <summary>The forms of the older services pages, under the names by which their layouts size them.</summary>
static class OlderPayWords
{
    static readonly Color Well = Color.Hex("#0B1526");

    public static Node Service(Node page, string name, string card) => page.Item(name).Column().Card(card);

    /// <summary>
    /// The kind goes in front of each name, so "Airtime" gives AirtimeFormCard,
    /// AirtimeCountryDropdown and AirtimePhoneInput. The form is returned, not the card, so that a
    /// caller can add its own rows under the operator, as AirtimeForm does.
    /// </summary>
    public static Node Recipient(Node card, string kind)
    {
        var form = card.Item(kind + "FormCard").Column();
        Field(form, kind + "CountryDropdown", "Country");
        Field(form, kind + "PhoneInput", "Mobile number");
        Field(form, kind + "OperatorDropdown", "Operator");
        return form;
    }

    public static Node AirtimeForm(Node card)
    {
        var form = Recipient(card, "Airtime");
        Field(form, "AirtimeAmountInput", "Amount");
        Summary(form, "MivelPayAirtimeSummaryItem");
        form.MainButton("AirtimeSubmitButton", "Review");
        return form;
    }

    public static Node GiftForm(Node card, bool hasSummary = true)
    {
        var form = card.Item("GiftCardFormCard").Column();
        // Each word serves twice: "Brand" becomes the control GiftCardBrandDropdown and its
        // caption.
        foreach (var name in (string[])["Country", "Brand", "Amount"]) Field(form, $"GiftCard{name}Dropdown", name);
        Field(form, "GiftCardRecipientInput", "Recipient email");
        if (hasSummary) Summary(form, "MivelPayGiftSummaryItem");
        form.MainButton("GiftCardSubmitButton", "Review");
        return form;
    }

    public static void Field(Node form, string name, string caption)
    {
        var field = form.Item(name + "Field").Column(18);
        field.Item(name + "FieldLabel").High(37).Write(caption, 30, Font.Bold, AppVisualPalette.Muted, TextAlign.Left);
        var control = field.Item(name).High(142).Tint(Well, corner: 28, takesHits: true).Node;
        // Only a name that ends in "Input" takes typed text; any other falls through to a
        // drop-down, so a misspelt ending changes the control without an error.
        if (name.EndsInAny("Input")) control.MakeInputField("");
        else control.BareDropDown().Caption = control.Filled("Label", 24, 0, 24)
            .Write("", 38, Font.Bold, Color.White, TextAlign.Left);
        // Has to follow the branch, so that it also reaches the labels the control gained there.
        foreach (var text in control.AllBelow<Label>()) (text.Color, text.Size) = (Color.White, 38);
    }

    /// <summary>Two figures side by side.</summary>
    public static void Figures(Node page)
    {
        var figures = page.Item("GiftCardBalanceGrid").Row(20, expand: true);
        foreach (var name in (string[])["GiftCardWithdrawableCard", "GiftCardCountryCard"])
            figures.Card(name, 8).With(card =>
            {
                card.Parent!.Wide(1, flexible: 1);
                card.Paragraph("Label", "Withdrawable Balance", 28);
                card.Item("Amount").Write("—", 54, Font.Bold, Color.White, TextAlign.Left);
                card.Paragraph("Sub", "", 30);
            });
    }

    public static void Chip(Node row, string name, string text, bool isChosen = false) =>
        row.Item(name).High(110).Wide(1, flexible: 1)
            .Tint(isChosen ? Color.Hex("#FFD600") : Well, corner: 28, takesHits: true)
            .Node.Pressable().Filled("Label").Write(text, 36, Font.Bold, isChosen ? Color.Black : Color.White);

    /// <summary>Tells the price, and opens the review.</summary>
    static void Summary(Node form, string name)
    {
        var row = OlderWalletWords.ListRow(form, name, "").Tappable().Node;
        row.Get<RowGroup>()!.Spacing = 24;
        OlderWalletWords.Line(row, "LiSide", "", 38, OlderWalletWords.Gold);
    }
}
