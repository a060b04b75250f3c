/*
 * Holds the scene names as compile-time constants, so other constants can be built from them, as
 * AuthService.LOGIN_SCENE is from Login. Not every value ends in "Scene", so a name has to be
 * taken from here and not put together from a member's name.
 */
namespace LudoMivel.Game;

/// <summary>The names under which scenes are loaded.</summary>
public static class SceneNames
{
    public const string Splash = "SplashScene";
    public const string Country = "CountryScene";
    public const string Language = "LanguageScene";
    public const string Login = "LoginScene";
    public const string ProfileSetup = "ProfileSetupScene";

    public const string Home = "HomeScene";
    public const string MatchFlow = "MatchFlowScene";
    public const string Classic = "ClassicScene";
    public const string Elite = "EliteScene";

    /// <summary>
    /// GameplayScene.Is finds play by the word "Gameplay" in the name, so this value has to keep
    /// it. No other name here contains it; a new one that did would count as play too.
    /// </summary>
    public const string Gameplay = "GameplayClean";
    public const string Result = "ResultScene";

    public const string MrMivelPractice = "MrMivelPractice";
    public const string Practice = "PracticeScene";
    public const string LocalCup = "LocalCupScene";
    public const string GlobalCombat = "GlobalCombatScene";

    public const string Wallet = "WalletScene";
    public const string MivelPay = "MivelPayScene";
    public const string MivelShop = "MivelShopScene";

    public const string Profile = "ProfileScene";
    public const string History = "HistoryScene";
    public const string Notifications = "NotificationsScene";
    public const string RewardsRefer = "RewardsReferScene";
    public const string SettingsSupport = "SettingsSupportScene";
    public const string LegalResponsible = "LegalResponsibleScene";
}
