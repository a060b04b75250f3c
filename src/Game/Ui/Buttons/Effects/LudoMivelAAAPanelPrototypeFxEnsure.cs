using static LudoMivel.Game.LudoMivelAAAPanelInteractiveFxKind;

namespace LudoMivel.Game;

/// <summary>Gives the buttons of a panel their effect, of the kind that their names tell.</summary>
public static class LudoMivelAAAPanelPrototypeFxEnsure
{
    static readonly string[]
        IconEndings = ["BackButton", "MenuButton", "CloseButton", "ClosePanelButton"],
        IconWords = ["IconBtn", "IconButton", "MarkAll", "MarkRead"],
        ChipWords = ["Filter", "Chip", "Pill", "Tab_", "WalletTab", "DepositMethod", "Switch"],
        ChipBeginnings =
        [
            "WalletDepositAmount", "WalletWithdrawAmount", "WithdrawMethod", "WithdrawBankMode",
            "WithdrawSavedAccount_", "ProfileAvatarChoice_", "SettingsLanguageOption_", "SettingsLegalOption_",
            "SettingsResponsibleOption_", "SettingsLogoutOption_", "SettingsDeleteOption_", "MivelShopTopup",
        ],
        PrimaryWords =
        [
            "Submit", "Cta", "Continue", "Claim", "Buy", "Request", "PlayButton", "JoinButton", "StartButton",
            "Confirm", "Retry", "WhatsApp",
        ],
        CardWords = ["ActionCard", "Offer_", "EntryTile", "EntryCard", "StakeCard", "ModeEntry"],
        NoButtons = ["Scrollbar", "Handle", "Viewport", "Scrim", "Template", "Placeholder"],
        OwnEffects =
        [
            "LudoMivelAAAHomeCardButtonFX", "LudoMivelAAAHomeMenuButtonFX", "LudoMivelAAAHomeDrawerItemFX",
            "LudoMivelAAAHomeHeroPressFX", "LudoMivelAAAHomeProfileChipContentFX", "LudoMivelAAAHomeNavButton",
            "LudoMivelAAANotificationCardStateVisual", nameof(LudoMivelNotificationFilterControl3D),
            "ReferButtonMotion",
        ],
        OlderEffects =
        [
            "LudoMivelAAAButtonFX", nameof(LudoMivelCinematicButtonFX), "LudoMivelAAAWithdrawChipButtonFX",
            "LudoMivelAAAWithdrawSubmitButtonFX", "LudoMivelAAAWalletActionButtonFX",
        ];

    public static void EnsureOnPanel(Node? panelRoot) =>
        panelRoot.OrNull()?.AllBelow<Button>(inactive: true).ForEach(EnsureOnButton);

    public static void EnsureOnButton(Button? button)
    {
        if (button == null || ShouldSkip(button.Node)) return;
        foreach (var older in button.Node.Components.Where(component => component.IsClass(OlderEffects)).ToArray())
            older.Destroy();
        button.ShowsState = false;
        button.Node.GetOrAdd<LudoMivelAAAPanelInteractiveFX>().ConfigurePrototype(Classify(button.Node.Name));
    }

    public static LudoMivelAAAPanelInteractiveFxKind Classify(string name)
    {
        if (name.EndsInAny(IconEndings) || name.HoldsExactly(IconWords)
            || name.EndsInAny("HeaderButton") && name.Contains("Refer")) return IconButton;
        if (name.HoldsExactly(ChipWords) || name.StartsWithAny(ChipBeginnings)) return Chip;
        if (name.HoldsExactly(PrimaryWords) || name.EndsInAny("SendButton") || HasBut("Save", "Saved")
            || HasBut("Share", "Copy") || HasBut("DepositButton", "WalletDepositButton")) return PrimaryButton;
        return name.HoldsExactly(CardWords) || name.EndsInAny("Action") ? ActionCard : ListRow;

        bool HasBut(string word, string not) => name.Contains(word) && !name.Contains(not);
    }

    static bool ShouldSkip(Node node) => node.Name is "" or "NotificationFilterSheet" or "NotificationsDetailOverlay"
        || node.Name.HoldsExactly(NoButtons) || node.Name.EndsInAny("Dim", "DimButton")
        || node.Name.StartsWithAny(["NotificationsNotice_"])
        || node.CarriesClass(OwnEffects) || ScreenOwners.Owns(node, Styling.ButtonEffect)
        || node.MaybeAbove("MivelPayPaymentMethodOverlay") is not null
        || node.MaybeAbove("LudoMivelDigitalPaymentMethodSheet") is not null;
}
