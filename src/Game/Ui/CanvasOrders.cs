/*
 * Ranks the canvases of the whole game in one table, where a higher number is drawn over a lower
 * one. Equal numbers, such as Route and DropDownList, do not rank against each other here.
 */
namespace LudoMivel.Game;

/// <summary>What is drawn over what, from the bottom up. A scene's own canvas has 0.</summary>
public static class CanvasOrders
{
    public const int Stars = -32000;
    public const int LobbyInformation = 100;
    public const int LoginFallback = 5000;
    public const int UtilityScene = 5000;
    public const int CountryCards = 5000;
    public const int LaunchBlock = 7000;
    public const int Connectivity = 7400;
    public const int HomeLoad = 7500;
    /// <summary>
    /// Stands before Banner in the list yet is drawn over it, 9000 against 8500: the number
    /// decides, not the line.
    /// </summary>
    public const int OlderSupport = 9000;
    public const int Banner = 8500;
    public const int Winner = 9200;
    public const int DeviceLinked = 12000;
    public const int LoginSupport = 12100;
    public const int SoloRun = 20000;
    public const int ResultPanel = 21000;
    public const int DropDownList = 30000;
    public const int Route = 30000;
    public const int MivelPayOverWallet = 30050;
    public const int MivelShop = 30100;
    /// <summary>
    /// Only ten above MivelShop and ten below UtilityOverRoute, so a new layer between them has to
    /// fit that gap.
    /// </summary>
    public const int MatchFlow = 30110;
    public const int UtilityOverRoute = 30120;
    public const int SheetOverRoute = 30250;
    public const int ModeInfo = 30300;
    public const int PassingGround = 30900;
    public const int RouteTransition = 31000;
    public const int Notice = 31000;
    public const int SceneTransition = 32000;
    public const int UtilityHighest = 32760;
    public const int SoloRecovery = 32760;
    public const int CountryList = 32760;
    public const int DepositOffer = 32760;
    /// <summary>
    /// One below Result, so the cover hides the layers at 32760 but not the result.
    /// </summary>
    public const int ResultCover = 32766;
    public const int Result = 32767;
    public const int Page = 40000;
    public const int SystemToast = 41000;
}
