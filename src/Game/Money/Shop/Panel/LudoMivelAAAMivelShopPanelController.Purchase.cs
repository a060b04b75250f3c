/*
 * Leads a chosen pack or offer to a purchase or a deposit. HandlePackBuyClick asks home for a
 * preview, or without home buys directly. Preview builds the sheet, whose confirm action passes
 * through ConfirmReviewedPurchase to ConfirmActivePurchase, which buys through the binder or
 * starts a top-up; offers end in HandleOfferDepositClick. These steps work on the current
 * selection, so the pack or offer that is meant has to be selected before them. Sign-in and
 * connection are tested at the tap and again at the confirmation.
 */
using static LudoMivel.Game.LudoMivelAAAPurchaseSummaryOverlay;

namespace LudoMivel.Game;

// From a tap on a pack or an offer to its outcome: the lobby's sheets, the purchase, and the ways to a deposit.
public sealed partial class LudoMivelAAAMivelShopPanelController : IPanelActions
{
    public static string GetPurchaseSummaryNote() => "Review the pack and payment source before confirming. "
        + "Mivel Coins are credited after a successful purchase and cannot be withdrawn.";

    /// <summary>Offered: what a claimed offer says.</summary>
    public string GetOfferConfirmToast() => ActiveOffer?.ConfirmToast ?? "Offer claim submitted.";

    public void HandlePackBuyClick(string packId)
    {
        if (packId.IsBlank()) return;
        SelectPack(packId, animate: false);
        LudoMivelSession.SyncFromCanonicalLogin();
        if (!LudoMivelSession.HasAuthToken) HomeLobby.Tell(ShopWords.SignIn);
        else if (!Binder.IsCoinPackPurchaseConnected) HomeLobby.Tell("Coin pack purchase is currently unavailable.");
        else if (Home is { } home) home.PreviewMivelShopPurchase();
        else ConfirmActivePurchase((isBought, message) =>
        {
            // With no home to show a message, a failure goes to the log.
            if (!isBought) Log.Warning("[MivelShop] Coin pack purchase failed: " + message);
        });
    }

    /// <summary>
    /// Reports false even for a top-up that was started, because no coins are bought yet; the
    /// message tells the cases apart. A pack that needs no top-up goes to the binder, and so does
    /// selectedPackId when no pack is active.
    /// </summary>
    public void ConfirmActivePurchase(Action<bool, string>? completed)
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        if (!LudoMivelSession.HasAuthToken) completed?.Invoke(false, ShopWords.SignIn);
        else if (!Binder.IsCoinPackPurchaseConnected) completed?.Invoke(false, ShopWords.NotConnected);
        else if (ActivePack is not { RequiresTopUp: true } pack)
            Binder.BuyPack(ActivePack?.Id ?? selectedPackId, completed);
        else if (Binder.IsBuying) completed?.Invoke(false, ShopWords.AlreadyBuying);
        else
        {
            var isStarted = BeginActivePackTopUp(pack);
            completed?.Invoke(false,
                isStarted ? ShopWords.TopUpStarted : "Unable to open Wallet Deposit. Please try again.");
        }
    }

    /// <summary>Buys what the player was shown, whatever has been selected or loaded since, or nothing.</summary>
    public void ConfirmReviewedPurchase(MivelShopPackView reviewed, Action<bool, string> completed)
    {
        // The pack is read anew and compared with the one on the sheet, so a deal changed by a
        // reload ends in a message and not in a purchase.
        if (!Binder.TryGetPack(reviewed.Id, out var pack)) completed(false, ShopWords.PackGone);
        else if (!pack.IsSameDeal(reviewed)) completed(false, ShopWords.PackChanged);
        else
        {
            SelectPack(pack.Id, animate: false);
            ConfirmActivePurchase(completed);
        }
    }

    public void ConfirmActiveOfferDeposit() => HandleOfferDepositClick(selectedOfferId.Or(defaultOfferId));

    public void HandleOfferDepositClick(string offerId)
    {
        SelectOffer(offerId, animate: false);
        // Home and offer decide together: both give a deposit filled in for the offer, home alone
        // a plain one, and an offer without home is carried over to the home scene. With neither,
        // or when home can't be loaded, a warning is logged.
        switch (Home, ActiveOffer)
        {
            case ({ } home, { } offer):
                home.ShowToast(offer.Title + " selected.");
                home.OpenDepositForOffer(offer.OfferId, offer.MinDeposit, offer.CurrencyCode);
                break;
            case ({ } home, null):
                home.OpenDeposit();
                break;
            case (null, { } offer) when App.Scenes.CanLoad(SceneNames.Home):
                // Queued before the load, so that it is already waiting when home comes up.
                LudoMivelMivelShopOfferDepositHandoff.Queue(offer.OfferId, offer.MinDeposit, offer.CurrencyCode);
                App.Scenes.Load(SceneNames.Home);
                break;
            default:
                Log.Warning("[MivelShop] Home controller missing; cannot open Deposit panel.");
                break;
        }
    }

    public SheetPresentation? BuildPurchasePresentation(Action? onConfirm) => ActivePack is not { } pack ? null : new()
    {
        Eyebrow = "MivelShop Order",
        Title = pack.Title,
        Rows =
        [
            new("Mivel Coins", pack.Coins), new("Bonus", pack.Bonus), new("Payment Source", pack.Source),
            new("Total", pack.Cost),
        ],
        Note = pack.Note,
        SecondaryLabel = "Close",
        OnConfirm = onConfirm,
    };

    /// <summary>
    /// Carries no confirm action; the sheet is put in top-up mode with pay options instead.
    /// </summary>
    public SheetPresentation? BuildTopUpPresentation() => ActivePack is not { } pack ? null : new()
    {
        Eyebrow = "Top-Up Required",
        Title = "Add Money to Buy",
        Rows =
        [
            new("Selected Pack", pack.Title), new("Coins Received", pack.Coins), new("Cost", pack.Cost),
            new("Payment Source", "Wallet Available: " + pack.WalletAvailable), new("Top-Up Needed", pack.TopUpNeeded),
        ],
        Note = "Your wallet balance is not enough for this pack. "
            + "Add the missing amount first, then complete the coin purchase.",
        ConfirmLabel = "Choose Top-Up Method",
        SecondaryLabel = "Change Pack",
        ShowPayOptions = true,
        TopUpMode = true,
    };

    public SheetPresentation? BuildOfferPresentation(Action? onConfirm) => ActiveOffer is not { } offer ? null : new()
    {
        Title = offer.Title,
        Rows =
        [
            new("Receives", offer.Receives), new("Price", offer.Price), new("Bonus", offer.Bonus),
            new("Payment", "Wallet / Gateway"),
        ],
        Note = offer.Note,
        ConfirmLabel = "Deposit Now",
        SecondaryLabel = "Close",
        OnConfirm = onConfirm,
    };

    /// <summary>
    /// False for other actions. The controller that the locator finds is used before this one.
    /// </summary>
    bool IPanelActions.TryRun(PanelAction action, LudoMivelAAAHomeController home) =>
        action is PanelAction.PreviewShopPurchase or PanelAction.PreviewShopOffer or PanelAction.PreviewShopTopUp
        && (LudoMivelAAAMivelShopPanelLocator.FindController() ?? this).Preview(action, home);

    bool Preview(PanelAction action, LudoMivelAAAHomeController home)
    {
        // Held for the confirm actions, which run later, when ActivePack and ActiveOffer may
        // differ. They aren't null there: without a pack or offer no sheet is built, and so there
        // is nothing to confirm.
        var (pack, offer) = (ActivePack, ActiveOffer);
        var sheet = action switch
        {
            PanelAction.PreviewShopPurchase =>
                BuildPurchasePresentation(() =>
                    ConfirmReviewedPurchase(pack!, (_, message) => home.ShowToast(message))),
            PanelAction.PreviewShopOffer => BuildOfferPresentation(() =>
            {
                // A reload under the sheet may have selected another.
                SelectOffer(offer!.Id, animate: false);
                ConfirmActiveOfferDeposit();
            }),
            _ => BuildTopUpPresentation(),
        };
        // A missing purchase sheet is passed on as null, while the other two previews then leave
        // home's summary alone.
        if (sheet is not null || action == PanelAction.PreviewShopPurchase) home.ShowPurchaseSummary(sheet);
        return true;
    }

    /// <summary>
    /// The navigator goes first and is given the pack's id. If there is none or it declines, home
    /// opens the deposit for the same amount with offer id 0. False means that there was no home
    /// either.
    /// </summary>
    bool BeginActivePackTopUp(MivelShopPackView pack)
    {
        if (LudoMivelSceneNavigator.Active?.CloseMivelShopThenOpenDepositForCoinPack(
            pack.Id, pack.TopUpAmount, pack.CurrencyCode) == true) return true;
        Home?.OpenDepositForOffer(0, pack.TopUpAmount, pack.CurrencyCode);
        return Home is not null;
    }
}
