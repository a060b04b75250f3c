namespace LudoMivel.Game;

/// <summary>Opens the leaderboard centre of the Local Cup or of Global Combat.</summary>
public static class LudoMivelTournamentWebLauncher
{
    const string Site = "Leaderboard & Prizes";

    static readonly HandOff Centre = new(Site, "leaderboard/create-web-handoff.php",
        address => address.IsOn(LudoMivelBackendConfig.Load().ApiHost) && address.IsBelow("/leaderboard-center/"),
        $"{Site} link was not valid. Please try again.", HomeLobby.Tell);

    /// <summary>Without an id, for the event that the cup's panel shows.</summary>
    public static void OpenLocalCup(string? tab, string? eventId = null) => Open("local_cup", tab,
        eventId ?? Find.First<LudoMivelAAARideroVarPanelBackendBinder>(inactive: true)?.LeaderboardEventId);

    public static void OpenGlobalCombat(string? tab, string? eventId = null) => Open("global_combat", tab,
        eventId ?? Find.First<LudoMivelAAAGlobalCombatPanelBackendBinder>(inactive: true)?.LeaderboardEventId);

    public static void Open(string? mode, string? tab, string? eventId)
    {
        var (sentTab, name) = tab.Word().Replace('_', '-') switch
        {
            "my-rank" => ("my-rank", "My Rank"),
            "prize-tiers" => ("prize-tiers", "Prize Tiers"),
            _ => ("leaderboard", "Leaderboard"),
        };
        var fields = new Dictionary<string, string>
        {
            ["mode"] = mode.Word().Replace('-', '_') == "global_combat" ? "global_combat" : "local_cup",
            ["tab"] = sentTab,
        };
        if (!eventId.IsBlank()) fields["event_id"] = eventId!.Trim();
        Centre.Open(Site, $"Opening {name}...", FlatJson.Write(fields));
    }
}
