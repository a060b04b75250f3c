/*
 * Fills the scrolling columns of the airtime, data and gift card pages. Build in the scene class
 * makes each page first and passes its body here; a form method then adds a summary card with Hero
 * and a form card whose rows come from Recipient, Prefixed, Choice and Caption. Rows appear in the
 * order they are added. The form methods return nothing, so their nodes are identified by name,
 * and many names are joined from a prefix and a suffix. Amounts, prefixes and chosen values start
 * as empty text.
 */
using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

public static partial class MivelPayScene
{
    static void Airtime(Node body)
    {
        Hero(body, "Airtime", "AIRTIME ORDER", "Operator");
        var card = Recipient(body, "Airtime");
        Prefixed(card, "AirtimeAmountInput", "Amount", "0").Limit = 9;
        var chips = card.Item("AirtimeAmountChips").High(40).Row(8);
        // The amount serves as both name suffix and button text, so "250" gives
        // AirtimeAmountChip_250. Equal shares split the row evenly, with 8 between chips.
        foreach (var amount in (string[])["100", "250", "500", "1000"])
            chips.Item("AirtimeAmountChip_" + amount).Share(1).SlabButton(amount, size: 14);
        card.Prose("AirtimeAmountHelpText", "", 12, Font.Regular, Muted);
        // This name has no form prefix, unlike the data form's MivelPayDataPayWithDropdown, so it
        // can't be derived from "Airtime".
        Choice(card, "MivelPayPayWithDropdown", "Pay with");
        body.Prose("MivelPayTopupNote", "Check the number: a top-up cannot be taken back.", 12, Font.Regular, Muted)
            .Align = TextAlign.Center;
    }

    static void Data(Node body)
    {
        Hero(body, "Data", "DATA BUNDLE", "Operator", "Validity");
        var card = Recipient(body, "Data");
        Choice(card, "AirtimeDataPackageDropdown", "Bundle");
        Choice(card, "MivelPayDataPayWithDropdown", "Pay with");
    }

    static void GiftCards(Node body)
    {
        Hero(body, "Gift", "GIFT CARD ORDER", "CardValue");
        // Added before the form card so that, when shown, it sits between the hero and the form.
        // It starts hidden.
        body.Item("GiftCardManualReviewPanel").Hidden().SlabColumn(6).With(held =>
        {
            held.Prose("GiftCardManualReviewTitle", "Order Under Review", 15, Font.Bold, Gold);
            held.Prose("Words", LudoMivelReloadlyGiftCardPanelController.HeldWords, 13, Font.Regular, Muted);
        });
        var card = body.Item("GiftCardFormCard").SlabColumn(8);
        Choice(card, "GiftCardCountryDropdown", "Country");
        card.Item("GiftCardProductSearchInput").High(46).SearchInput("Search brands");
        // Two columns need 2 × 173 + 8 = 354 of width. Tile 0 is laid out here and stays hidden.
        var tile = card.Item("GiftCardProductList").Grid(new(173, 74), new(8), columns: 2)
            .Item("GiftCardProductCard_0").Hidden().SlabButton("").Node;
        // SlabButton brings its own "Label" child, which Title and Range replace. The lookup
        // assumes that name; a renamed child would give null here.
        tile.Child("Label")!.DestroyNow();
        // Insets run left, bottom, right, top. In the 74-high tile, Title spans 8 to 32 from the
        // top and Range 34 to 68; the right inset of 40 clears the logo, which reaches 8 + 26 = 34
        // in.
        tile.Filled("Title", 12, 42, 40, 8).Say("", 14, Font.Bold, White, TextAlign.Left);
        var range = tile.Filled("Range", 12, 6, 10, 34).Say("", 11.5f, Font.Regular, Muted, TextAlign.TopLeft);
        range.AutoSize = false;
        tile.Hung("Logo", Anchor.TopRight, new(-8, -8), new(26), Anchor.TopRight).Tint(Color.White).Enabled = false;
        Choice(card, "GiftCardBrandDropdown", "Brand");
        Choice(card, "GiftCardAmountDropdown", "Amount");
        Caption(card, "Recipient email");
        card.Item("GiftCardRecipientInput").High(48).SlabInput("name@example.com").Limit = 120;
        Choice(card, "GiftCardRecipientPhoneCountryDropdown", "Recipient phone (optional)");
        card.Item("GiftCardRecipientPhoneInput").High(48).SlabInput("Phone number").Limit = 20;
        // Choice returns the caption, not the field, so this button hangs on the caption row. At
        // 36 high on a 20-high row it sticks out 8 above and below, which enlarges the tap area;
        // the label's bottom inset of 8 brings its text back level with the caption.
        var ask = Choice(card, "MivelPayGiftPayWithDropdown", "Pay with")
            .Hung("GiftCardHowToPayButton", Anchor.Right, new(0, 0), new(170, 36), Anchor.Right).Tint(Color.Clear).Node;
        ask.Tappable();
        ask.Filled("Label", bottom: 8).Say("How to pay?", 13, Font.SemiBold, Gold, TextAlign.BottomRight);
        body.Item("GiftCardViewOrdersButton").High(48).SlabButton("View Orders");
    }

    /// <summary>What is being bought, over what it costs.</summary>
    static void Hero(Node body, string service, string eyebrow, string line, string? side = null)
    {
        // The service name prefixes the parts: "Airtime" gives MivelPayAirtimeHero,
        // MivelPayAirtimeHeroValue and MivelPayAirtimeHeroSummaryTotal.
        var name = $"MivelPay{service}Hero";
        var hero = body.Item(name).SlabColumn(4).Padded(18, 14, 18, 14);
        hero.Get<ProfileCardSurface>()!.Lit();
        hero.Prose(name + "Eyebrow", eyebrow, 11, Font.Bold, Gold);
        var head = hero.Item("Head").High(40);
        head.Filled(name + "Value", right: 150).Say("", 25, Font.Bold, White, TextAlign.Left);
        // With a side text the 40-high head is split into two halves of 20; without one, the line
        // takes the full height.
        head.Filled(name + line, 208, side is null ? 0 : 20).Say("", 14, Font.SemiBold, Muted, TextAlign.Right);
        if (side is not null) head.Filled(name + side, 208, top: 20).Say("", 13, Font.Regular, Muted, TextAlign.Right);
        var summary = hero.Item(name + "Summary").High(54).Row(8);
        foreach (var (part, caption) in ((string, string)[])[("Amount", "Amount"), ("Fee", "Fee"),
            ("Total", "You Pay")])
            summary.Figure(part, caption).Node.Name = name + "Summary" + part;
    }

    /// <summary>
    /// Adds country, number and operator, then returns the card still open, so the caller's own
    /// rows follow below them.
    /// </summary>
    static Node Recipient(Node body, string form)
    {
        var card = body.Item(form + "FormCard").SlabColumn(8);
        Choice(card, form + "CountryDropdown", "Country");
        Prefixed(card, form + "PhoneInput", "Mobile number", "Phone number").Limit = 20;
        Choice(card, form + "OperatorDropdown", "Operator");
        return card;
    }

    /// <summary>
    /// Captions in a card all share the name "Caption", so reach one through the returned node
    /// rather than by name.
    /// </summary>
    static Node Caption(Node card, string text) => card.Item("Caption").High(20)
        .With(caption => caption.Write(text, 13, Font.SemiBold, Muted, TextAlign.BottomLeft));

    /// <summary>
    /// The blank prefix label is a child of the input and ends at 14 + 48 = 62, so typed text
    /// starting at 66 stays clear of it. Its name is the input's plus "Prefix", as in
    /// AirtimePhoneInputPrefix.
    /// </summary>
    static InputField Prefixed(Node card, string name, string caption, string hint)
    {
        Caption(card, caption);
        var input = card.Item(name).High(48).SlabInput(hint, left: 66);
        input.Node.Placed(name + "Prefix", 14, 4, 48, 40).Say("", 15, Font.Bold, Gold, TextAlign.Left);
        return input;
    }

    /// <summary>A drop-down that opens the wallet's picker. What comes back is the caption over it.</summary>
    static Node Choice(Node card, string name, string caption)
    {
        var heading = Caption(card, caption);
        var field = card.Item(name).High(48).Slab(12).Sunk();
        field.Get<ProfileCardSurface>()!.TakesHits = true;
        // The right inset of 40 keeps long choices off the arrow, which takes up 14 + 18 = 32.
        field.BareDropDown().Caption = field.Filled("Label", 14, 4, 40, 4)
            .Say("", 15, Font.SemiBold, White, TextAlign.Left);
        field.Hung("Arrow", Anchor.Right, new(-14, 0), new(18)).Icon(WalletIcon.Kind.ChevronDown, Gold);
        return heading;
    }
}
