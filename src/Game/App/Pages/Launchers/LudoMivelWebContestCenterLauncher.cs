namespace LudoMivel.Game;

/// <summary>Opens the contest centre: the leaderboard or the prize tiers of an event.</summary>
public static class LudoMivelWebContestCenterLauncher
{
    public const string HandoffEndpoint = "contest/create-web-handoff.php";

    const int CurrentEvent = 0;

    static readonly HandOff Centre = new("Contest Center", HandoffEndpoint,
        address => address.IsOn(LudoMivelBackendConfig.Load().ApiHost)
            && address.AbsolutePath.Word() == "/contest-center/session.php",
        "Contest Center link was not valid.", LudoMivelInAppWebView.ShowOpeningToast);

    sealed record HandoffRequest(string contest_type, int event_id, string view);

    public static void OpenLocalCup(string? view) => Open("local_cup", view, CurrentEvent);

    public static void OpenGlobalCombat(string? view) => Open("global_combat", view, CurrentEvent);

    public static void OpenSettledLeaderboard(string? modeKey, int eventId)
    {
        if (modeKey is "local_cup" or "global_combat" && eventId > 0) Open(modeKey, "leaderboard", eventId);
    }

    public static void Open(string contestType, string? view, int eventId)
    {
        var (sentView, page) = view.Word() is "tiers" or "prize" or "prize_tiers"
            ? ("tiers", "Prize Tiers")
            : ("leaderboard", "Leaderboard");
        var request = new HandoffRequest(contestType, Math.Max(eventId, CurrentEvent), sentView);
        Centre.Open(page, $"Opening {page}...", Json.Write(request));
    }
}
