namespace LudoMivel.Game;

/// <summary>What last happened to the connection, kept for support.</summary>
public static class GameplayReconnectDiagnostics
{
    public static void SetLastEvent(string value) { }
    public static void SetLastDisconnect(string value) { }
    public static void SetLastShutdown(string value) { }
    public static void SetLastConnectFail(string value) { }
    public static void SetBackendResult(string code, string message, string matchId, string room) { }
}
