namespace LudoMivel.Game;

/// <summary>The room in which the stored match or run is played.</summary>
static class MatchRoom
{
    /// <summary>How many players the match takes.</summary>
    public static int Seats => Math.Clamp(GameplaySessionData.MaxPlayers, 2, 4);

    /// <summary>Empty without one. A paid match is played nowhere but where the backend says.</summary>
    public static string ResolveGameplaySessionRoomName()
    {
        var named = GameplaySessionData.NetworkSessionName.Trim();
        if (named != "" || GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract) return named;
        return GameplaySessionData.RoomName.Or(Prefixed("LW_MATCH_", GameplaySessionData.MatchId))
            .Or(Prefixed("LW_ROOM_", GameplaySessionData.MatchCode));
    }

    /// <summary>A Local Cup's reference is its secret token: keep the name out of logs and stores.</summary>
    public static string NameOf(SoloRun run) => run.IsLocalCup
        ? "LocalCup_" + LocalCupSessionData.RunRef.Or($"Run_{run.RunId}")
        : "GlobalCombat_" + GlobalCombatSessionData.RunRef.Or($"Run_{run.RunId}");

    static string Prefixed(string prefix, string name) => name.IsBlank() ? "" : prefix + name.Trim();
}
