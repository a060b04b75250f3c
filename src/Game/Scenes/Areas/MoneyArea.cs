namespace LudoMivel.Game;

/// <summary>Money in and money out.</summary>
static class MoneyArea
{
    public static readonly AreaTable Table = new()
    {
        Scenes = [WalletScene.Entry],
        AfterFirstScene =
        [
            LudoMivelAAADepositPanelBackendBinder.InstallOnExistingPanel,
            LudoMivelAAAWithdrawPanelBackendBinder.InstallOnExistingPanel,
        ],
    };
}
