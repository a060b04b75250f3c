namespace LudoMivel.Game;

/// <summary>Money in and money out.</summary>
static class MoneyArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes = [WalletScene.Entry, MivelPayScene.Entry, MivelShopScene.Entry],
        Registration =
        [
            LudoMivelMivelPayAmountPickerUtility.Join, LudoMivelAAAWalletPanelLayoutUtility.Join,
        ],
        AfterFirstScene =
        [
            DigitalOrders.Bootstrap,
            LudoMivelDirectPaymentController.Bootstrap,
            LudoMivelAAADepositPanelBackendBinder.InstallOnExistingPanel,
            LudoMivelAAAWithdrawPanelBackendBinder.InstallOnExistingPanel,
        ],
        OnSceneLoaded = [PendingDeposits.HandleSceneLoaded],
    };
}
