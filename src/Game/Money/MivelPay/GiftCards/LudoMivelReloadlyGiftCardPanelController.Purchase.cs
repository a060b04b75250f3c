using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;
using static LudoMivel.Game.ReloadlyGiftCardApi;

namespace LudoMivel.Game;

public sealed partial class LudoMivelReloadlyGiftCardPanelController
{
    const string RecipientInput = "GiftCardRecipientInput", PhoneCountries = "GiftCardRecipientPhoneCountryDropdown";
    const string Expired = "Price changed or expired. Review the order again.";
    public const string HeldWords =
        "Your gift card order is being reviewed. Do not retry. Support will update this shortly.";

    // The same order is refused until the player has tried another.
    DigitalPaymentIntentRequest? completed;
    bool isCompletedHeld;

    // A held order stops every amount and recipient of its card, until the brand changes or the page opens anew.
    bool manualReviewBlocked;

    public override DigitalPaymentIntentRequest Order =>
        new(LudoMivelDigitalPaymentProductType.GiftCard, SelectedPaymentMethod,
        productsIso.Or(countryIso), SelectedAmount?.Value ?? 0, SelectedProduct?.Currency ?? "",
        product_id: SelectedProduct?.Id ?? 0, product_name: SelectedProduct?.Name ?? "",
        brand_name: SelectedProduct?.Brand ?? "",
        recipient_email: Typed(RecipientInput), recipient_phone_country: PhoneCountry,
        recipient_phone_number: DigitsOnly(Typed("GiftCardRecipientPhoneInput")));

    protected override ServiceWords Words { get; } = new(PanelAction.PreviewGiftCard, QuotePath, BuyPath, "GIFT_",
        "Sign in to calculate gift card price.", "Calculating price...", "PROCESSING...", "Gift card purchase failed.",
        Expired, Expired);

    protected override string? QuoteObjection =>
        SelectedProduct is null ? "Select a gift card product first."
            : SelectedAmount is null ? "Select a valid amount." : null;

    protected override string? Objection => IsHeld ? HeldWords
        : completed == Order ? "This purchase is already completed. Change the order details to make another purchase."
        : QuoteObjection ?? (Order.recipient_email.IndexOf('@') > 0 ? null : "Enter recipient email.");

    bool IsHeld => manualReviewBlocked || (isCompletedHeld && completed == Order);

    string CardValue => FormatMoneyLabel(Order.destination_currency_code, Order.amount.Short());

    string PhoneCountry => Node.DropDownNamed(PhoneCountries) is { } list
        && list.Options.ElementAtOrDefault(list.Value)?.Text is { Length: >= 2 } option
            ? option[..2].ToUpperInvariant() : OwnCountry;

    /// <summary>What the card costs, the fee and the total; false until a quote tells all three.</summary>
    public bool TryGetCurrentHeroPricing(out (string Cost, string Fee, string Total) labels)
    {
        labels = default;
        if (Quote is not { Fee: { } fee, Total: > 0 } quote || !quote.Fits(Order)) return false;
        var cost = ReplyRow.NumberIn(quote.ProviderCost) is > 0 and var told ? told : quote.Total - fee;
        labels = (Exact(cost, quote), Exact(fee, quote), Exact(quote.Total, quote));
        return cost > 0;
    }

    public override void RefreshSubmitState() =>
        ShowSubmit("GiftCardSubmitButton", Host is null ? "REVIEW GIFT CARD ORDER" : "PURCHASE GIFT CARD");

    public void AskHowToPay()
    {
        if (IsBusy) HomeLobby.Tell(DigitalOrders.Busy);
        else if (Objection is { } objection) Refuse(objection);
        else LudoMivelDirectPaymentController.EnsureInstance().ShowGiftCardPaymentMethodSheet(
            ContextOf(Order, SelectedProduct!.Label, CardValue, Quote is { } quote ? TotalOf(quote) : "—"));
    }

    public static string FormatWalletAmount(string amount, string currency) =>
        FormatMoneyLabel(currency.SameAs("GMD") ? "D" : currency, amount.Or("0"));

    protected override string QuoteBody(DigitalPaymentIntentRequest order) => BuildQuotePayload(order);

    protected override string BuyBody(DigitalPaymentIntentRequest order, string requestId) =>
        BuildBuyPayload(order, requestId);

    /// <summary>Also unasked: the page waits for a price, and must say why none comes.</summary>
    protected override void QuoteFailed(LudoMivelBackendResult result, bool isAwaited)
    {
        var words = Refusal(result, result.Success ? "Quote failed."
            : result.StatusCode >= 500 ? "Gift card pricing is temporarily unavailable. Please try again shortly."
            : "Could not calculate gift card price.");
        if (isAwaited || !result.Success) Refuse(words);
        else SetStatus(words, warning: true);
    }

    protected override SheetPresentation Review(DigitalQuote quote) => new()
    {
        Eyebrow = "Gift Card",
        Title = "Review gift card order",
        Note = "Gift cards are final after delivery.",
        Rows = Filled(("Brand", quote.BrandName.Or(Order.brand_name)),
            ("Value", GiftCardProductDto.FormatDenominationLabel(Order.amount, Order.destination_currency_code)),
            ("Recipient", Order.recipient_email),
            ("Phone number", Order.recipient_phone_number == "" ? null
                : PhoneNetworks.FormatPhoneForDisplay(Order.recipient_phone_country, Order.recipient_phone_number)),
            ("MivelPay Fee", FeeOf(quote)), ("You Pay", TotalOf(quote)),
            ("Payment", FormatMethodLabel(SelectedPaymentMethod))),
    };

    protected override void Quoted(DigitalQuote quote)
    {
        if (quote.WithdrawableBalance != "") UpdateWithdrawableBalance(quote.WithdrawableBalance, quote.WalletCurrency);
        UpdateQuoteSummaryPreview();
    }

    protected override void CheckoutEnded()
    {
        LoadOrders();
        RefreshWalletBalance();
    }

    protected override void Clear(DigitalPaymentIntentRequest bought) =>
        (completed, isCompletedHeld) = (bought, false);

    private protected override void Bought(
        DigitalPaymentIntentRequest order, DigitalQuote price, ReplyRow reply, PageWait wait)
    {
        var data = reply.Unwrapped("data");
        isCompletedHeld = GiftCardJsonUtil.IsManualReviewStatus(reply.Text("status").Or(data.Text("status")));
        manualReviewBlocked = isCompletedHeld && order.product_id == Order.product_id;
        Redraw();
        LoadOrders();
        RefreshWalletBalance();
        if (isCompletedHeld) Refuse(HeldWords);
        else if (data.Text("order_ref") is { Length: > 0 } reference && Client is { } client)
            client.PostJson(CodePath, BuildCodePayload(reference),
                result => Receipt(GiftCardResponseParser.ParseCodeData(result.Body) ?? new(data)));
        else Receipt(new(data));

        void Receipt(GiftCardCodeData delivery)
        {
            if (IsDestroyed) return;
            SetStatus("Purchase successful.");
            // The sheet says so itself, and a toast would lie over its buttons.
            if (wait.IsOver) HomeLobby.Tell("Purchase successful.");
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
        manualReviewBlocked &= completed?.product_id == Order.product_id;
        if (completed != Order && !manualReviewBlocked) completed = null;
        SetStatus(Quote is { } quote ? $"You pay {TotalOf(quote)} for {CardValue}."
            : QuoteObjection is null ? $"Selected: {Order.brand_name} {CardValue}."
            : "Choose a brand, amount, and recipient.");
    }

    void UpdateTotalPayFromQuote()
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

    /// <summary>On the services' page the balance is the host's to show.</summary>
    void RefreshWalletBalance() => (Host is null ? Client : null)?.Get(WalletPath, result =>
    {
        if (!IsDestroyed && WalletReply.Read(result.Body) is { IsRefused: false, Withdrawable: { } balance } wallet)
            UpdateWithdrawableBalance(FormattableString.Invariant($"{balance}"), wallet.Currency);
    });

    void UpdateWithdrawableBalance(string amount, string currency)
    {
        Node.TextAt("GiftCardWithdrawableCard", "Label")?.Text = "Withdrawable Balance";
        Node.TextAt("GiftCardWithdrawableCard", "Amount")?.Text = FormatWalletAmount(amount, currency);
    }
}
