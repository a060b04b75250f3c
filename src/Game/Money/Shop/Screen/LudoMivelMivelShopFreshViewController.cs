/*
 * Shows the shop's data on its page and runs the sheets for buying a pack and taking an offer. The
 * binder supplies packs, offers and balances, and its ItemsChanged leads to ShowItems, which
 * redraws the page and any deal under review. A purchase goes from OpenPurchase through Review to
 * ConfirmPurchaseDirect, then to the panel controller, whose answer comes back to Complete.
 * Widgets are looked up by name, and a missing one is mostly skipped in silence.
 */
namespace LudoMivel.Game;

/// <summary>The shop's own screen: the featured pack, the coin balance, three sheets and a toast.</summary>
[Single]
public sealed class LudoMivelMivelShopFreshViewController : Component
{
    const string Prefix = "MivelShop", Ended = "Offer ended";
    const float ToastSeconds = 1.7f, CountdownStep = 30;

    static readonly string[] Overlays = ["PurchaseSheet", "OfferSheet", "SuccessPanel", "Toast"];

    // Each sheet keeps its own subject, whatever the page selects meanwhile.
    MivelShopPackView? featured, reviewed;
    string selectedOfferId = "";
    Routine? toastRoutine;
    /// <summary>
    /// Starts below any real frame number, so that the first tap counts.
    /// </summary>
    long lastConfirmFrame = -1;

    LudoMivelAAAMivelShopPanelBackendBinder Binder =>
        field ??= Node.GetOrAdd<LudoMivelAAAMivelShopPanelBackendBinder>();

    LudoMivelAAAMivelShopPanelController Panel => field ??= Node.GetOrAdd<LudoMivelAAAMivelShopPanelController>();

    MivelShopLocalPanelHost? Host => Node.Root.GetBelow<MivelShopLocalPanelHost>(inactive: true);

    /// <summary>
    /// The arms are tried in order: time that has run out must be caught before the days are looked
    /// at. 2 days 5 hours gives "Ends in 2d 05h", 3 hours 7 minutes "Ends in 03h 07m", and the last
    /// 59 seconds "Ends in 00h 00m".
    /// </summary>
    public static string Countdown(string? endAt) => LudoMivelMivelShopFormatUtil.TimeLeft(endAt) switch
    {
        null => "Available now",
        { Ticks: <= 0 } => Ended,
        { Days: > 0 } left => $"Ends in {left.Days}d {left.Hours:00}h",
        { } left => $"Ends in {left.Hours:00}h {left.Minutes:00}m",
    };

    /// <summary>
    /// True means that the tap was passed on, not that a sheet opened: an unknown id still returns
    /// true, after a toast.
    /// </summary>
    public bool HandleCardAction(ShopClickAction action, string? itemId)
    {
        if (itemId.IsBlank() || !Enum.IsDefined(action)) return false;
        if (action is ShopClickAction.BuyPack or ShopClickAction.SelectPack) OpenPurchase(itemId!);
        else OpenOffer(itemId!);
        return true;
    }

    public void RefreshShop() => RefreshAndSay("MivelShop refreshed");

    public void RestorePurchases() => RefreshAndSay("Purchase records refreshed");

    public void OpenFeatured() => OpenPurchase(featured?.Id ?? Binder.DefaultPackId);

    public void OpenPurchase(string packId)
    {
        // An unknown id leaves the selection and the deal under review as they were.
        if (!Binder.TryGetPack(packId, out var pack))
        {
            Toast("This coin pack is not available yet.");
            return;
        }
        Panel.SelectPack(packId);
        Review(pack);
        Open("PurchaseSheet");
    }

    public void ClosePurchaseDirect() => Close("PurchaseSheet");

    /// <summary>The button and its bridge both report one tap.</summary>
    public void ConfirmPurchaseDirect()
    {
        // A second report within the same frame is dropped, or one tap would also raise the
        // "already buying" toast.
        if (lastConfirmFrame == App.Clock.Frame) return;
        lastConfirmFrame = App.Clock.Frame;
        if (reviewed is not { } pack) Toast(ShopWords.SelectPack);
        else if (Binder.IsBuying) Toast(ShopWords.AlreadyBuying);
        else
        {
            Log.Info($"[MivelShop] Confirm purchase pack={pack.Id} coinPackId={pack.CoinPackId} "
                + $"topUp={pack.RequiresTopUp} endpoint={Binder.IsCoinPackPurchaseConnected}");
            // The callback captures this pack, so the outcome is told for the deal that was
            // confirmed, even if reviewed has changed by then.
            Panel.ConfirmReviewedPurchase(pack, (isBought, message) => Complete(pack, isBought, message));
        }
    }

    public void OpenOffer(string offerId)
    {
        if (!Binder.TryGetOffer(offerId, out var offer))
        {
            Toast("This offer is not available yet.");
            return;
        }
        // The id is kept rather than the view, so that ShowItems can look the offer up afresh
        // after a refresh.
        selectedOfferId = offerId;
        Describe(offer);
        Open("OfferSheet");
    }

    void Describe(MivelShopOfferView offer)
    {
        Write(("OfferIcon", offer.Glyph), ("OfferName", offer.Title), ("OfferDescription", offer.Receives),
            ("OfferStatus", offer.FirstDepositOnly ? "ELIGIBLE OFFER" : "ACTIVE OFFER"), ("OfferBenefit", offer.Bonus),
            ("OfferEligibility", offer.FirstDepositOnly ? "First deposit only" : "Available to eligible players"),
            ("OfferAvailability", offer.Note.Or("Server confirmed")));
        ButtonOf("OfferAction").Caption()?.Text = "VIEW OFFER";
    }

    public void ConfirmOfferAction()
    {
        Close("OfferSheet");
        if (selectedOfferId == "") Toast("Offer selected.");
        else Panel.HandleOfferDepositClick(selectedOfferId);
    }

    protected override void OnWake()
    {
        // Sheets and toast start hidden, whatever state they were authored in.
        foreach (var name in Overlays) MivelShopLocalPanelHost.SetPanelVisible(Part(name), false);
    }

    protected override void OnEnable()
    {
        Bind(RefreshShop, "Refresh");
        Bind(RestorePurchases, "Restore");
        Bind(OpenFeatured, "FeaturedDetails", "FeaturedBuy");
        Bind(() => Toast("Offer eligibility and expiry are confirmed by the server."), "OfferTerms");
        Bind(ClosePurchaseDirect, "PurchaseClose", "PurchaseCancel");
        Bind(ConfirmPurchaseDirect, "PurchaseConfirm");
        Bind(() => Close("OfferSheet"), "OfferClose", "OfferDismiss");
        Bind(ConfirmOfferAction, "OfferAction");
        Bind(() => Close("SuccessPanel"), "SuccessDone");
        // The relay is switched off and the bridge takes its place beside the button's own
        // listener. Both end in ConfirmPurchaseDirect, which tells doubles by their frame.
        ButtonOf("PurchaseConfirm")?.Get<LudoMivelDirectButtonRelay>()?.Enabled = false;
        ButtonOf("PurchaseConfirm")?.Node.GetOrAdd<LudoMivelMivelShopConfirmButtonBridge>().Configure(this);
        Binder.ItemsChanged += ShowItems;
        // Changes raised while this was disabled went unheard, so the page is drawn at once.
        ShowItems();
        Run(CountDown());
    }

    protected override void OnDisable() => Binder.ItemsChanged -= ShowItems;

    /// <summary>
    /// The first match wins: a word with both "withdraw" and "balance" gives the Withdrawable
    /// Wallet.
    /// </summary>
    static string SourceOf(string label) => label.Word() switch
    {
        var word when word.Contains("withdraw") => "Withdrawable Wallet",
        var word when word.Contains("play") => "Play Wallet",
        var word when Array.Exists(["combined", "available", "balance"], word.Contains) => "Available Wallet Balance",
        _ => "Mivel Wallet",
    };

    void ShowItems()
    {
        // A balance that was never read is not 0.
        var isUnknown = Binder.WalletSnapshot is null && LudoMivelSession.HasAuthToken;
        // The default pack is featured, or the first one listed if there is no default. If the
        // binder doesn't know the id, featured becomes null and the texts below fall back to
        // placeholders.
        featured = Binder.TryGetPack(Binder.DefaultPackId.Or(Binder.GetPackIds().FirstOrDefault("")), out var pack)
            ? pack : null;
        Write(("WyvornCoinsValue", isUnknown ? "-- MVC" : Binder.CurrentMivelCoinsDisplay),
            ("CashBalanceValue", Binder.CurrentWalletDisplay),
            ("FeaturedTitle", featured?.Title ?? (Binder.HasLoaded ? "No coin packs available" : "Loading...")),
            ("FeaturedDescription",
                featured?.Note ?? (Binder.HasLoaded ? "Pull to refresh or try again shortly." : "")),
            ("FeaturedCoins", featured?.Coins ?? "-- MVC"), ("FeaturedPrice", featured?.Cost ?? "--"));
        // The list below it tells of the failure, and offers another try.
        Part("FeaturedCard")?.Active = !Binder.LacksPacks;
        Draw("FeaturedArt", featured);
        ShowCountdown();
        ButtonOf("FeaturedDetails")?.Interactable = featured is not null;
        // Details can be read whenever there is a pack; buying also needs the binder's consent.
        ButtonOf("FeaturedBuy")?.Interactable = featured is not null && Binder.CanBuy;
        // The sheet follows the balance, but never changes its deal unnoticed.
        if (reviewed is not null)
            Review(Binder.TryGetPack(reviewed.Id, out pack) && pack.IsSameDeal(reviewed) ? pack : reviewed);
        if (Part("OfferSheet") is not { Active: true }) return;
        // An open offer sheet is redrawn from the new data. It is closed as ended only after a
        // successful load, because a failed refresh doesn't show that the offer is gone.
        if (Binder.TryGetOffer(selectedOfferId, out var offer)) Describe(offer);
        else if (Binder is { HasLoaded: true, LastRefreshFailed: false })
        {
            Close("OfferSheet");
            Toast(Ended);
        }
    }

    /// <summary>
    /// Makes this pack the one that a confirm will buy, and draws the sheet to match. Opening the
    /// sheet is left to the caller, since ShowItems also comes here just to redraw.
    /// </summary>
    void Review(MivelShopPackView pack)
    {
        reviewed = pack;
        Write(("SelectedPackName", pack.Title), ("SelectedPackCoins", pack.Coins), ("SelectedBase", pack.BeforeBonus),
            ("SelectedBonus", pack.Bonus), ("SelectedTotal", pack.Coins), ("SelectedPrice", pack.Cost),
            ("PaymentMethod", SourceOf(pack.Source)));
        Draw("SelectedArt", pack);
        var confirm = ButtonOf("PurchaseConfirm");
        // What is lacking is known once the balance is.
        confirm?.Interactable = !Binder.IsBuying
            && (pack.RequiresTopUp ? !Binder.IsLoading : Binder.IsCoinPackPurchaseConnected);
        // A running purchase goes before the top-up text. A TopUpNeeded of "5 usd" reads "TOP UP 5
        // USD & CONTINUE".
        confirm.Caption()?.Text = Binder.IsBuying ? "PROCESSING..."
            : pack.RequiresTopUp ? $"TOP UP {pack.TopUpNeeded.ToUpperInvariant()} & CONTINUE"
            : "CONFIRM PURCHASE";
    }

    /// <summary>
    /// Takes the outcome of a purchase, which may arrive after this component was destroyed or the
    /// shop hidden. Other failures leave the sheet open, so that the player can try again.
    /// </summary>
    void Complete(MivelShopPackView pack, bool isBought, string message)
    {
        if (this == null) return;
        if (isBought || message == ShopWords.TopUpStarted) ClosePurchaseDirect();
        // Looks the pack up again by its id, so the sheet shows the present deal while the toast
        // below tells of the change.
        if (message == ShopWords.PackChanged) OpenPurchase(pack.Id);
        // The shop is on its way out, and its toast with it.
        if (message == ShopWords.TopUpStarted) HomeLobby.Tell(message);
        else if (!isBought) Toast(message.Or(ShopWords.Failed));
        else if (Node.IsShown)
        {
            // Reached only when the pack was bought and the shop is on show; a hidden shop opens
            // no success panel.
            Write(("SuccessMessage", pack.Coins + " were added to your Mivel Coin wallet."));
            Draw("SuccessArt", pack);
            Open("SuccessPanel");
        }
    }

    /// <summary>
    /// The refresh flag is read inside the callback, when the outcome is known, not when the
    /// refresh starts.
    /// </summary>
    void RefreshAndSay(string done) =>
        Binder.RefreshForMivelShopScene(() => Toast(Binder.LastRefreshFailed ? ShopWords.NotLoaded : done));

    /// <summary>
    /// Every 30 real seconds the timer text is redrawn and the binder follows the clock, so the
    /// minutes shown can lag by up to half a minute.
    /// </summary>
    IEnumerator CountDown()
    {
        var pause = Wait.RealSeconds(CountdownStep);
        while (true)
        {
            yield return pause;
            ShowCountdown();
            Binder.FollowClock();
        }
    }

    void ShowCountdown() => Write(("FeaturedTimer", featured is null ? "" : Countdown(featured.EndAt)));

    void Toast(string message)
    {
        // Without a toast node, a label in it or an active component to run the routine, the lobby
        // tells the message instead.
        if (Part("Toast") is not { } toast || toast.GetBelow<Label>(inactive: true) is not { } text
            || !IsActiveAndEnabled)
        {
            HomeLobby.Tell(message);
            return;
        }
        text.Text = message;
        // Without this stop the earlier routine would hide the newer toast too soon: a second
        // message after 1 second would vanish 0.7 seconds later.
        toastRoutine?.Stop();
        toastRoutine = Run(Flash(toast));
    }

    static IEnumerator Flash(Node toast)
    {
        MivelShopLocalPanelHost.SetPanelVisible(toast, true);
        toast.MoveLast();
        yield return Wait.RealSeconds(ToastSeconds);
        MivelShopLocalPanelHost.SetPanelVisible(toast, false);
    }

    void Open(string name)
    {
        if (Part(name) is not { } sheet) return;
        // With no host, or one that refuses the sheet, it is shown directly and stays off the
        // host's stack.
        if (Host?.OpenPanel(sheet) != true)
        {
            MivelShopLocalPanelHost.SetPanelVisible(sheet, true);
            sheet.MoveLast();
        }
        LudoMivelAdditiveSceneCacheVisibility.ForceRebuildLayout(sheet);
    }

    void Close(string name)
    {
        // A sheet that isn't on the stack makes ClosePanel return false, and is then hidden here.
        if (Host?.ClosePanel(Part(name)) != true) MivelShopLocalPanelHost.SetPanelVisible(Part(name), false);
    }

    /// <summary>The sheets lie beside the panel, not in it.</summary>
    Node? Part(string name) => Node.Root.MaybeBelow(Prefix + name);

    Button? ButtonOf(string name) => Part(name + "Button")?.Get<Button>();

    void Bind(Action tapped, params string[] names)
    {
        foreach (var name in names) ButtonOf(name).Wire(tapped);
    }

    void Write(params (string Name, string Text)[] texts)
    {
        foreach (var (name, text) in texts) Part(name)?.Get<Label>()?.Text = text;
    }

    void Draw(string name, MivelShopPackView? pack)
    {
        // With no pack the former picture stays.
        if (pack is not null) Part(name)?.Get<Picture>()?.Sprite = Art.Sprite(pack.Artwork);
    }
}
