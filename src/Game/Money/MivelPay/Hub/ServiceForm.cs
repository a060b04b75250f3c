using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;
using static LudoMivel.Game.LudoMivelMivelPayPaymentMethods;

namespace LudoMivel.Game;

/// <summary>
/// The road that top-ups and gift cards share: check, quote, review, check again, buy. A quote counts only while the
/// form still asks what it answered, and a review buys only the order that it showed.
/// </summary>
public abstract class ServiceForm : Component, IPanelActions
{
    protected const string NetworkError = "Network error. Please check your connection and try again.";

    const string TooLow = "Insufficient withdrawable balance.";

    const float AutoQuoteDebounceSeconds = 0.85f;

    static readonly Color Calm = Color.Hex("#E2D3AE"), Warning = Color.Hex("#FF7854");

    (string Question, DigitalQuote Answer)? lastQuote;
    Routine? autoQuote;
    DigitalOrders? orders;
    LudoMivelDirectPaymentController? checkout;
    PageWait? review;
    bool isInstalled, wasBusy, wasInDoubt;

    public string SelectedPaymentMethod
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (StatusLine?.Text == TooLow) SetStatus("");
            FormChanged();
        }
    } = WithdrawableBalance;

    public bool IsDirectPayment => IsCheckoutMethod(SelectedPaymentMethod);

    public DigitalQuote? Quote => lastQuote is var (question, answer) && question == QuoteBody(Order) ? answer : null;

    public bool IsBusy => review is { IsOver: false } || orders is { IsBusy: true } || checkout is { IsCreating: true };

    /// <summary>What the form holds now.</summary>
    public abstract DigitalPaymentIntentRequest Order { get; }

    protected static LudoMivelBackendClient? Client =>
        LudoMivelSession.HasAuthToken ? LudoMivelBackendClient.ResolveActive() : null;

    protected LudoMivelMivelPayPanelController? Host { get; private set; }

    /// <summary>Where the player lives. The session knows the market, and "INTL" is no country.</summary>
    protected static string OwnCountry => LudoMivelSession.CountryCode is { Length: 2 } home
        ? home
        : LudoMivelRealCountryPrefs.GetRealCountryCode();

    /// <summary>The hub binds the buttons of the forms on its pages.</summary>
    protected bool IsOnHub => Get<LudoMivelAAAMivelPayPanelController>() is not null;

    /// <summary>What a tap on the form was on.</summary>
    protected Node Page => Get<LudoMivelAAAMivelPayPanelController>()?.ActivePage ?? Node;

    protected abstract ServiceWords Words { get; }

    protected abstract Label? StatusLine { get; }

    /// <summary>Why the form has no price yet.</summary>
    protected abstract string? QuoteObjection { get; }

    protected virtual string? Objection => QuoteObjection;

    /// <summary>What the player has chosen, whichever network the number turns out to be of.</summary>
    protected virtual object Choice => Order;

    /// <summary>Reloads the catalogue; what is chosen stays while it is still offered.</summary>
    public abstract void Refresh();

    /// <summary>Writes the submit buttons, which wait for the payment methods and for an order under way.</summary>
    public abstract void RefreshSubmitState();

    public void SetMivelPayHost(LudoMivelMivelPayPanelController host) => Host = host;

    /// <summary>A checkout has ended; the form that it was for tells how.</summary>
    /// <param name="bought">What came of it, unless an earlier start of the app had ordered it.</param>
    public void ReleaseDirectPaymentLock(
        string productType, string news, DigitalPaymentIntentRequest? bought = null)
    {
        if (!isInstalled || productType == LudoMivelDigitalPaymentProductType.GiftCard != Order.IsGiftCard) return;
        if (bought is not null) Clear(bought);
        SetStatus(news);
        CheckoutEnded();
    }

    /// <summary>Binds the form's controls, once it has them.</summary>
    public void Install()
    {
        if (isInstalled || !(isInstalled = TryBind())) return;
        (orders, checkout) = (DigitalOrders.Instance, LudoMivelDirectPaymentController.EnsureInstance());
        Redraw();
    }

    public void EnsurePreviewOrderButtonWired()
    {
        Install();
        Redraw();
    }

    public bool TryRun(PanelAction action, LudoMivelAAAHomeController home)
    {
        if (action != Words.Preview) return false;
        PreviewPurchase();
        return true;
    }

    public void PreviewPurchase()
    {
        if (IsBusy) HomeLobby.Tell(DigitalOrders.Busy);
        else if (Objection is { } objection) Refuse(objection);
        else if (IsDirectPayment && Order.IsGiftCard) StartCheckout(Order);
        else QuoteFromBackend(showConfirm: true);
    }

    public void SetStatus(string message, bool warning = false)
    {
        if (StatusLine is { } line) (line.Text, line.Color) = (message, warning ? Warning : Calm);
    }

    /// <param name="credentialWords">A refusal with one of them points at the backend's own key.</param>
    protected static string BuildCatalogFailureReason(
        string prefix, LudoMivelBackendResult result, string[] credentialWords) =>
        (ReplyRow.Of(result.Body).Message, result.StatusCode) switch
        {
            ("", 0) => NetworkError,
            ("", 401 or 403) => prefix + ": unauthorized. Sign in again.",
            ("", var status) => $"{prefix} (HTTP {status}).",
            var (words, _) when words.HoldsAny(credentialWords) =>
                words + " (server Reloadly credentials may be missing).",
            var (words, _) => words,
        };

    /// <summary>The backend's own words, else the network's, else the fallback.</summary>
    protected static string Refusal(LudoMivelBackendResult result, string fallback) =>
        ReplyRow.Of(result.Body).Message switch
        {
            "" => result.StatusCode == 0 ? NetworkError : fallback,
            var words when GiftCardJsonUtil.IsInsufficientBalanceMessage(words) => TooLow,
            var words => words,
        };

    /// <summary>The rows that have a value.</summary>
    protected static SummaryRow[] Filled(params (string Label, string? Value)[] rows) =>
        [.. rows.Where(row => !row.Value.IsBlank()).Select(row => new SummaryRow(row.Label, row.Value))];

    protected abstract bool TryBind();

    protected abstract string QuoteBody(DigitalPaymentIntentRequest order);

    protected abstract string BuyBody(DigitalPaymentIntentRequest order, string requestId);

    protected abstract SheetPresentation Review(DigitalQuote quote);

    /// <summary>
    /// At once, however its receipt is closed: a second tap must not order the same. What was typed for the next order
    /// meanwhile stays.
    /// </summary>
    protected abstract void Clear(DigitalPaymentIntentRequest bought);

    /// <param name="wait">Whoever has gone on is told, but gets no receipt over what they do now.</param>
    private protected abstract void Bought(
        DigitalPaymentIntentRequest order, DigitalQuote price, ReplyRow reply, PageWait wait);

    /// <summary>Writes all that follows from the form, its quote and whether it is busy.</summary>
    protected abstract void Draw();

    protected virtual DigitalQuote? ParseQuote(string? body) => DigitalQuote.In(body);

    /// <param name="isAwaited">The player asked for a review; else the form asked by itself.</param>
    protected abstract void QuoteFailed(LudoMivelBackendResult result, bool isAwaited);

    protected virtual void Quoted(DigitalQuote quote) { }

    protected virtual void CheckoutEnded() { }

    protected void Redraw()
    {
        if (!isInstalled) return;
        Draw();
        if (orders is { IsInDoubt: true }) SetStatus(DigitalOrders.InDoubt);
        RefreshSubmitState();
        Get<LudoMivelAAAMivelPayV2Controller>()?.RefreshHeroPresentation();
    }

    protected void FormChanged()
    {
        Redraw();
        ScheduleAutoQuote();
    }

    protected void Refuse(string message)
    {
        if (IsDestroyed) return;
        SetStatus(message, warning: true);
        HomeLobby.Tell(message);
    }

    /// <summary>What a checkout, or the sheet that asks how to pay, is told of an order.</summary>
    protected DirectPaymentContext ContextOf(DigitalPaymentIntentRequest order, string product, string price,
        string? walletPay) => new(order, product, price, walletPay ?? price,
        Host?.GetEnabledPaymentMethodsForActiveTab() ?? [], PreviewPurchase, Refuse);

    protected void BuyFromWallet(DigitalPaymentIntentRequest order, DigitalQuote? quote,
        Action? onSuccess = null, Action<string>? onError = null)
    {
        var id = DigitalOrders.NewRequestId(Words.IdPrefix);
        PageWait? wait = null;
        if (Client is null) Fail("Sign in required");
        else if (orders!.Place(this, Words.BuyPath, BuyBody(order, id), id, Answered))
        {
            wait = PageWait.Begin(Page);
            SetStatus("Processing purchase...");
        }
        else Fail(DigitalOrders.Busy);

        void Answered(LudoMivelBackendResult result)
        {
            var reply = ReplyRow.Of(result.Body);
            if (result.Success && reply.Flag("success"))
            {
                Clear(order);
                Bought(order, (quote ?? DigitalQuote.Untold).Under(result.Body), reply, wait!);
                onSuccess?.Invoke();
            }
            else Fail(Refusal(result, Words.Failed));
        }

        void Fail(string message)
        {
            Refuse(message);
            onError?.Invoke(message);
        }
    }

    /// <summary>Whose own country is not on the list finds another one chosen.</summary>
    protected static void TellIfAbroad(string chosen)
    {
        if (chosen != "" && chosen != OwnCountry)
            HomeLobby.Tell("Not sold for your country yet. Choose where it will be used.");
    }

    protected void ShowSubmit(string button, string label)
    {
        Node.MaybeBelow(button)?.Get<Button>()?.Interactable = !IsBusy
            && Host is not { PaymentConfigurationResolved: false };
        Node.TextAt(button)?.Text = IsBusy ? Words.Processing : label;
    }

    protected void Present(SheetPresentation sheet)
    {
        if (LudoMivelAAAMivelPayReviewModalController.TryShow(Node, sheet)) return;
        if (LudoMivelAAAHomeController.Instance is { } home) home.ShowPurchaseSummary(sheet);
        else HomeLobby.Tell("Purchase summary not ready.");
    }

    protected override void OnEnable()
    {
        Install();
        if (isInstalled && Host is null) Refresh();
    }

    protected override void OnUpdate()
    {
        var isInDoubt = orders is { IsInDoubt: true };
        if ((IsBusy, isInDoubt) == (wasBusy, wasInDoubt)) return;
        (wasBusy, wasInDoubt) = (IsBusy, isInDoubt);
        if (StatusLine?.Text == DigitalOrders.InDoubt) SetStatus("");
        Redraw();
    }

    void ScheduleAutoQuote()
    {
        Stop(autoQuote);
        if (isInstalled && IsActiveAndEnabled && QuoteObjection is null && Quote is null) autoQuote = Run(AutoQuote());
    }

    IEnumerator AutoQuote()
    {
        yield return Wait.RealSeconds(AutoQuoteDebounceSeconds);
        // A review may have brought the price meanwhile.
        if (!IsBusy && QuoteObjection is null && Quote is null) QuoteFromBackend(showConfirm: false);
    }

    void QuoteFromBackend(bool showConfirm)
    {
        if (Client is not { } client)
        {
            if (showConfirm) Refuse(Words.SignIn);
            return;
        }
        var (order, choice, question) = (Order, Choice, QuoteBody(Order));
        var wait = showConfirm ? review = PageWait.Begin(Page) : null;
        if (showConfirm) SetStatus(Words.Calculating);
        client.PostJson(Words.QuotePath, question, result =>
        {
            var isAwaited = wait is { IsOver: false };
            if (wait is not null && review == wait) review = null;
            if (IsDestroyed) return;
            if (!isAwaited && review is null && StatusLine?.Text == Words.Calculating) SetStatus("");
            if (question != QuoteBody(Order))
            {
                if (isAwaited) ReviewChanged(choice);
                return;
            }
            var quote = result.Success ? ParseQuote(result.Body) : null;
            lastQuote = quote is null ? null : (question, quote);
            if (quote is not null) Quoted(quote);
            Redraw();
            if (!Node.IsShown) return;
            if (quote is null) QuoteFailed(result, isAwaited);
            else if (!isAwaited) return;
            else if (quote.IsBeyondWallet && !IsDirectPayment) Refuse(TooLow);
            else ShowReview(order, quote);
        });
    }

    /// <summary>The network that was detected meanwhile is no change by the player, who still waits.</summary>
    void ReviewChanged(object choice)
    {
        if (choice.Equals(Choice)) PreviewPurchase();
        else SayChanged();
    }

    void SayChanged()
    {
        SetStatus(Objection ?? Words.ChangedStatus, warning: true);
        HomeLobby.Tell(Words.Changed);
    }

    void ShowReview(DigitalPaymentIntentRequest order, DigitalQuote quote)
    {
        var sheet = Review(quote);
        (sheet.ConfirmLabel, sheet.SecondaryLabel, sheet.OnConfirm) = ("Confirm", "Edit", () => Confirm(order, quote));
        Present(sheet);
        SetStatus("Review the purchase summary.");
    }

    void Confirm(DigitalPaymentIntentRequest order, DigitalQuote quote)
    {
        if (Objection is not null || Order != order) SayChanged();
        else if (IsDirectPayment) StartCheckout(order);
        else BuyFromWallet(order, quote);
    }

    void StartCheckout(DigitalPaymentIntentRequest order)
    {
        SetStatus("");
        checkout!.CreateDigitalPaymentIntent(order, Refuse, Page);
    }
}
