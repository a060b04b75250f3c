namespace LudoMivel.Game;

/// <summary>A server set aside for one match.</summary>
public sealed class MatchmakingEdgegapData
{
    public string request_id = "", status = "", ip = "";
    public int port;
    public string error = "";
}
