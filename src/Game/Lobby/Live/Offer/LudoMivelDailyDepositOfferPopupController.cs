namespace LudoMivel.Game;

/// <summary>Asks now and then, while the player is at home, whether the backend has a deposit offer to show.</summary>
[Single]
public sealed class LudoMivelDailyDepositOfferPopupController : Component
{
    const float FirstCheckDelaySeconds = 3, RecheckSeconds = 300, ReturnDelaySeconds = 1;
    const string Tag = "[DailyOfferPopupV2]", ClaimPath = "offers/claim-active-deposit-popup.php";

    double repeatAt, scheduledAt, lookAt;

    // A request dies unanswered with its scene's client, so the client stands for the request.
    LudoMivelBackendClient? askedThrough;
    Node? popupRoot;

    /// <summary>The backend gives an offer out once a day, so one that may not show yet is kept.</summary>
    (int Player, OfferPayload Offer)? waiting;

    static LudoMivelAAAHomeController? ActiveHome =>
        LudoMivelAAAHomeController.Instance is { IsActiveAndEnabled: true } home ? home : null;

    public static void Bootstrap() => EnsureExists();

    public static LudoMivelDailyDepositOfferPopupController EnsureExists() =>
        Resident.Ensure<LudoMivelDailyDepositOfferPopupController>("LudoMivelDailyDepositOfferPopupV2");

    public void ShowPopup(OfferPayload offer)
    {
        HidePopup();
        OfferCard.Build(popupRoot = Node.Item("DailyDepositOfferPopupV2"), offer, () => OpenDeposit(offer), HidePopup);
    }

    public void HidePopup()
    {
        popupRoot.OrNull()?.Hidden().Destroy();
        popupRoot = null;
    }

    public void OpenDeposit(OfferPayload offer)
    {
        HidePopup();
        // A card that stood open for more than a day promises anew what it says.
        LudoMivelBackendClient.ResolveActive()?.PostJson(ClaimPath, "{}", _ => { });
        if (ActiveHome is { } home) home.OpenDepositForOffer(offer.id, offer.min_deposit, offer.currency_code);
        else
            LudoMivelWebViewDeepLinkRouter.TryHandle(offer.deposit_deep_link.Or("ludomivel://deposit"),
                "daily_deposit_offer_popup_v2");
    }

    protected override void OnWake()
    {
        if (Find.All<LudoMivelDailyDepositOfferPopupController>(inactive: true).Count > 1)
        {
            Destroy();
            return;
        }
        Node.SetParent(null);
        Node.KeepAcrossLoads();
    }

    protected override void OnEnable()
    {
        App.Scenes.Loaded += Loaded;
        App.Scenes.Unloaded += Unloaded;
        App.Back.Add(this, BackRanks.DepositOffer, Back);
        repeatAt = scheduledAt = App.Clock.RealTime + FirstCheckDelaySeconds;
    }

    protected override void OnDisable()
    {
        App.Scenes.Loaded -= Loaded;
        App.Scenes.Unloaded -= Unloaded;
        App.Back.Remove(this);
    }

    protected override void OnAppFocus(bool focused)
    {
        if (focused) ScheduleCheck(ReturnDelaySeconds);
    }

    protected override void OnAppPause(bool paused) => OnAppFocus(!paused);

    protected override void OnUpdate()
    {
        var now = App.Clock.RealTime;
        if (waiting is not null && now >= lookAt) TryShowWaiting();
        if (now < repeatAt && now < scheduledAt) return;
        if (now >= repeatAt) repeatAt = now + RecheckSeconds;
        if (now >= scheduledAt) ScheduleCheck(float.PositiveInfinity);
        CheckBackend();
    }

    void ScheduleCheck(float delay) => scheduledAt = App.Clock.RealTime + delay;

    void Loaded(Scene scene, SceneMode mode)
    {
        if (scene.Name == SceneNames.Home) ScheduleCheck(FirstCheckDelaySeconds);
    }

    void Unloaded(Scene scene)
    {
        if (scene.Name == SceneNames.Home) HidePopup();
    }

    bool Back()
    {
        if (popupRoot is null) return false;
        HidePopup();
        return true;
    }

    void CheckBackend()
    {
        if (askedThrough != null || popupRoot is not null || waiting is not null
            || !Interruption.DepositOffer.MayShow()) return;
        LudoMivelSession.SyncFromCanonicalLogin();
        if (!LudoMivelSession.HasAuthToken) return;
        askedThrough = LudoMivelBackendClient.ResolveActive();
        askedThrough?.PostJson(ClaimPath, "{}", Answered);
    }

    void Answered(LudoMivelBackendResult result)
    {
        askedThrough = null;
        if (result.Read<PopupResponse>($"{Tag} Invalid response: ")
            is not { success: true, show_popup: true, offer: { id: > 0 } offer }) return;
        waiting = (LudoMivelSession.UserId, offer);
        TryShowWaiting();
    }

    void TryShowWaiting()
    {
        lookAt = App.Clock.RealTime + Interruption.LookEvery;
        if (waiting is not var (player, offer)) return;
        if (player != LudoMivelSession.UserId) waiting = null;
        else if (Interruption.DepositOffer.MayShow())
        {
            waiting = null;
            ShowPopup(offer);
        }
    }

    sealed record PopupResponse(bool success, bool show_popup, OfferPayload? offer);
}
