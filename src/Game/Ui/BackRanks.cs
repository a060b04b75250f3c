/*
 * Orders what may answer Back by plain numbers, where only the comparison counts. A new rank goes
 * between its neighbours: 350 would be asked before Route and after UtilityScene.
 */
namespace LudoMivel.Game;

/// <summary>Who is asked first when Back is pressed: the highest rank on show.</summary>
public static class BackRanks
{
    public const int Board = 0;
    public const int NetworkWarning = 10;
    public const int Lobby = 100;
    public const int LobbyCards = 110;
    public const int LobbyInformation = 120;
    public const int HomePanel = 200;
    public const int MivelCup = 250;
    public const int Route = 300;
    public const int UtilityScene = 400;
    public const int QuickSettings = 500;
    public const int LobbyCover = 600;
    public const int Winner = 650;
    public const int ModeInfo = 700;
    public const int Notice = 900;
    public const int DepositOffer = 950;
    public const int Result = 1000;
    /// <summary>
    /// Far above the ranks before it, so a page outranks even a result.
    /// </summary>
    public const int Page = 10000;
    public const int SearchMenu = 30000;
}
