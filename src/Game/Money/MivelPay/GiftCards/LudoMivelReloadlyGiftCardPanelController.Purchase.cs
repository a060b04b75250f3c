using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

public sealed partial class LudoMivelReloadlyGiftCardPanelController
{
    const string RecipientInput = "GiftCardRecipientInput";
    const string HeldWords = "Your gift card order is being reviewed. Do not retry. Support will update this shortly.";

    // The same order is refused until the player has tried another.
    DigitalPaymentIntentRequest? completed;
    bool isCompletedHeld;

    public override DigitalPaymentIntentRequest Order =>
        new(LudoMivelDigitalPaymentProductType.GiftCard, SelectedPaymentMethod,
        countryIso, SelectedAmount?.Value ?? 0, SelectedProduct?.Currency ?? "", product_id: SelectedProduct?.Id ?? 0,
        product_name: SelectedProduct?.Name ?? "", brand_name: SelectedProduct?.Brand ?? "",
        recipient_email: Typed(RecipientInput), recipient_phone_country: PhoneCountry,
        recipient_phone_number: DigitsOnly(Typed("GiftCardRecipientPhoneInput")));

    /// <summary>What the card costs, the fee and the total; none until a quote tells all three.</summary>
    public (string Cost, string Fee, string Total)? HeroPricing => Quote is { Fee: { } fee, Total: > 0 } quote
        ? (Exact(ReplyRow.NumberIn(quote.ProviderCost) ?? quote.Total - fee, quote), Exact(fee, quote),
            Exact(quote.Total, quote))
        : null;

    protected override ServiceWords Words { get; } = new(PanelAction.PreviewGiftCard, Root + "quote-gift-card.php",
        Root + "buy-gift-card-v2.php", "GIFT_", "Sign in to calculate gift card price.", "Calculating price...",
        "Could not calculate gift card price.", "PROCESSING...", "Gift card purchase failed.");

    protected override string? QuoteObjection =>
        SelectedProduct is null ? "Select a gift card product first."
            : SelectedAmount is null ? "Select a valid amount." : null;

    protected override string? Objection => IsHeld ? HeldWords
        : completed == Order ? "This purchase is already completed. Change the order details to make another purchase."
        : QuoteObjection ?? (Order.recipient_email.IndexOf('@') > 0 ? null : "Enter recipient email.");

    bool IsHeld => isCompletedHeld && completed == Order;

    string CardValue => FormatMoneyLabel(Order.destination_currency_code, Order.amount.Short());

    string PhoneCountry => Node.DropDownNamed("GiftCardRecipientPhoneCountryDropdown") is { } list
        && list.Options.ElementAtOrDefault(list.Value)?.Text is { Length: >= 2 } option
            ? option[..2].ToUpperInvariant() : LudoMivelSession.CountryCode;

    public static string FormatWalletAmount(string amount, string currency) =>
        FormatMoneyLabel(currency.SameAs("GMD") ? "D" : currency, amount.Or("0"));

    protected override string QuoteBody(DigitalPaymentIntentRequest order) => OrderBody.Write(
        ("product_id", order.product_id), ("country_iso", order.country_iso), ("amount", order.amount),
        ("destination_currency_code", order.destination_currency_code.UnlessBlank()));

    protected override string BuyBody(DigitalPaymentIntentRequest order, string requestId) => OrderBody.Write(
        ("client_request_id", requestId), ("product_id", order.product_id), ("country_iso", order.country_iso),
        ("amount", order.amount), ("recipient_email", order.recipient_email),
        ("destination_currency_code", order.destination_currency_code.UnlessBlank()),
        ("recipient_phone_country", order.recipient_phone_number == "" ? null : order.recipient_phone_country),
        ("recipient_phone_number", order.recipient_phone_number.UnlessBlank()),
        ("payment_source", SourceOf(order.payment_method)));

    protected override SheetPresentation Review(DigitalQuote quote) => new()
    {
        Eyebrow = "Gift Card",
        Title = "Review gift card order",
        Note = "Gift cards are final after delivery.",
        Rows = Filled(("Brand", quote.BrandName.Or(Order.brand_name)),
            ("Value", GiftCardProduct.FormatDenominationLabel(Order.amount, Order.destination_currency_code)),
            ("Recipient", Order.recipient_email), ("MivelPay Fee", FeeOf(quote)), ("You Pay", TotalOf(quote)),
            ("Payment", FormatMethodLabel(SelectedPaymentMethod))),
    };

    protected override void Quoted(DigitalQuote quote)
    {
        if (quote.WithdrawableBalance != "") UpdateWithdrawableBalance(quote.WithdrawableBalance, quote.WalletCurrency);
        UpdateQuoteSummaryPreview();
    }

    protected override void CheckoutEnded() => LoadOrders();

    protected override void Bought(DigitalPaymentIntentRequest order, DigitalQuote price, ReplyRow reply)
    {
        var data = reply.Unwrapped("data");
        (completed, isCompletedHeld) = (order, reply.Text("status").Or(data.Text("status")).SameAs("manual_review"));
        Redraw();
        LoadOrders();
        if (isCompletedHeld) Refuse(HeldWords);
        else if (data.Text("order_ref") is { Length: > 0 } reference && Client is { } client)
            client.PostJson(CodePath, OrderBody.Write(("order_ref", reference)),
                result => Receipt(ReplyRow.Of(result.Body).Inner("data") is { Exists: true } details ? details : data));
        else Receipt(data);

        void Receipt(ReplyRow details)
        {
            if (IsDestroyed) return;
            var delivery = new GiftCardDelivery(details);
            SetStatus("Purchase successful.");
            if (!Node.IsShown) AccountWords.Toast("Purchase successful.");
            else Present(new()
            {
                Eyebrow = "Gift Card Purchase",
                Title = "PURCHASE SUCCESSFUL",
                Note = delivery.Message,
                Rows = Filled(("Product", data.Text("product_name").Or(order.product_name)),
                    ("Card Value", FormatMoneyLabel(price.DestinationCurrency, price.DestinationAmount)),
                    ("MivelPay Fee", FeeOf(price)), ("Wallet Charged", TotalOf(price)), ("Reference", price.Reference),
                    ("Delivery", delivery.State)),
                ConfirmLabel = "OK",
                SecondaryLabel = "",
                OnConfirm = delivery.Code + delivery.ClaimUrl == "" ? null : () => ShowCodeReveal(delivery),
            });
        }
    }

    static string Exact(decimal amount, DigitalQuote quote) =>
        FormatWalletAmount(FormattableString.Invariant($"{amount:0.00}"), quote.WalletCurrency);

    static string TotalOf(DigitalQuote quote) => FormatWalletAmount(quote.WalletAmount, quote.WalletCurrency);

    static string? FeeOf(DigitalQuote quote) =>
        quote.ServiceFee == "" ? null : FormatWalletAmount(quote.ServiceFee, quote.WalletCurrency);

    void UpdateQuoteSummaryPreview()
    {
        if (completed != Order) completed = null;
        SetStatus(Quote is { } quote ? $"You pay {TotalOf(quote)} for {CardValue}."
            : QuoteObjection is null ? $"Selected: {Order.brand_name} {CardValue}. Tap Continue."
            : "Choose a brand, amount, and recipient.");
    }

    void ShowTotal()
    {
        var (quote, isChosen) = (Quote, QuoteObjection is null);
        UpdateListItemSummary(Node, "MivelPayGiftSummaryItem", "Purchase Summary",
            IsDirectPayment ? "Tap to pay with Mobile Money / Card"
                : "Tap to open summary with USD amount, FX, and wallet cost",
            quote is null ? "Review" : TotalOf(quote));
        Node.TextAt("GiftCardCountryCard", "Label")?.Text = "TOTAL TO PAY";
        Node.TextAt("GiftCardCountryCard", "Amount")?.Text = quote is not null ? TotalOf(quote) : isChosen ? "…" : "—";
        Node.TextAt("GiftCardCountryCard", "Sub")?.Text =
            isChosen ? $"{Order.brand_name} · {CardValue}" : "Price loads after amount selection";
    }

    void RefreshWalletBalance(LudoMivelBackendClient client) => client.Get("wallet/get-wallet.php", result =>
    {
        if (!IsDestroyed && ReplyText.FirstNumber(result.Body, "withdrawable_balance") is { } balance)
            UpdateWithdrawableBalance(FormattableString.Invariant($"{balance}"),
                ReplyText.FirstFilled(result.Body, "wallet_currency_code", "currency_code"));
    });

    void UpdateWithdrawableBalance(string amount, string currency)
    {
        Node.TextAt("GiftCardWithdrawableCard", "Label")?.Text = "Withdrawable Balance";
        Node.TextAt("GiftCardWithdrawableCard", "Amount")?.Text = FormatWalletAmount(amount, currency);
    }
}
