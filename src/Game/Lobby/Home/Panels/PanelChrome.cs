/*
 * Binds the buttons inside a panel to actions of the home controller, finding them by object name
 * at any depth. HomePanels.Prepare and MatchFlowHost.Activate call it when a panel is first used.
 * Each panel gets the common links, whose names mostly start with the panel's own, and then those
 * that Own lists for it. A name that isn't found, or has no Button, is skipped without a message,
 * so renaming an object in a scene silently unlinks it.
 */
namespace LudoMivel.Game;

/// <summary>Where the named buttons of home's own panels lead.</summary>
static class PanelChrome
{
    public static void WireRuntimePanelChrome(LudoMivelAAAHomeController home, Node panel, string name)
    {
        // For "DepositPanel" this looks for "DepositPanelBackButton",
        // "DepositPanelClosePanelButton", "DepositPanelWalletButton" and "DepositPanelMenuButton",
        // besides the two back pills with fixed names.
        Link[] common =
        [
            new(home.HandlePanelBack, name + "BackButton", name + "ClosePanelButton", "CupPanelBackPill",
                "CombatPanelBackPill"),
            new(home.OpenWallet, name + "WalletButton"),
            new(home.ToggleHomeMenu, name + "MenuButton"),
        ];
        // The panel's own links are bound after the common ones, and the order matters:
        // "ProfilePanelMenuButton" is in both, bound first to ToggleHomeMenu and then to
        // OpenSettings.
        foreach (var link in common.Concat(Own(home, panel, name)))
            foreach (var button in link.Buttons)
                HomeObjects.FindDeepChildObject(panel, button)?.Get<Button>()?.Node.Bind(link.Action);
    }

    static Link[] Own(LudoMivelAAAHomeController home, Node panel, string name)
    {
        // The button's name is built from the panel's, so "DuelPanel" gives
        // "DuelPanelHistoryButton". Classic and elite pass null in place of a mode.
        Link History(string? mode) => new(() => home.OpenGameHistoryForMode(mode), name + "HistoryButton");
        // The request goes through home.Ask only when the button is pressed, so nothing about the
        // action is settled while wiring.
        Link Asking(PanelAction action, string button) => new(() => home.Ask(action), button);
        // A panel not listed here still has the common links. The history search looks for its
        // controller at the time of the press, so the controller may be added after wiring, and a
        // missing one makes the press do nothing.
        return name switch
        {
            HomeNames.MatchFlow => [new(home.CloseMatchFlowPanel, "MatchFlowBackButton")],
            "DuelPanel" => [History("Duel")],
            "ArenaPanel" => [History("Arena")],
            "RideroVarPanel" => [History("LocalCup")],
            "GlobalCombatPanel" => [History("Combat")],
            "ClassicPanel" or "ElitePanel" => [History(null)],
            "SettingsPanel" => [new(home.OpenLegal, "SettingsPanelLegalButton")],
            "HistoryCenterPanel" =>
            [
                new(() => panel.Get<LudoMivelAAAHistoryCenterPanelController>()?.OpenHistorySearch(),
                    "HistoryCenterPanelSearchButton"),
            ],
            "NotificationsPanel" => [Asking(PanelAction.MarkAllRead, "NotificationsPanelMarkReadButton")],
            "WithdrawPanel" => [new(home.OpenWithdraw, "WithdrawSubmitButton")],
            "DepositPanel" =>
            [
                new(home.OpenDeposit, "DepositMobileSubmitButton", "DepositTransferMadePaymentButton",
                    "DepositCardSubmitButton"),
            ],
            "ProfilePanel" =>
            [
                new(home.OpenGameHistory, "ProfileGameHistoryRow"), new(home.OpenSettings, "ProfilePanelMenuButton"),
                new(home.OpenWithdraw, "ProfilePayoutButton"),
            ],
            "MivelPayPanel" =>
            [
                new(home.PreviewAirtimePurchase, "AirtimeSubmitButton"),
                new(home.PreviewGiftCardPurchase, "GiftCardSubmitButton"),
            ],
            "MivelShopHighVisPanel" =>
            [
                new(home.OpenTransactionHistory, "MivelShopHistoryButton"),
                new(home.OpenSupport, "MivelShopRulesButton"), new(home.OpenMivelShop, "OffersBuyCoinsButton"),
                new(home.OpenDeposit, "MivelShopTopupMobileButton", "MivelShopTopupCardButton",
                    "MivelShopTopupBankButton"),
            ],
            "WalletPanel" =>
            [
                new(home.OpenDeposit, "WalletDepositButton"), new(home.OpenWithdraw, "WalletWithdrawButton"),
                Asking(PanelAction.ContinueDeposit, "WalletDepositContinueButton"),
                Asking(PanelAction.RequestWithdrawal, "WalletWithdrawRequestButton"),
                new(home.OpenMivelShopFromWallet, "WalletMivelShopButton", "WalletListMivelShopButton"),
                new(home.OpenMivelPay, "WalletMivelPayButton", "WalletListMivelPayButton", "WalletAirtimeDataButton",
                    "WalletGiftCardButton"),
                new(home.OpenTransactionHistory, "WalletHistoryViewAllButton", "WalletTransactionHistoryButton",
                    "WalletListHistoryButton", "WalletPanelHistoryButton"),
            ],
            _ => [],
        };
    }

    /// <summary>
    /// One action may serve several buttons, as when mobile, card and bank top-up all open the
    /// deposit.
    /// </summary>
    sealed record Link(Action Action, params string[] Buttons);
}
