namespace LudoMivel.Game;

/// <summary>How the networked room is reached: "shared" or "dedicated".</summary>
public sealed class MatchmakingTransportData
{
    public string mode = "", address = "";
    public int port;
}
