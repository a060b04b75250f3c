/*
 * Creates a hosted payment, opens its page and polls the backend until the payment ends.
 * CreateDigitalPaymentIntent starts Create, which lets MakeWay deal with a stored payment, posts
 * the order, saves the result and opens page and drawer. OnUpdate and the drawer's buttons run
 * Fetch, which sends an ended payment to HandleTerminalStatus and any other to the caller's
 * callback. PendingDigitalPayment.Stored is the state they share: Fetch and Cancel compare it
 * again after their request, since another routine may have cleared it meanwhile.
 */
using static LudoMivel.Game.LudoMivelDigitalPaymentJson;

namespace LudoMivel.Game;

/// <summary>
/// Pays a service through a hosted checkout and follows it to its end, one payment at a time. It asks only while home
/// is there, so that the end is never told to nobody.
/// </summary>
public sealed class LudoMivelDirectPaymentController : Component, IPaymentSheet
{
    const string Root = "wallet/digital/", NetworkError = "Network error. Please check your connection.";
    const float Patience = 20;

    PendingPaymentPopup? popup;
    /// <summary>
    /// Kept in memory only, so it is null after a restart. It may belong to another payment than
    /// the stored one, so fingerprints are compared before it is used.
    /// </summary>
    DigitalPaymentIntentRequest? activeOrder;
    Routine? creating, checking;
    /// <summary>
    /// Null until the first tap, which StillWaits counts as still waiting.
    /// </summary>
    PageWait? wait;
    /// <summary>
    /// In the clock's real time. Zero makes a check due at the next update, or as soon as a running
    /// one is done.
    /// </summary>
    double nextPoll;

    /// <summary>
    /// While this holds, a second order is refused, OnUpdate does not poll, and an ended payment
    /// does not move the player to another screen.
    /// </summary>
    public bool IsCreating => creating is { Done: false };

    bool IsPopupOpen => popup is { IsOpen: true };

    /// <summary>For what the last tap led to.</summary>
    bool StillWaits => wait is not { IsOver: true };

    public static LudoMivelDirectPaymentController EnsureInstance() =>
        Resident.Ensure<LudoMivelDirectPaymentController>(nameof(LudoMivelDirectPaymentController));

    public static void Bootstrap() => EnsureInstance();

    public static void OpenCheckoutUrl(string? url)
    {
        if (!url.IsBlank()) LudoMivelInAppWebView.OpenCheckout(url!.Trim());
    }

    public void ResumeQuietPollingIfPending() => nextPoll = 0;

    /// <summary>Offered: asks how to pay for a top-up; today's form has that choice on it.</summary>
    public void ShowTopupPaymentMethodSheet(DirectPaymentContext context) => MethodSheetState.Show(context);

    public void ShowGiftCardPaymentMethodSheet(DirectPaymentContext context) => MethodSheetState.Show(context);

    /// <summary>Without a list of methods, the one that the form chose passes.</summary>
    public void CreateTopupHostedCheckout(DirectPaymentContext context)
    {
        var (order, offered) = (context.Order, context.AvailablePaymentMethods);
        if (offered.Count > 0 && !offered.Contains(order.payment_method))
            context.ShowToast("That payment method is no longer available.");
        else if (!LudoMivelDigitalPaymentProductType.IsValidTopup(order.product_type))
            context.ShowToast("Invalid product type for digital payment.");
        else CreateDigitalPaymentIntent(order, context.ShowToast);
    }

    /// <param name="page">What the tap was on, where that is not all of the screen.</param>
    public void CreateDigitalPaymentIntent(
        DigitalPaymentIntentRequest request, Action<string> onError, Node? page = null)
    {
        // The method sheet closes even when the order is then refused, so the error is not told
        // beneath it.
        MethodSheetState.CloseMethodSheet();
        if (!LudoMivelSession.HasAuthToken) onError("Sign in to continue to secure checkout.");
        else if (request.Objection is { } objection) onError(objection);
        else if (IsCreating) onError(DigitalOrders.Busy);
        else
        {
            // Begun before the routine, so that StillWaits speaks of this tap and not of an
            // earlier one.
            wait = PageWait.Begin(page);
            creating = Run(Create(request, onError));
        }
    }

    public bool TryHandleBack()
    {
        // One layer for each press: the method sheet first, then the drawer. False means that
        // neither was open.
        if (MethodSheetState.CloseMethodSheet()) return true;
        if (!IsPopupOpen) return false;
        HandleClosePendingPopup();
        return true;
    }

    /// <summary>Asks first: a checkout's address may work only once.</summary>
    public void HandleOpenPaymentLinkAgain()
    {
        wait = PageWait.Begin();
        PollDigitalPaymentStatus((payment, status) =>
        {
            // "paid" is told even to a player who has moved on, but a page opens only for one who
            // still waits. Without an answer the status has no address, and the stored one is
            // used.
            if (status.Status == "paid") HomeLobby.Tell(DigitalPaymentStatusResponse.Confirmed);
            else if (!StillWaits) return;
            else if (status.CheckoutUrl.Or(payment.CheckoutUrl) is { Length: > 0 } url) OpenCheckoutUrl(url);
            else HomeLobby.Tell("Payment link unavailable.");
        });
    }

    /// <summary>
    /// Only a payment that has not ended gets here; Fetch tells the end itself.
    /// </summary>
    public void HandleIHavePaid() => PollDigitalPaymentStatus((_, status) => HomeLobby.Tell(status.Status switch
    {
        "" => NetworkError,
        "paid" => DigitalPaymentStatusResponse.Confirmed,
        _ => "Waiting for payment confirmation.",
    }));

    public void HandleChooseDifferentProduct()
    {
        wait = PageWait.Begin();
        // The status is asked first, so that a payment already made is not cancelled.
        PollDigitalPaymentStatus((payment, status) =>
        {
            if (status.Status == "paid") HomeLobby.Tell(DigitalPaymentStatusResponse.Confirmed);
            else Run(Cancel(payment, HomeLobby.Tell));
        });
    }

    public void HandleClosePendingPopup()
    {
        // The payment stays stored and is still polled; the mark only keeps a later check from
        // opening the drawer by itself again.
        PendingDigitalPayment.Stored?.MarkDismissed();
        popup?.Close();
    }

    protected override void OnEnable()
    {
        App.Back.Add(this, BackRanks.Notice, TryHandleBack);
        LudoMivelWebViewDeepLinkRouter.PaymentCheckoutReturned += Returned;
    }

    protected override void OnDisable()
    {
        App.Back.Remove(this);
        LudoMivelWebViewDeepLinkRouter.PaymentCheckoutReturned -= Returned;
    }

    /// <summary>
    /// Runs on losing focus as well as on gaining it, so a player who comes back from the checkout
    /// sees the new state without waiting out the interval.
    /// </summary>
    protected override void OnAppFocus(bool focused) => nextPoll = 0;

    protected override void OnUpdate()
    {
        // Without a home, the drawer closes and polling rests; the stored payment is taken up
        // again when home is back.
        if (HomeLobby.Current is null) popup?.Close();
        else if (App.Clock.RealTime >= nextPoll && checking is not { Done: false } && !IsCreating)
            PollDigitalPaymentStatus(null);
    }

    static HttpCall Post(string path, string body) => DirectPost.Send(Root + path, HttpBody.Json(body), Patience,
        LudoMivelSession.AuthToken, ("Accept", "application/json"), DirectPost.UserHeader);

    /// <summary>
    /// The page's own word on completion is not used; it only hastens the question to the backend.
    /// </summary>
    void Returned(bool isCompleted) => nextPoll = 0;

    void PollDigitalPaymentStatus(Action<PendingDigitalPayment, DigitalPaymentStatusResponse>? stillOpen)
    {
        // Set before the stored payment is looked up, so the interval holds without one too. With
        // the drawer open, a check at 100 is followed by one at 103, otherwise at 105.
        nextPoll = App.Clock.RealTime + (IsPopupOpen ? 3 : 5);
        if (PendingDigitalPayment.Stored is { } payment) checking = Run(Fetch(payment, stillOpen));
    }

    IEnumerator Fetch(
        PendingDigitalPayment payment, Action<PendingDigitalPayment, DigitalPaymentStatusResponse>? stillOpen)
    {
        var call = DirectPost.Get(
            $"{Root}get-payment-intent-status.php?intent_ref={Uri.EscapeDataString(payment.IntentRef)}", Patience);
        yield return call;
        // Records compare by value, which matters here because Stored builds a new one at each
        // read. A payment that was ended or replaced during the request is dropped without a
        // callback.
        if (PendingDigitalPayment.Stored != payment) yield break;
        // A payment that the backend does not know would block every other for good.
        var status = call.Status == 404 && ReplyRow.Of(call.Text).Exists ? new("failed", "", "")
            : ParseStatusResponse(call.Success ? call.Text : "");
        // The callback is skipped for an ended payment. MakeWay relies on this: its status stays
        // null, and Create can go on with the new order.
        if (IsTerminalStatus(status.Status))
        {
            HandleTerminalStatus(payment, status.News, isBought: IsSuccessStatus(status.Status));
            yield break;
        }
        // Opening comes before ApplyStatusUi, because Open sets the drawer to a plain "pending"
        // that would wipe out what the provider says.
        if (status.Status == "pending") TryOpenPendingPaymentPopupOnce(payment);
        if (IsBlockingPaymentStatus(status.Status)) popup?.ApplyStatusUi(status);
        // A failed call arrives here with an empty status, which callers must tell apart from
        // "pending".
        stillOpen?.Invoke(payment, status);
    }

    IEnumerator Create(DigitalPaymentIntentRequest request, Action<string> onError)
    {
        HomeLobby.Tell("Creating payment...");
        if (PendingDigitalPayment.Stored is { } earlier) yield return MakeWay(earlier, request, onError);
        // If a payment is still stored, MakeWay has resumed it or told why it stays; a second one
        // would overwrite it.
        if (PendingDigitalPayment.Stored is not null) yield break;
        // Taken before the request, because another player may sign in while it runs. The payment
        // is then saved for the one who ordered, and nothing is opened for the other.
        var user = LudoMivelSession.UserId;
        var call = Post("create-payment-intent.php", BuildCreateIntentPayload(request));
        yield return call;
        // The body is read whatever the HTTP status, so that a rejection's own message reaches the
        // player.
        if (ParseIntentResponse(call.Text) is not { } reply)
        {
            LudoMivelCrashReporter.LogNonFatal("payment_intent_network", "create_intent_empty_response");
            onError(NetworkError);
        }
        else if (!reply.Success)
        {
            LudoMivelCrashReporter.LogNonFatal("payment_intent_failed", "create_intent_rejected");
            var message = reply.Message.Or("Could not create digital payment.");
            if (!LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(call.Text, message)) onError(message);
        }
        else if (reply.IntentRef == "") onError("Payment reference was not returned. Please try again.");
        else if (reply.CheckoutUrl == "") onError("Payment link was not returned. Please try again.");
        else
        {
            PendingDigitalPayment payment =
                new(reply.IntentRef, request.product_type, reply.CheckoutUrl, request.Fingerprint);
            // Saved before anything opens, so the payment can be followed even if the app ends
            // while the checkout is up.
            payment.Save(user);
            if (user != LudoMivelSession.UserId) yield break;
            OpenCheckout(payment, request, payment.CheckoutUrl,
                $"Opening {DigitalPaymentIntentRequest.ProviderLabel} checkout...", DigitalQuote.In(call.Text));
        }
    }

    /// <summary>
    /// The same purchase is taken up again. Another is cancelled first, or its page could still be paid.
    /// </summary>
    IEnumerator MakeWay(PendingDigitalPayment earlier, DigitalPaymentIntentRequest request, Action<string> onError)
    {
        DigitalPaymentStatusResponse? status = null;
        yield return Fetch(earlier, (_, open) => status = open);
        // Null means that the payment ended or is no longer the stored one. Create looks at Stored
        // again to decide whether to go on.
        if (status is null) yield break;
        var url = status.CheckoutUrl.Or(earlier.CheckoutUrl);
        // The order counts: no answer and "paid" are ruled out before a cancel is considered. A
        // cancel that succeeds clears the stored payment, and Create continues; resuming keeps it,
        // and Create stops.
        if (status.Status == "") onError(NetworkError);
        else if (status.Status == "paid") onError(DigitalPaymentStatusResponse.Confirmed);
        else if (earlier.Fingerprint != request.Fingerprint) yield return Cancel(earlier, onError);
        else if (url != "") OpenCheckout(earlier, request, url, "Resuming pending payment...", status.Price);
        else onError("A payment is still pending. Cancel it or complete it before starting another.");
    }

    IEnumerator Cancel(PendingDigitalPayment payment, Action<string> onError)
    {
        var call = Post("cancel-payment-intent.php", OrderBody.Write(("intent_ref", payment.IntentRef)));
        yield return call;
        var reply = ReplyRow.Of(call.Text);
        // No readable reply leaves the payment stored, since it may still be open at the backend.
        if (!reply.Exists) onError("Could not cancel pending payment. Try again.");
        else if (!reply.Flag("success")) onError(reply.Message.Or("Could not cancel pending payment."));
        else if (PendingDigitalPayment.Stored == payment) HandleTerminalStatus(payment, "", StillWaits);
    }

    /// <summary>Who has gone on meanwhile finds it in its drawer, back in the lobby.</summary>
    void OpenCheckout(PendingDigitalPayment payment, DigitalPaymentIntentRequest order, string url, string toast,
        DigitalQuote? price)
    {
        // Kept even when nothing opens now, so that a drawer opened by a later poll can show
        // amount and recipient.
        activeOrder = order;
        if (!StillWaits) return;
        HomeLobby.Tell(toast);
        OpenCheckoutUrl(url);
        OpenPendingPaymentPopupUi(payment, price);
    }

    void TryOpenPendingPaymentPopupOnce(PendingDigitalPayment payment)
    {
        // WasShown covers both shown and dismissed, so this opens the drawer at most once for a
        // payment.
        if (!payment.WasShown && Interruption.Checkout.MayShow()) OpenPendingPaymentPopupUi(payment);
    }

    void OpenPendingPaymentPopupUi(PendingDigitalPayment payment, DigitalQuote? price = null)
    {
        payment.MarkShown();
        (popup ??= new(this)).Open(payment, activeOrder?.Fingerprint == payment.Fingerprint ? activeOrder : null,
            price);
    }

    void HandleTerminalStatus(
        PendingDigitalPayment payment, string news, bool isAwaited = true, bool isBought = false)
    {
        if (isBought && payment.ProductType == LudoMivelDigitalPaymentProductType.GiftCard)
            news += " Your code is in Order History.";
        // Taken before activeOrder is cleared below. It stays null for a payment resumed after a
        // restart, even when that was bought. In the same way, leadsBack must be worked out before
        // the drawer closes.
        var bought = isBought && activeOrder?.Fingerprint == payment.Fingerprint ? activeOrder : null;
        // Whoever has gone on to another screen, perhaps to pay there, is not fetched from it.
        var leadsBack = isAwaited && !IsCreating && (IsPopupOpen || Interruption.Checkout.MayShow());
        // Cleared before the forms are released, so that they no longer find a payment waiting.
        PendingDigitalPayment.Clear();
        activeOrder = null;
        popup?.Close();
        if (news != "") HomeLobby.Tell(news);
        PlayerMoney.Moved();
        if (leadsBack) ReturnToMivelPayProductSelection(payment.ProductType);
        // Hidden forms are included, since the one that ordered may not be on screen.
        foreach (var form in Find.All<ServiceForm>(inactive: true))
            form.ReleaseDirectPaymentLock(payment.ProductType, news, bought);
    }

    static void ReturnToMivelPayProductSelection(string productType)
    {
        // Does nothing without an active navigator, or while MivelPay already owns the back
        // button.
        if (LudoMivelSceneNavigator.Active is not { MivelPayOwnsBack: false } navigator) return;
        navigator.OpenMivelPay((float)App.Clock.RealTime, productType switch
        {
            LudoMivelDigitalPaymentProductType.GiftCard => 3,
            LudoMivelDigitalPaymentProductType.Data => 2,
            _ => 1,
        });
    }
}
