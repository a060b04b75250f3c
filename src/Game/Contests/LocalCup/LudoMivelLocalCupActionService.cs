namespace LudoMivel.Game;

/// <summary>Joins the Local Cup, starts its runs and reads its ranks. The calls: Not built yet.</summary>
public sealed class LudoMivelLocalCupActionService : Component
{
    [MayBeEmpty]
    public LudoMivelBackendClient? backendClient;
    public string joinEndpoint = "", startRunEndpoint = "", leaderboardEndpoint = "";

    public void ConfigureEndpoints(string? join, string? startRun, string? leaderboard) =>
        (joinEndpoint, startRunEndpoint, leaderboardEndpoint) =
        (join.Or(joinEndpoint), startRun.Or(startRunEndpoint), leaderboard.Or(leaderboardEndpoint));
}
