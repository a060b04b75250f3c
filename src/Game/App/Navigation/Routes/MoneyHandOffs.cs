/*
 * Leads the player from one money screen to the next when the first has to close before the second
 * opens. The request is written into fields, the shop or MivelPay is closed, and AfterClose reads
 * those fields to open the Wallet. A deposit's details wait in prefill until ApplyPrefill finds
 * the Wallet's controller, and PackToResume leads from the Wallet back to the shop's purchase
 * review. The fields must be set before the close is asked for, as a scene that is kept loaded can
 * finish closing within that call.
 */
namespace LudoMivel.Game;

/// <summary>What follows when a money screen has closed: the Wallet, a deposit, or the pack being bought.</summary>
sealed class MoneyHandOffs(LudoMivelSceneNavigator navigator)
{
    const string DepositTab = "deposit";

    AfterShop afterShop;
    bool walletAfterMivelPay;
    Deposit? prefill;

    enum AfterShop { Nothing, Wallet, Deposit }

    /// <summary>The coin pack that the Wallet was opened for. Deposits begun meanwhile store it.</summary>
    public string? PackToResume { get; private set; }

    MivelShopRoute Shop => navigator.MivelShop;

    public bool OpenDeposit(int offerId, string? minDeposit, string? currency, float tapTime)
    {
        if (Shop.OwnsBack) return ShopToDeposit(offerId, minDeposit, currency);
        // An open Wallet does not refuse the deposit, but any other open route does unless it is
        // already closing.
        if (navigator.Wallet.IsClosing || navigator.All.Any(route =>
            route != navigator.Wallet && route is { OwnsBack: true, IsClosing: false })) return false;
        // Set before the open, because a loaded Wallet can be shown within that call, and taken
        // back on failure so that a later visit does not find it.
        prefill = new(Math.Max(0, offerId), minDeposit ?? "", currency ?? "");
        if (OpenWalletOnDeposit(tapTime)) return true;
        prefill = null;
        return false;
    }

    public bool ShopToWallet() => LeaveShop(AfterShop.Wallet);

    public bool ShopToDeposit(int offerId, string? minDeposit, string? currency) =>
        LeaveShop(AfterShop.Deposit, new(offerId, minDeposit ?? "", currency ?? ""));

    public bool ShopToTopUp(string? packId, string? minDeposit, string? currency) =>
        !packId.IsBlank() && LeaveShop(AfterShop.Deposit, new(0, minDeposit ?? "", currency ?? ""), packId);

    public bool MivelPayToWallet()
    {
        if (!navigator.MivelPay.OwnsBack) return navigator.OpenWallet();
        walletAfterMivelPay = true;
        // A Wallet already open underneath keeps the way back that it has.
        if (!navigator.Wallet.OwnsBack) navigator.Wallet.WayBack = navigator.MivelPay.Reopen;
        navigator.CloseMivelPay();
        return true;
    }

    public void OnDepositSucceeded()
    {
        if (PackToResume is null) return;
        // AfterClose resumes the purchase once the Wallet has closed.
        if (navigator.Wallet.OwnsBack) navigator.CloseWallet();
        else TryResumePurchase();
    }

    public bool TryResumePurchase()
    {
        if (PackToResume is not { } pack) return false;
        Review(pack);
        return true;
    }

    public void Review(string pack)
    {
        // Cleared first, so that the next close of the Wallet does not start the review again.
        PackToResume = null;
        PendingDeposits.ForgetPack();
        SelectPack(pack, review: true);
        Shop.Open(0, MivelShopRoute.PacksTab, 0, 0, Shop.Parent);
    }

    /// <summary>
    /// Until the Wallet's controller is there the prefill is kept for a later call; it is cleared
    /// before it is handed over, so it is applied once.
    /// </summary>
    public void ApplyPrefill()
    {
        if (prefill is not { } deposit || navigator.Wallet.SceneController is not IWalletScene wallet) return;
        prefill = null;
        wallet.ApplyDepositOffer(deposit.OfferId, deposit.MinAmount, deposit.Currency);
    }

    public void ClearPendingDeposit()
    {
        prefill = null;
        ForgetPack();
    }

    /// <summary>Whether something followed the close.</summary>
    public bool AfterClose(Route closed)
    {
        if (closed == navigator.Wallet) return TryResumePurchase();
        if (closed == Shop) return AfterShopClosed();
        if (closed != navigator.MivelPay || !walletAfterMivelPay) return false;
        walletAfterMivelPay = false;
        navigator.OpenWallet();
        return true;
    }

    /// <summary>
    /// True means that the tap is dealt with, even when the shop refuses to close and nothing
    /// changes; false means that the shop is not open.
    /// </summary>
    bool LeaveShop(AfterShop next, Deposit? deposit = null, string? pack = null)
    {
        if (!Shop.OwnsBack) return false;
        if (Shop.RefusesToClose()) return true;
        // Must come before the assignment, or it would wipe the new pack.
        ForgetPack();
        (afterShop, prefill, PackToResume) = (next, deposit, pack);
        var wallet = navigator.Wallet;
        if (next == AfterShop.Deposit && wallet.OwnsBack) Shop.WayBack = wallet.Reopen;
        // With a pack, Review brings the shop back, so the Wallet is given no way back to it here.
        if (pack is not null) SelectPack(pack, review: false);
        else if (next == AfterShop.Deposit || !wallet.OwnsBack) wallet.WayBack = Shop.Reopen;
        Shop.Close();
        return true;
    }

    bool AfterShopClosed()
    {
        var next = afterShop;
        // Reset before anything opens, so that one request is followed only once.
        afterShop = AfterShop.Nothing;
        if (next == AfterShop.Wallet && !navigator.OpenWallet()) navigator.Home.OpenWallet();
        if (next == AfterShop.Deposit && !OpenWalletOnDeposit(0) && prefill is { } deposit)
        {
            prefill = null;
            navigator.Home.OpenDepositForOffer(deposit.OfferId, deposit.MinAmount, deposit.Currency);
        }
        return next != AfterShop.Nothing;
    }

    /// <summary>The tab is kept first, for a Wallet that is still loading and so drops the tap.</summary>
    bool OpenWalletOnDeposit(float tapTime)
    {
        navigator.Wallet.State = navigator.Wallet.State with { ActiveTab = DepositTab };
        return navigator.OpenWallet(tapTime);
    }

    void ForgetPack()
    {
        if (PackToResume is null) return;
        PackToResume = null;
        PendingDeposits.ForgetPack();
    }

    void SelectPack(string pack, bool review) => Shop.State = Shop.State with
    {
        ActiveTab = MivelShopRoute.PacksTab,
        SelectedPackId = pack,
        ReopenPurchaseReview = review,
    };

    sealed record Deposit(int OfferId, string MinAmount, string Currency);
}
