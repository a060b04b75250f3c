/*
 * Carries a top-up from the form to the receipt. Order reads the form anew at each use,
 * QuoteObjection decides whether it can be priced, and the quote then feeds the labels, the review
 * and the purchase. Payment goes either to a hosted checkout or to the wallet, depending on the
 * chosen method. After a purchase, Clear and Bought work from the order that was bought, because
 * the form may hold another one by then.
 */
using System.Globalization;
using static LudoMivel.Game.LudoMivelAAAMivelPayUiUtility;
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

public sealed partial class LudoMivelReloadlyTopupPanelController
{
    /// <summary>
    /// Data takes its amount from the bundle's price and airtime from the typed text, with 0 where
    /// there is none. Rounding is to the even digit at a tie, so 2.345 becomes 2.34. Two reads can
    /// differ when the form changes between them.
    /// </summary>
    public override DigitalPaymentIntentRequest Order => new(Mode, SelectedPaymentMethod, countryIso,
        decimal.Round((IsData ? SelectedPackage?.Price : TypedAmount) ?? 0, 2),
        SelectedOperator?.Currency ?? "", SelectedOperator?.Id ?? 0, SelectedOperator?.Name ?? "", Phone);

    /// <summary>
    /// Shows as many decimals as the currency has, with a point whatever the device's language.
    /// </summary>
    public string DestinationAmountLabel => SelectedOperator?.Currency + " "
        + Order.amount.ToString("F" + LudoMivelExactMoney.PlacesOf(SelectedOperator?.Currency),
            CultureInfo.InvariantCulture);

    protected override ServiceWords Words { get; } = new(PanelAction.PreviewAirtime, Root + "quote-topup.php",
        Root + "buy-topup.php", "LM_RELOADLY_", "Sign in to calculate wallet cost.", "Calculating wallet cost...",
        "Processing...", "Airtime/Data purchase failed.", "Order details changed. Review the order again.",
        "Order details changed. Review again.");

    /// <summary>
    /// Null means that the order can be priced. The arms run from network to number to amount, so
    /// the player hears of the first gap only. The network's own check of the amount comes last and
    /// applies to airtime alone, since a bundle's price is not typed.
    /// </summary>
    protected override string? QuoteObjection => (SelectedOperator, Order) switch
    {
        (null, _) => "Select an operator first.",
        _ when DigitsOnly(Phone).Length < MinPhoneDigits => "Enter a valid phone number.",
        (_, { amount: <= 0 }) => IsData ? "Select a valid data package." : "Enter a valid amount.",
        var (network, order) => IsData ? null : network.ObjectionTo(order.amount),
    };

    /// <summary>A bundle is its network's own: at another it is not the one that was chosen.</summary>
    protected override object Choice =>
        (Order with { operator_id = 0, network_name = "" }, IsData ? SelectedOperator?.Id : null);

    /// <summary>
    /// The index matters only for a bundle without size, validity, price or description, which is
    /// then named by its place.
    /// </summary>
    string? BundleLabel => SelectedPackage?.Label(Order.destination_currency_code, packageIndex);

    /// <summary>
    /// The label is empty exactly when the result is false, so a caller may show it without looking
    /// at the result.
    /// </summary>
    public bool TryGetCurrentDestinationAmountLabel(out string label) =>
        (label = SelectedOperator is not null && Order.amount > 0 ? DestinationAmountLabel : "") != "";

    /// <summary>False while no network is chosen; a part that the choice lacks is empty.</summary>
    public bool TryGetCurrentHeroSelection(out (string Operator, string Bundle, string Validity) labels)
    {
        // A bundle of unknown size is named by its description instead.
        labels = (SelectedOperator?.Name ?? "", SelectedPackage?.Size.Or(SelectedPackage.Description) ?? "",
            SelectedPackage?.Validity ?? "");
        return SelectedOperator is not null;
    }

    /// <summary>
    /// Goes through TryLabel, so it yields nothing while there is no quote or the quote belongs to
    /// an earlier state of the form.
    /// </summary>
    public bool TryGetCurrentHeroWalletPayLabel(out string label) => TryLabel(Quote?.Total, out label);

    public bool TryGetCurrentHeroServiceFeeLabel(out string label) => TryLabel(Quote?.Fee, out label);

    /// <summary>Offered: buys what the form holds without a review, by checkout or from the wallet.</summary>
    public void ConfirmPurchaseFromSummary()
    {
        Install();
        // Any objection ends the attempt before money is involved; only then does the chosen
        // method decide between checkout and wallet.
        if (Objection is { } objection) Refuse(objection);
        else if (IsDirectPayment) StartDirectPurchaseFromHero(Phone, Order.amount);
        else BuyFromWallet(Order, Quote);
    }

    /// <summary>Offered: buys from the wallet without a review, whatever method is chosen.</summary>
    public void SubmitPurchase(Action? onSuccess, Action<string>? onError)
    {
        Install();
        if (Objection is not { } objection)
        {
            // Replaces the method in the order itself, so a chosen mobile money or card does not
            // travel along with a wallet purchase.
            BuyFromWallet(Order with { payment_method = WithdrawableBalance }, Quote, onSuccess, onError);
            return;
        }
        // The objection goes to both the panel and the caller, and the success callback is not
        // invoked.
        SetStatus(objection, warning: true);
        onError?.Invoke(objection);
    }

    /// <summary>Opens a checkout at once. The wallet is never charged so: it gets the review of the form.</summary>
    public void StartDirectPurchaseFromHero(string phone, decimal amount)
    {
        // The caller's number and amount replace those of the form, while country, network and
        // currency still come from it.
        var order = Order with { phone_number = phone, amount = amount };
        // Formed from the amount passed in. It also completes the checkout's title when no bundle
        // is chosen, as in "Airtime GHS 10".
        var price = $"{order.destination_currency_code} {amount.Short()}";
        if (SelectedOperator is null) HomeLobby.Tell("Select an operator first.");
        else if (!IsDirectPayment) PreviewPurchase();
        else LudoMivelDirectPaymentController.EnsureInstance().CreateTopupHostedCheckout(
            ContextOf(order, BundleLabel ?? "Airtime " + price, price, Quote?.InWalletMoney(Quote.WalletAmount)));
    }

    /// <summary>
    /// Without a quote the item's value reads "Review" in place of a price.
    /// </summary>
    public void RefreshInlinePurchaseSummary() =>
        UpdateListItemSummary(Node, "MivelPayAirtimeSummaryItem", "Purchase Summary",
            IsDirectPayment ? "Tap to pay with Mobile Money / Card"
                : "Tap to open summary with network price, FX, and wallet cost",
            Quote is { } quote ? quote.InWalletMoney(quote.WalletAmount) : "Review");

    public override void RefreshSubmitState()
    {
        // Without a host the caption follows the current mode, so the same button reads "Buy Data"
        // or "Buy Airtime".
        ShowSubmit("AirtimeSubmitButton",
            Host is not null ? "REVIEW AIRTIME ORDER" : IsData ? "Buy Data" : "Buy Airtime");
        ShowSubmit("DataSubmitButton", "REVIEW DATA ORDER");
    }

    /// <summary>A price without its currency is none.</summary>
    protected override DigitalQuote? ParseQuote(string? body) =>
        DigitalQuote.In(body) is { WalletCurrency: not "" } quote ? quote : null;

    protected override void QuoteFailed(LudoMivelBackendResult result, bool isAwaited)
    {
        // Nobody is waiting for this price, so its failure must not interrupt the player.
        if (!isAwaited) return;
        // A request can succeed and still bring no usable quote, for example one without a wallet
        // currency, hence the separate wording.
        var noPrice = IsDirectPayment ? "Could not calculate the local price. Please try again."
            : result.Success ? "Quote failed." : "Could not calculate wallet cost.";
        // What is wrong with the order itself is said, however it is paid.
        Refuse(IsDirectPayment && result.StatusCode != 400 ? noPrice : Refusal(result, noPrice));
    }

    /// <summary>
    /// Pricing and buying share one body, so a field added for one reaches the other as well. The
    /// empty id marks that no purchase is being made.
    /// </summary>
    protected override string QuoteBody(DigitalPaymentIntentRequest order) => BuyBody(order, "");

    protected override string BuyBody(DigitalPaymentIntentRequest order, string requestId) => OrderBody.Write(
        ("operator_id", order.operator_id), ("country_iso", order.country_iso), ("product_type", order.product_type),
        ("phone_number", order.phone_number), ("amount", order.amount),
        ("destination_currency_code", order.destination_currency_code), ("network_name", order.network_name),
        ("payment_source", order.PaymentSource.ToApiValue()), ("client_request_id", requestId.UnlessBlank()));

    /// <summary>
    /// Mixes the quote passed in with the form's present order. "You Pay" is filled only while the
    /// stored quote fits that order, and the exchange rate is withheld for direct payment.
    /// </summary>
    protected override SheetPresentation Review(DigitalQuote quote) => new()
    {
        Eyebrow = IsData ? "Data" : "Airtime",
        Title = $"Review {Mode} order",
        Note = IsDirectPayment ? "Confirm the order before opening the secure payment checkout."
            : IsData ? "Confirm the bundle and recipient number."
            : "Confirm the number, operator, amount, and payment source.",
        Rows = Filled(
            ("Operator", Order.network_name), ("Mobile number", PhoneNetworks.FormatPhoneForDisplay(countryIso, Phone)),
            ("Bundle", BundleLabel), ("Validity", SelectedPackage?.Validity.Or("—")),
            (IsData ? "Price" : "Amount", DestinationAmountLabel),
            ("MivelPay Fee", FeeOf(quote)),
            ("You Pay", TryGetCurrentHeroWalletPayLabel(out var pay) ? pay : null),
            ("Payment", FormatMethodLabel(SelectedPaymentMethod)), ("FX Rate", IsDirectPayment ? null : quote.FxRate)),
    };

    /// <summary>There is always a bundle chosen, so of a data order the number goes.</summary>
    protected override void Clear(DigitalPaymentIntentRequest bought)
    {
        // Taken from the purchase, since the player may have switched between airtime and data
        // while it was running.
        var isData = bought.product_type == LudoMivelDigitalPaymentProductType.Data;
        // A different number in the form belongs to a new order, which must not be wiped.
        if (PhoneOf(isData) != bought.phone_number) return;
        if (!isData)
        {
            // The amount goes only if it is still the one bought. The number stays, and without an
            // amount the same order cannot be sent again by a second tap.
            if (TypedAmount == bought.amount) AmountInput?.Text = "";
        }
        else if (!IsData || Order.amount == bought.amount)
        {
            // Reached when the form shows airtime, or shows data at the price that was bought.
            // Back to the first bundle, and the number is emptied as well.
            packageIndex = 0;
            Control("PhoneInput", isData)?.Get<InputField>()?.Text = "";
        }
    }

    /// <summary>
    /// Reports the result from the order, price and reply passed in, never from the form. Amounts
    /// prefer the quote's own figures and fall back to the order's.
    /// </summary>
    private protected override void Bought(
        DigitalPaymentIntentRequest order, DigitalQuote price, ReplyRow reply, PageWait wait)
    {
        var product = order.product_type == LudoMivelDigitalPaymentProductType.Data ? "Data" : "Airtime";
        var message = reply.Message.Or("Airtime/Data purchase successful.");
        SetStatus(message);
        // Once the wait is over the player may be elsewhere, so a short message replaces the
        // receipt.
        if (wait.IsOver) HomeLobby.Tell(message);
        else Present(new()
        {
            Eyebrow = product + " Purchase",
            Title = "PURCHASE SUCCESSFUL",
            Note = message,
            Rows = Filled(("Product", product), ("Operator", order.network_name),
                ("Mobile number", PhoneNetworks.FormatPhoneForDisplay(order.country_iso, order.phone_number)),
                ("Amount", FormatMoneyLabel(price.DestinationCurrency.Or(order.destination_currency_code),
                    price.DestinationAmount.Or(order.amount.Short()), price.DestinationSymbol)),
                ("MivelPay Fee", FeeOf(price)),
                ("Wallet Charged", price.InWalletMoney(price.WalletAmount)),
                ("Reference", price.Reference),
                ("Delivery", reply.Text("status") == "processing" ? "Processing" : "Successful")),
            ConfirmLabel = "OK",
            SecondaryLabel = "",
            OnConfirm = () => SetStatus("Purchase completed."),
        });
    }

    /// <summary>
    /// Needs an amount, a quote and an order that the quote still fits. Otherwise the label is
    /// empty and the result false, which keeps an outdated price off the screen.
    /// </summary>
    bool TryLabel(decimal? amount, out string label) =>
        (label = amount is { } told && Quote is { } quote && quote.Fits(Order)
            ? WalletMoney(quote.WalletCurrency, told) : "") != "";

    /// <summary>
    /// A fee of 2.5 is written as "2.50" before the currency is added, and a fee of zero gives null
    /// rather than a row of zeros.
    /// </summary>
    static string? FeeOf(DigitalQuote quote) =>
        quote.Fee > 0 ? quote.InWalletMoney(FormattableString.Invariant($"{quote.Fee:0.00}")) : null;
}
