namespace LudoMivel.Game;

/// <summary>Leads a player who comes home from a game to where its result promised.</summary>
static class ReturnFromPlay
{
    public static bool IsToLeaderboard =>
        LocalCupSessionData.OpenLeaderboardOnReturn || GlobalCombatSessionData.OpenLeaderboardOnReturn;

    /// <summary>Of the next match, like the last one.</summary>
    public static bool IsToEntry => LudoMivelClassicEliteMatchContext.HasReplayRequest || PlayFreeAgain.IsAsked;

    public static bool IsAtEntry(LudoMivelAAAHomeController home) =>
        !IsToEntry && home.Navigator is not ({ Topmost.IsLoading: true } or { Queue.Waiting: not null });

    /// <summary>A request is kept until the navigator is free to serve it.</summary>
    public static IEnumerator ToLeaderboards(LudoMivelAAAHomeController home)
    {
        if (LocalCupSessionData.OpenLeaderboardOnReturn) yield return OpenRideroVarLeaderboardAfterReturn(home);
        if (GlobalCombatSessionData.OpenLeaderboardOnReturn) yield return OpenGlobalCombatLeaderboardAfterReturn(home);
    }

    static IEnumerator OpenRideroVarLeaderboardAfterReturn(LudoMivelAAAHomeController home)
    {
        while (home.Navigator.AnyAdditiveUiVisibleOrOpening) yield return null;
        LocalCupSessionData.SetOpenLeaderboardOnReturn(false);
        home.Navigator.SaveLocalCupState(new() { OpenSheetId = "CupLeaderboardSheet", LeaderboardVisible = true });
        Open(home, Routes.LocalCup, "CupLeaderboard");
    }

    static IEnumerator OpenGlobalCombatLeaderboardAfterReturn(LudoMivelAAAHomeController home)
    {
        while (home.Navigator.AnyAdditiveUiVisibleOrOpening) yield return null;
        GlobalCombatSessionData.SetOpenLeaderboardOnReturn(false);
        home.Navigator.SaveGlobalCombatState(
            new() { OpenSheetId = "CombatLeaderboardSheet", LeaderboardVisible = true });
        Open(home, Routes.GlobalCombat, "CombatLeaderboard");
    }

    public static void TryRestoreClassicElitePlayAgain(LudoMivelAAAHomeController home)
    {
        if (!LudoMivelClassicEliteMatchContext.TryConsumeReplay(out var chosen)) return;
        var (mode, fee, template) = (chosen.IsArena ? 1 : 0, chosen.EntryFee, chosen.TemplateId);
        if (chosen.IsElite)
        {
            home.Navigator.SaveEliteState(new()
            {
                Mode = mode, EntryFeeId = chosen.EntryFeeId, TemplateId = template, EntryFee = fee, ScrollPosition = 1,
            });
            if (chosen.IsOnEntryPage) EntryReferenceRoute.Open(home, chosen.IsArena);
            else home.OpenElite();
            return;
        }
        home.Navigator.SaveClassicState(new()
        {
            Mode = mode, EntryFeeId = chosen.EntryFeeId, TemplateId = template, EntryFee = fee, ScrollPosition = 1,
        });
        home.OpenClassic();
    }

    static void Open(LudoMivelAAAHomeController home, RouteTraits route, string board)
    {
        if (!home.TryOpenRoute(route) && home.Panels.Open(route.PanelName, new(board + "Sheet")))
            LudoMivelHomePanelRouter.OpenSatelliteIfPresent(board + "Panel");
    }
}
