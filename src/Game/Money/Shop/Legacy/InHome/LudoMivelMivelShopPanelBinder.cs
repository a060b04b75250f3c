/*
 * Runs the oldest shop panel: it loads the offers, draws them through InHomeShopPage and orders a
 * pack when its button is tapped. OnEnable switches the component off if the newer controller sits
 * on the same node; otherwise it readies the page, hooks its buttons and loads. BuyCoinPack gives
 * the order to DigitalOrders, and HandleBuyResult reads the answer and loads the list again after
 * a success. OnUpdate watches for an order that ended without an answer.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// The oldest shop: one list from the older backend, and a pack is bought with one tap.
/// <see cref="LudoMivelAAAMivelShopPanelBackendBinder"/> replaced it; shown in "Legacy.Shop.InHome".
/// </summary>
[Single]
public sealed class LudoMivelMivelShopPanelBinder : Component
{
    const string Tag = "[MivelShopPanel] ", NotLoaded = "Unable to load offers.";

    /// <summary>No sheet asks here, so the second tap of a double tap must not find the first one answered.</summary>
    const float Rest = 1;

    public string offersEndpoint = LudoMivelMivelShopLegacyAdapter.LegacyOffersEndpoint;
    public string buyCoinPackEndpoint = LudoMivelMivelShopLegacyAdapter.LegacyBuyCoinPackEndpoint;
    public bool loadOnEnable = true, autoBuildMissingUi = true, showOnlyCoinPacks = true;
    [MayBeEmpty] public LudoMivelBackendClient? backendClient;
    [MayBeEmpty] public Node? offersContent;

    /// <summary>
    /// On the real-time clock; taps before it are ignored. It starts at 0 and is moved on by each
    /// answer to an order.
    /// </summary>
    double mayBuyAt;
    /// <summary>
    /// The number of the newest load, by which a late answer to an earlier one is known and
    /// dropped.
    /// </summary>
    int loads;
    /// <summary>
    /// True from a placed order until its answer, or until OnUpdate sees that the order was given
    /// up.
    /// </summary>
    bool isBuying;

    internal static Node? Dimmer => ((string[])["OverlayDimmer", "Dimmer", "OverlayBackground"])
        .Select(Find.Any).FirstOrDefault(dimmer => dimmer is not null);

    /// <summary>
    /// Made on first use, so an offersContent set after that is not picked up.
    /// </summary>
    InHomeShopPage Page => field ??= new(Node) { List = offersContent };

    public static bool ShouldUseLegacyBinder(Component? host) =>
        host != null && host.Get<LudoMivelAAAMivelShopPanelController>() is null;

    public void RefreshNow() => Load(afterwards: "");

    public void BuyCoinPack(ReplyRow offer)
    {
        var id = offer.Whole("id");
        // A pack without an id, or a tap within the rest, is passed over without a word; the
        // obstacles below are told to the player.
        if (id < 1 || App.Clock.RealTime < mayBuyAt) return;
        if ((Obstacle() ?? (LudoMivelSession.HasAuthToken ? null : ShopWords.SignIn)) is { } obstacle)
        {
            Page.Status = obstacle;
            return;
        }
        var now = new DateTimeOffset(App.Clock.UtcNow.Ticks, TimeSpan.Zero).ToUnixTimeMilliseconds();
        // Joins the pack's id, the UTC time in milliseconds and a number from 1000 to 9998, as the
        // upper bound is left out. The same id goes into the body and to DigitalOrders, so both
        // speak of one order.
        var requestId = $"mivel_shop_{id}_{now}_{Random.Shared.Next(1000, 9999)}";
        var isPlaced = DigitalOrders.Instance.Place(this, buyCoinPackEndpoint,
            OrderBody.Write(("offer_id", id), ("client_request_id", requestId)), requestId, HandleBuyResult);
        // A refused second order must not clear the flag while the first still waits, or OnUpdate
        // would stop watching that one. Hence an or, not a plain assignment.
        isBuying |= isPlaced;
        Page.Status = isPlaced ? $"Buying {offer.Text("display_reward").Or("coins")}..." : ShopWords.AlreadyBuying;
    }

    public void ClosePanelDirect()
    {
        Find.First<PanelManager>(inactive: true)?.CloseCurrent();
        Node.Active = false;
        Dimmer?.Active = false;
    }

    protected override void OnEnable()
    {
        if (!ShouldUseLegacyBinder(this))
        {
            Enabled = false;
            return;
        }
        if (autoBuildMissingUi) Page.EnsureUi();
        // OnEnable runs each time the panel is shown, so the listeners are added only if they are
        // not there yet.
        Page.Refresh?.Clicked.AddOnce(RefreshNow);
        Page.Close?.Clicked.AddOnce(ClosePanelDirect);
        if (loadOnEnable) RefreshNow();
    }

    protected override void OnUpdate()
    {
        // The order was given up unanswered: it grew too old, or the player signed out.
        if (isBuying && !DigitalOrders.Instance.IsBusy) (isBuying, Page.Status) = (false, DigitalOrders.Unconfirmed);
    }

    /// <summary>Why nothing can be asked; none when the client is ready.</summary>
    string? Obstacle()
    {
        // A client that is still active is kept. Otherwise an active one is looked for, then an
        // inactive one, so that the text can tell a missing client from one that is switched off.
        if (backendClient.OrNull() is not { IsActiveAndEnabled: true })
            backendClient =
                LudoMivelBackendClient.ResolveActive() ?? Find.First<LudoMivelBackendClient>(inactive: true);
        return backendClient is null ? "Backend client missing."
            : backendClient.IsActiveAndEnabled ? null : "Backend is unavailable.";
    }

    /// <summary>
    /// The text in afterwards replaces the status once the answer has been shown; an empty one
    /// leaves the status to Show.
    /// </summary>
    void Load(string afterwards)
    {
        if (!ShouldUseLegacyBinder(this)) return;
        if (autoBuildMissingUi) Page.EnsureUi();
        if (Obstacle() is { } obstacle)
        {
            Fail(obstacle, backendClient is null ? obstacle : "Backend is unavailable right now.");
            return;
        }
        Page.Status = "Loading offers...";
        var load = ++loads;
        backendClient!.Get(offersEndpoint, result =>
        {
            // The answer can arrive after this component is gone or after a newer load has begun;
            // showing it then would overwrite the newer list.
            if (this == null || load != loads) return;
            Show(result);
            // Must follow Show, which writes the status itself. After a purchase the success text
            // therefore stands even if the new load failed, while the list tells of the failure.
            if (afterwards != "") Page.Status = afterwards;
        });
    }

    void Show(LudoMivelBackendResult result)
    {
        // A failed request gets a fixed text, while a reply that refuses in its body is shown with
        // its own message if it has one.
        var reply = ReplyRow.Of(result.Body);
        if (!result.Success)
        {
            Log.Warning($"{Tag}Offers load failed: {result.StatusCode} {result.Error}");
            Fail(NotLoaded, "Unable to load offers. Please try again.");
        }
        else if (!reply.Flag("success")) Fail(reply.Message.Or(NotLoaded), reply.Message.Or(NotLoaded));
        else
        {
            Page.ApplyWallet(reply.Inner("wallet"));
            Page.RenderOffers([.. reply.Rows("offers")
                .Where(offer => !showOnlyCoinPacks || offer.Text("offer_type") == "coin_pack")], BuyCoinPack);
            Page.Status = "";
        }
    }

    void Fail(string status, string message)
    {
        Page.Status = status;
        Page.RenderEmpty(message);
    }

    /// <summary>
    /// Clears isBuying, since OnUpdate would otherwise take an answered order for one that was
    /// given up. The rest is counted from the answer, not from the tap, so a slow answer does not
    /// use it up.
    /// </summary>
    void HandleBuyResult(LudoMivelBackendResult result)
    {
        (isBuying, mayBuyAt) = (false, App.Clock.RealTime + Rest);
        if (new PurchaseReply(result).IsBought)
        {
            Load(afterwards: "Coins purchased successfully.");
            return;
        }
        var message = ReplyRow.Of(result.Body).Message.Or(result.Success ? "Purchase failed." : ShopWords.Failed);
        Log.Warning($"{Tag}Buy failed: {result.StatusCode} {message}");
        LudoMivelResponsiblePlayErrorHelper.TryPresentFromResponse(result.Body, message);
        Page.Status = message;
    }
}
