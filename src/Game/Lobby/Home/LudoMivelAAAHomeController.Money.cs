/*
 * Opens the wallet, shop and pay screens from home and passes on the steps of a payment. Deposit
 * and withdrawal steps go to the cashier, while shop, airtime and gift card steps go out as a
 * PanelAction to whichever loaded screen takes them. Wallet and shop try their own scene through
 * Navigator first and fall back to a panel of home; the shop's web launcher, when enabled, goes
 * before both.
 */
namespace LudoMivel.Game;

// The money screens, and the summary that is confirmed before money leaves the wallet.
public sealed partial class LudoMivelAAAHomeController
{
    public override void OpenWallet() => OpenRoute(Routes.Wallet);

    public void OpenDeposit() => OpenWalletTab("deposit");

    public void OpenWithdraw() => OpenWalletTab("withdraw");

    public void OpenMivelPay() => OpenMivelPay(0);

    public void OpenAirtimeData() => OpenMivelPay(1);

    public void OpenGiftCard() => OpenMivelPay(3);

    public void OpenMivelShop() => OpenMivelShopTab("packs");

    public void OpenMivelShopFromWallet() => OpenMivelShopTab("packs", LudoMivelMivelShopParentRoute.Wallet);

    public void OpenMivelShopOffers() => OpenMivelShopTab("offers", LudoMivelMivelShopParentRoute.Offers);

    public void OpenOffers() => OpenMivelShopOffers();

    public void OpenMivelShopCoinPack(int id) =>
        OpenMivelShopTab("packs", LudoMivelMivelShopParentRoute.Notification, id);

    public void ConfirmPurchaseSummary() => Overlays.ConfirmSummary();

    public void PreviewMivelShopPurchase() => AskShop(PanelAction.PreviewShopPurchase);

    public void PreviewMivelShopOffer() => AskShop(PanelAction.PreviewShopOffer);

    public void PreviewMivelShopTopUp() => AskShop(PanelAction.PreviewShopTopUp);

    public void PreviewWithdrawPurchase() => cashier.PreviewWithdrawal();

    public void PreviewAirtimePurchase() => Ask(PanelAction.PreviewAirtime);

    public void PreviewGiftCardPurchase() => Ask(PanelAction.PreviewGiftCard);

    public void BuyGiftCard() => PreviewGiftCardPurchase();

    public void SubmitGiftCard() => PreviewGiftCardPurchase();

    public void PreviewDepositPurchase() => cashier.PreviewDeposit();

    public void SubmitDepositTransferReference() => cashier.SubmitTransferReference();

    public void ConfirmDepositTransferPaymentMade() => cashier.ConfirmTransferPaid();

    public void SubmitDepositCardPayment() => cashier.PayByCard();

    public void ShowPurchaseSummary(LudoMivelAAAPurchaseSummaryOverlay.SheetPresentation? presentation) =>
        Overlays.ShowSummary(presentation);

    public void CompleteDepositAndReturnHome(string message) => cashier.CompleteDeposit(message);

    public void OpenWalletTab(string tab)
    {
        // Forms the cashier has open are closed first, so none stays over the tab that opens next.
        cashier.CloseForms();
        // Navigator is not asked at all when the wallet has no scene; a refusal by Navigator also
        // ends in the panel.
        if (!Routes.Wallet.UsesScene || !Navigator.OpenWallet(Now, tab)) Panels.Open("WalletPanel", new(tab));
    }

    public override void OpenDepositForOffer(int offerId, string? minDeposit, string? currencyCode)
    {
        // When the shop owns Back, it is closed and the deposit opened in one step. Only if that
        // fails does the code go on to the wallet's scene, and then to the panel.
        if (Navigator.MivelShopOwnsBack && Navigator.CloseMivelShopThenOpenDeposit(offerId, minDeposit, currencyCode))
            return;
        Navigator.GoOnTo(Routes.Wallet);
        if (Routes.Wallet.UsesScene && Navigator.OpenDepositForNotification(offerId, minDeposit, currencyCode, Now))
            return;
        // The panel gets the same offer, least amount and currency that the scene would have got,
        // so the offer is not lost on the way.
        Panels.Open("WalletPanel", new("deposit", OfferId: offerId, Amount: minDeposit, CurrencyCode: currencyCode));
    }

    /// <param name="tab">As in <see cref="LudoMivelMivelPaySceneState.ActiveTab"/>.</param>
    public void OpenMivelPay(int tab) => LudoMivelWebMivelPayLauncher.Open(tab);

    public void OpenMivelShopOffer(int id) =>
        OpenMivelShopTab("offers", LudoMivelMivelShopParentRoute.Notification, offerId: id);

    public void OpenMivelShopTab(string tab, LudoMivelMivelShopParentRoute parent = LudoMivelMivelShopParentRoute.Home,
        int coinPackId = 0, int offerId = 0)
    {
        // A coin pack id above zero decides the page first, then an offer id or the offers tab,
        // else the dashboard. Tab "packs" with no ids therefore opens "dashboard", and
        // OpenMivelShopCoinPack(5) opens "coin-packs" with pack 5.
        if (LudoMivelWebMivelShopLauncher.Enabled)
        {
            LudoMivelWebMivelShopLauncher.Open(
                coinPackId > 0 ? "coin-packs" : offerId > 0 || tab.SameAs("offers") ? "offers" : "dashboard",
                coinPackId, offerId);
        }
        else if (!Routes.MivelShop.UsesScene || !Navigator.OpenMivelShop(Now, tab, coinPackId, offerId, parent))
            OpenLegacyMivelShopFallback(tab, coinPackId, offerId, Now);
    }

    public override bool OpenLegacyMivelShopFallback(string tab, int coinPackId, int offerId, float tapTime)
    {
        // The scope lasts until the method returns, so the panel is opened inside it; it must stay
        // declared before Panels.Open.
        using var scope = LudoMivelAdditiveRouteOwnership.BeginLegacyFallbackScope(HomePanelId.MivelShop);
        // MivelShopPanel is preferred where home has one, else the panel named by the route.
        var panel = Panels.Has("MivelShopPanel") ? "MivelShopPanel" : Routes.MivelShop.PanelName;
        return Panels.Open(panel, new(tab, coinPackId, offerId));
    }

    /// <summary>
    /// When no screen takes the action, its name goes to the log and the player sees the general
    /// notice. AskShop differs only in its toast.
    /// </summary>
    internal void Ask(PanelAction action)
    {
        if (!TryAsk(action)) SayMissing($"A screen for {action}");
    }

    void AskShop(PanelAction action)
    {
        if (!TryAsk(action)) ShowToast("MivelShop panel missing.");
    }

    /// <summary>
    /// Screens are asked in turn and the search stops at the first that returns true, so one action
    /// is not carried out by two screens.
    /// </summary>
    bool TryAsk(PanelAction action) => Find.All<IPanelActions>().Exists(screen => screen.TryRun(action, this));
}
