namespace LudoMivel.Game;

/// <summary>The stored marks that a match was under way before this device came back to it.</summary>
public static class LiveMarkers
{
    const string Live = "LW_RESUME_ALREADY_LIVE_MATCH_ID", Started = "LW_RESUME_ALREADY_STARTED_MATCH_ID";

    public static bool IsLive(string matchId) => Holds(Live, matchId);

    public static bool IsLiveOrStarted(string matchId) => Holds(Live, matchId) || Holds(Started, matchId);

    public static void PersistLiveReconnectMarkers(string matchId)
    {
        if (matchId.IsBlank()) return;
        App.Settings.SetText(Live, matchId.Trim());
        App.Settings.SetText(Started, matchId.Trim());
        App.Settings.Save();
    }

    /// <summary>Those of another match stay.</summary>
    public static void ClearResumeAlreadyStartedMarkersForMatch(string matchId)
    {
        if (Holds(Live, matchId)) App.Settings.Delete(Live);
        if (Holds(Started, matchId)) App.Settings.Delete(Started);
        App.Settings.Save();
    }

    static bool Holds(string key, string matchId) =>
        !matchId.IsBlank() && App.Settings.GetText(key).Trim() == matchId.Trim();
}
