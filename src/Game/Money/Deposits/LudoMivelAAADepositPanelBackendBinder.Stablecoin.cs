namespace LudoMivel.Game;

// Deposits in USDT or USDC: a quote chooses coin and network, then the backend gives a page or a bare address.
public sealed partial class LudoMivelAAADepositPanelBackendBinder
{
    const string StablecoinQuoteEndpoint = "wallet/stablecoin/bitnob/quote-deposit.php";
    const string StablecoinCreateDepositEndpoint = "wallet/stablecoin/bitnob/create-deposit.php";
    const string StablecoinDepositStatusEndpoint = "wallet/stablecoin/bitnob/get-deposit-status.php";

    const string AfterSending = "You can return to the game after sending it; your LudoMivel Wallet will update "
        + "automatically after blockchain confirmation.";

    StablecoinCreateRequest? openStablecoinRequest;

    /// <summary>As the last usable quote has chosen it.</summary>
    public StablecoinPair? SelectedStablecoinPair { get; private set; }

    public void QuoteStablecoinDeposit(int amount, Action<StablecoinDepositQuote>? onSuccess, Action<string>? onError)
    {
        if (StablecoinObstacle(amount) is { } obstacle)
        {
            onError?.Invoke(obstacle);
            return;
        }
        Line!.PostJson(StablecoinQuoteEndpoint, Json.Write(new StablecoinQuoteRequest(amount)), result =>
        {
            var quote = result.Success ? Json.Read<StablecoinDepositQuote>(result.Body) : null;
            if (quote is not { success: true } || quote.usd_amount.IsBlank())
                onError?.Invoke(new DepositReply(result.Body).Error(result, "Could not quote stablecoin deposit."));
            else if (quote.TrySelectStablecoinPair() is not { } pair)
                onError?.Invoke("No supported USDT / USDC network is available right now.");
            else
            {
                SelectedStablecoinPair = pair;
                onSuccess?.Invoke(quote);
            }
        });
    }

    public void BeginStablecoinDeposit(int amount, Action<string>? onConfirmedHome, Action<string>? onError,
        Action<DepositProgress>? onProgressMessage)
    {
        var listener = new DepositListener(onConfirmedHome, onError, onProgressMessage);
        if (StablecoinObstacle(amount) is { } obstacle) listener.Fail(obstacle);
        else if (SelectedStablecoinPair is not { asset: { } asset, chain: { } chain })
            listener.Fail("Review the stablecoin deposit again so a supported network can be selected.");
        else
        {
            if (openStablecoinRequest is not { } request
                || (request.amount, request.asset, request.chain) != (amount, asset, chain))
                request = openStablecoinRequest = new(amount, $"app-{Guid.NewGuid():N}", "android", asset, chain);
            listener.Tell("Creating your secure USDT / USDC deposit address...");
            var wait = PageWait.Begin();
            Line!.PostJson(StablecoinCreateDepositEndpoint, Json.Write(request),
                result => HandOutAddress(request, result, listener, wait));
        }
    }

    string? StablecoinObstacle(int amount) =>
        !IsDepositMethodEnabled(DepositMethods.Stablecoin) ? "Stablecoin deposits are currently unavailable."
        : amount < 1 ? "Enter a valid deposit amount."
        : Line is null ? "Sign in to deposit with stablecoin."
        : null;

    void HandOutAddress(
        StablecoinCreateRequest request, LudoMivelBackendResult result, DepositListener listener, PageWait wait)
    {
        if (!IsActiveAndEnabled) return;
        var (reply, key) = (new DepositReply(result.Body), request.client_request_id);
        if (!result.Success || !reply.Says("success", "true"))
        {
            // Without a clear refusal the deposit may exist, and the retry must find it.
            if (reply.Says("success", "false")) ForgetStablecoinKey(key);
            listener.InvokeDepositError(
                result.Body, reply.Error(result, "Could not create stablecoin deposit address."));
            return;
        }

        var asset = reply.First("asset").Or(request.asset);
        var pair = $"{asset} · {reply.First("chain").Or(request.chain).ToUpperInvariant()}";
        if (reply.First("checkout_url") is not "" and var checkout)
        {
            if (wait.IsOver)
            {
                listener.Fail(NotOpened);
                return;
            }
            listener.Tell($"Opening LudoMivel secure checkout for {pair}...");
            if (!LudoMivelInAppWebView.TryOpenCheckout(checkout))
            {
                listener.Fail("This link cannot be opened.");
                return;
            }
            listener.Tell($"Stablecoin checkout opened. Complete the payment securely. {AfterSending}",
                DepositProgress.Stages.Started);
        }
        else if (reply.First("address") is not "" and var address)
        {
            App.Device.Clipboard.Text = address;
            var send = $"{reply.First("amount_stablecoin", "usd_amount")} {asset}".Trim();
            listener.Tell($"Stablecoin deposit address ready: {pair}. Address copied to clipboard. "
                + $"Send exactly {send}. {AfterSending}", DepositProgress.Stages.Started);
        }
        else
        {
            ForgetStablecoinKey(key);
            listener.Fail("Stablecoin checkout details are missing from backend.");
            return;
        }

        var path = FollowedDeposit.PathOf(StablecoinDepositStatusEndpoint,
            reply.First("deposit_id", "deposit.id", "id"), reply.First("reference", "request_ref"));
        StartDepositPolling(new(path, "Stablecoin deposit confirmed.", listener) { StablecoinKey = key });
    }

    void ForgetStablecoinKey(string? key)
    {
        if (openStablecoinRequest?.client_request_id == key) openStablecoinRequest = null;
    }

    sealed record StablecoinQuoteRequest(int amount);
}
