/*
 * Binds lobby buttons to the home controller's actions from two tables of object names. Names that
 * a given home doesn't have are skipped, so one list serves homes with different buttons.
 * WireStartupButtons ends with the mode cards, which can also be wired alone.
 */
namespace LudoMivel.Game;

/// <summary>Where the buttons of the card lobby and of the older homes lead, by their names.</summary>
static class HomeButtons
{
    /// <summary>
    /// The order counts: WireStartupButtons pairs the first with RideroVar and the second with
    /// MivelPay by index.
    /// </summary>
    static readonly string[] HeroButtons = ["HeroActionJoinCupButton", "HeroActionMivelPayButton"];

    public static void WireStartupButtons(LudoMivelAAAHomeController home)
    {
        (string Name, Action Open)[] buttons =
        [
            (HeroButtons[0], home.OpenRideroVar), (HeroButtons[1], home.OpenMivelPay),
            ("CashWalletButton", home.OpenWallet), ("CoinWalletButton", home.OpenMivelShop),
            ("ProfileChipButton", home.OpenProfile), ("NotificationButton", home.OpenNotifications),
            ("HomeMenuButton", home.ToggleHomeMenu), ("NavHomeButton", home.ShowHome),
            ("NavWalletButton", home.OpenWallet), ("NavProfileButton", home.OpenProfile),
            ("NavSupportButton", home.OpenSupport), ("NavSettingsButton", home.OpenSettings),
        ];
        // Any one of these three signs means that the hero area handles its own buttons; the two
        // in HeroButtons are then left unbound here.
        var heroBindsItself = PanelHooks.Current.HeroUsesAuthoredSlides()
            || LudoMivelAAAFinalPrototypeHomeMarker.UsesTextSwapHeroCarousel()
            || (WiredClasses.Named("LudoMivelAAAHomeLobbyActionBinder") is { } binder && home.Node.Get(binder) != null);
        foreach (var (name, open) in buttons)
            if (!heroBindsItself || !HeroButtons.Contains(name)) home.Objects.FindStartupObject(name)?.Bind(open);
        WireLobbyModeCardButtons(home);
    }

    public static void WireLobbyModeCardButtons(LudoMivelAAAHomeController home)
    {
        // Classic buttons get a null binding first and then the classic route, instead of a plain
        // action like the cards below.
        foreach (var name in Routes.Classic.LobbyButtons)
            LudoMivelClassicHomeButtonRoute.Install(home.Objects.FindStartupObject(name)?.Bind(null), home);
        (string Name, Action Open)[] cards =
        [
            ("EliteCardButton", home.OpenElite), ("ArenaCardButton", home.OpenElite),
            ("DalasiCardButton", home.OpenRideroVar), ("GlobalCombatCardButton", home.OpenGlobalCombat),
        ];
        foreach (var (name, open) in cards) home.Objects.FindStartupObject(name)?.Bind(open);
    }
}
