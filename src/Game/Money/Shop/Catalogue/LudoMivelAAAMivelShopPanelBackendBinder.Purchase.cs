namespace LudoMivel.Game;

// A purchase is an order of DigitalOrders, which repeats it under its one request id until it is answered.
public sealed partial class LudoMivelAAAMivelShopPanelBackendBinder
{
    /// <summary>The order is followed wherever the player goes, so a dead line need not lock them in.</summary>
    public const float LongestHold = 12;

    Action<bool, string>? report;
    double purchaseStartedRealtime;

    public event Action<bool>? PurchaseStateChanged;

    public bool IsBuying { get; private set; }
    public int ActivePurchasePackId { get; private set; }
    public bool IsCoinPackPurchaseConnected => coinPackPurchaseEndpointConnected;
    public bool CanBuy => IsCoinPackPurchaseConnected && !IsBuying;
    public float PurchaseElapsedSeconds => IsBuying ? (float)(App.Clock.RealTime - purchaseStartedRealtime) : 0;

    /// <summary>The shop stays open for the answer.</summary>
    public bool HoldsPlayer => IsBuying && PurchaseElapsedSeconds < LongestHold;

    bool BuysTheOlderWay => buyCoinPackEndpoint.Word().Contains("offers/buy-coin-pack");

    public void BuyPack(string? packIdText, Action<bool, string>? completed)
    {
        if (int.TryParse(packIdText, out var packId) && packId > 0) BuyCoinPack(packId, completed);
        else completed?.Invoke(false, ShopWords.SelectPack);
    }

    /// <param name="completed">Told once, unless the shop is destroyed first.</param>
    public void BuyCoinPack(int packId, Action<bool, string>? completed)
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        var obstacle = IsBuying || DigitalOrders.Instance.IsBusy ? ShopWords.AlreadyBuying
            : !IsCoinPackPurchaseConnected ? ShopWords.NotConnected
            : packId < 1 ? ShopWords.SelectPack
            : !LudoMivelSession.HasAuthToken ? ShopWords.SignIn
            : null;
        if (obstacle is not null)
        {
            completed?.Invoke(false, obstacle);
            return;
        }
        PendingDeposits.ForgetPack();
        EnsureEndpointDefaults();
        var offerId = TryGetPack($"{packId}", out var view) ? view.OfferId : packId;
        var now = new DateTimeOffset(App.Clock.UtcNow.Ticks, TimeSpan.Zero).ToUnixTimeMilliseconds();
        (report, purchaseStartedRealtime) = (completed, App.Clock.RealTime);
        SetBuying(packId);
        Post(offerId, DigitalOrders.NewRequestId($"mivel_shop_{offerId}_{now}_"),
            useLegacyCoinPackPurchase || BuysTheOlderWay);
    }

    protected override void OnUpdate()
    {
        // The order was given up unanswered: it grew too old, or the player signed out.
        if (IsBuying && !DigitalOrders.Instance.IsBusy) Finish(false, DigitalOrders.Unconfirmed);
    }

    void Post(int offerId, string requestId, bool isOlder)
    {
        var body = OrderBody.Write(("coin_pack_id", isOlder ? null : ActivePurchasePackId), ("offer_id", offerId),
            ("client_request_id", requestId));
        var path = isOlder ? legacyBuyCoinPackEndpoint : buyCoinPackEndpoint;
        var isPlaced = DigitalOrders.Instance.Place(this, path, body, requestId, result =>
        {
            var reply = new PurchaseReply(result);
            if (!isOlder && reply.AsksForOlderEndpoint) Post(offerId, requestId, useLegacyCoinPackPurchase = true);
            else HandleBuyResult(reply);
        });
        if (!isPlaced) Finish(false, "Unable to start purchase. Please try again.");
    }

    void HandleBuyResult(PurchaseReply reply)
    {
        if (reply.LacksEndpoint) coinPackPurchaseEndpointConnected = false;
        if (reply.IsBought)
        {
            WalletSnapshot = reply.Wallets ?? WalletSnapshot;
            AudioManager.Instance?.PlayCoinReward();
        }
        else LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(reply.Result.Body, reply.Message);
        Finish(reply.IsBought, reply.Message);
        // A refusal may mean that the balance or the packs on show are no longer true.
        if (!reply.LacksEndpoint) MoneyMoved();
    }

    void Finish(bool isBought, string message)
    {
        var completed = report;
        report = null;
        SetBuying(0);
        completed?.Invoke(isBought, message);
    }

    void SetBuying(int packId)
    {
        (IsBuying, ActivePurchasePackId) = (packId > 0, packId);
        Packs.ShowPurchaseState();
        Offers.ShowPurchaseState();
        PublishItemsChanged();
        PurchaseStateChanged?.Invoke(IsBuying);
    }
}
