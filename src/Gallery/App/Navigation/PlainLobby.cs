/*
 * Answers the home lobby's calls for a home that has no panels of its own. Routes open through the
 * navigator or ThroughLobby, closing and going back are left to the utility scene cache, and a
 * request for a panel or sheet ends in a toast.
 */
namespace LudoMivel.Gallery;

/// <summary>The lobby of the plain home: routes open over it; it has no panel to stand in for a missing one.</summary>
sealed class PlainLobby : HomeLobby
{
    public const string NotThere = LudoMivelAAAHomeController.NotAvailable;

    public override void ShowHome() => LudoMivelUtilitySceneCache.CloseAll();

    /// <summary>
    /// Reports success without doing anything, as this home holds nothing that would need
    /// restoring.
    /// </summary>
    public override bool TryRestoreRetainedHome() => true;

    /// <summary>
    /// The cache's answer is dropped, so a caller cannot tell whether anything was closed.
    /// </summary>
    public override void HandlePanelBack() => LudoMivelUtilitySceneCache.TryHandleBack();

    public override bool TryCloseHistoryCenterPanelFromAdditive() => false;

    public override void OpenPanelFromRouter(string panelName) => PageToast.Show(NotThere);

    public override void OpenSheetFromRouter(string panelName) => PageToast.Show(NotThere);

    public override void OpenClassic() => ThroughLobby.Open(Routes.Classic.Id);

    public override void OpenWallet() => ThroughLobby.Open(Routes.Wallet.Id);

    public override void OpenDepositForOffer(int offerId, string? minDeposit, string? currencyCode)
    {
        // The toast appears only when the navigator reports that it could not open the deposit.
        if (!LudoMivelSceneNavigator.Ensure(this).OpenDepositForNotification(offerId, minDeposit, currencyCode))
            PageToast.Show(NotThere);
    }

    public override bool OpenLegacyMivelShopFallback(string tab, int coinPackId, int offerId, float tapTime) => false;
}
