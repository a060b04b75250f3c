namespace LudoMivel.Game;

/// <summary>The wallet over home: its overview, a page for money in and one for money out, and their review.</summary>
public static class WalletScene
{
    public static readonly SceneEntry Entry = new(SceneNames.Wallet, _ => Build());

    static void Build()
    {
        var canvas = Stage.Canvas("WalletCanvas").Carrying<MoneyScreenOwner>();
        var root = canvas.Filled("WalletRoot").Hidden().Carrying<FadeGroup>();
        root.Filled("WalletSceneBackground").Tint(Color.Hex("#070706"));
        root.Night();

        // The binder is first, for whoever calls "Refresh" by name; the screen is last, for the last word on a text.
        var panel = root.Filled("WalletPanel")
            .Carrying<LudoMivelWalletPanelBackendBinder>()
            .Carrying<WalletFollowUp>()
            .Carrying<LudoMivelAAADepositPanelBackendBinder>()
            .Carrying<LudoMivelAAAWithdrawPanelBackendBinder>()
            .Carrying<LudoMivelAAAWalletSavedAccountsController>()
            .Carrying<LudoMivelAAAWalletPanelController>()
            .Carrying<LudoMivelAAAWalletFunctionalController>()
            .Carrying<WalletPickerInstaller>()
            .Carrying<LudoMivelAAAWalletV3Controller>();

        var pages = panel.Filled("WalletV3Root");
        var overlays = panel.Filled("WalletOverlayRoot");
        var review = WalletReviewPage.Build(overlays);
        WalletOverview.Build(pages);
        WalletDepositPage.Build(pages, review);
        WalletWithdrawPage.Build(pages, review);
        var accounts = WalletAccountsPage.Build(pages);
        WalletAccountSheet.Build(overlays);
        accounts.scene = canvas.Add<WalletSceneController>();
    }
}
