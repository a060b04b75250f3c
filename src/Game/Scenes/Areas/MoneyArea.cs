using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

/// <summary>Money in and money out.</summary>
static class MoneyArea
{
    static readonly Type[] Shop =
    [
        typeof(LudoMivelAAAMivelShopPanelInteractions), typeof(LudoMivelAAAMivelShopPanelLayout),
        typeof(LudoMivelAAAMivelShopPanelController), typeof(LudoMivelAAAMivelShopPanelBackendBinder),
    ];

    public static readonly AreaTable Table = new()
    {
        Scenes = [WalletScene.Entry, MivelPayScene.Entry, MivelShopScene.Entry],
        Wiring = new()
        {
            ["WalletPanel"] =
            [
                typeof(LudoMivelWalletPanelBackendBinder), typeof(LudoMivelAAAWalletPanelController),
                typeof(LudoMivelAAAWalletFunctionalController), typeof(LudoMivelAAAWalletSavedAccountsController),
                typeof(LudoMivelAAAWalletPanelLayoutDriver),
            ],
            ["DepositPanel"] =
            [
                typeof(LudoMivelAAADepositPanelController), typeof(LudoMivelAAADepositPanelBackendBinder),
            ],
            ["WithdrawPanel"] =
            [
                typeof(LudoMivelAAAWithdrawPanelController), typeof(LudoMivelAAAWithdrawPanelBackendBinder),
            ],
            ["AirtimeDataPanel"] = [typeof(LudoMivelReloadlyTopupPanelController)],
            ["GiftCardPanel"] = [typeof(LudoMivelReloadlyGiftCardPanelController)],
            ["MivelShopPanel"] = Shop,
            ["MivelShopHighVisPanel"] = Shop,
        },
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
