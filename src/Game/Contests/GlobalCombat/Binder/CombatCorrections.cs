using static LudoMivel.Game.LeaderboardReading;

namespace LudoMivel.Game;

/// <summary>Asks, seldom, whether the player's standing and the prize pool are still what the event says.</summary>
sealed class CombatCorrections(ContestBinder binder)
{
    const float StandingSeconds = 8;

    (string EventId, string Label) correctedPool;
    (string EventId, double At) lastStanding;
    string? lastPoolCheck;
    bool isAskingPool, isAskingStanding;

    public string ResolveAuthoritativePrizePoolLabel(LocalCupEventDto combat) =>
        correctedPool.EventId == combat.Id ? correctedPool.Label : CupTexts.Clean(combat.prize_pool_label);

    public void RefreshCurrentPlayerStanding(LocalCupEventDto combat)
    {
        var (id, now) = (combat.Id, App.Clock.RealTime);
        if (id == "" || isAskingStanding || binder.Client is not { } client
            || lastStanding.EventId == id && now - lastStanding.At < StandingSeconds) return;
        (isAskingStanding, lastStanding) = (true, (id, now));
        var stillShown = StillShown(id);
        client.Get(ContestService.WithQuery("global-combat/get-my-result.php",
            ("event_id", id), ("country_code", LudoMivelSession.CountryCode)), result =>
        {
            isAskingStanding = false;
            if (!result.Success || stillShown() is not { } shown) return;
            var reply = new ContestReply(result.Body);
            if (Raise(shown, reply["best_rank current_rank my_rank player_rank rank"].Positive,
                reply["best_score best_score_snapshot personal_best highest_score"].Positive,
                reply["attempts_used runs_played_count runs_used"].Positive)) Publish(shown);
        });
    }

    /// <summary>Once for each event.</summary>
    public void RefreshPrizePoolFromLeaderboard(LocalCupEventDto combat)
    {
        if (!combat.HasId || isAskingPool || lastPoolCheck == combat.Id || binder.Actions is not { } actions) return;
        (isAskingPool, lastPoolCheck) = (true, combat.Id);
        var stillShown = StillShown(combat.Id);
        actions.LoadLeaderboard(combat, result =>
        {
            isAskingPool = false;
            if (!result.success || stillShown() is not { } shown) return;
            var reply = new ContestReply(result.raw_json);
            if (ApplyCurrentPlayerStandingFromLeaderboardJson(shown, reply) | CorrectPool(shown, reply)) Publish(shown);
        });
    }

    static bool ApplyCurrentPlayerStandingFromLeaderboardJson(LocalCupEventDto combat, ContestReply reply)
    {
        var own = Objects(reply, levels: 0).FirstOrDefault(row =>
            LudoMivelLeaderboardNameHelper.IsCurrentUser(Number(row, "user_id player_id account_id"))
            || row["is_me is_current_user current_user is_player you"].Flag) ?? ContestReply.Empty;
        var rank = own["rank position leaderboard_rank overall_rank"].Positive;
        var best = own["best_score final_score score"].Positive;
        return Raise(combat, rank > 0 ? rank : reply["my_rank"].Positive,
            best > 0 ? best : reply["my_best_score"].Positive, runs: 0);
    }

    /// <summary>A score or a count never falls. True when anything has changed.</summary>
    static bool Raise(LocalCupEventDto combat, int rank, int best, int runs)
    {
        var before = (combat.rank, combat.leaderboard_rank, combat.best_score, combat.attempts_used);
        if (rank > 0)
            (combat.rank, combat.leaderboard_rank, combat.rank_label, combat.leaderboard_rank_label) =
                (rank, rank, $"#{rank}", $"#{rank}");
        combat.best_score = Math.Max(combat.best_score, best);
        if (combat.attempts_used < runs)
            (combat.attempts_used, combat.runs_played_count) = (runs, Math.Max(combat.runs_played_count, runs));
        return before != (combat.rank, combat.leaderboard_rank, combat.best_score, combat.attempts_used);
    }

    /// <summary>Later gives the event's record, unless the panel has moved on.</summary>
    Func<LocalCupEventDto?> StillShown(string eventId)
    {
        var isStale = binder.StaleTest();
        return () => !isStale() && binder.CurrentEvent.Id == eventId ? binder.CurrentEvent : null;
    }

    bool CorrectPool(LocalCupEventDto combat, ContestReply reply)
    {
        if (CombatPoolReader.ResolvePrizePoolFromBackendJson(reply) is not { } pool
            || CombatPoolReader.NormalizeComparablePrize(pool).Word()
            == CombatPoolReader.NormalizeComparablePrize(combat.prize_pool_label).Word()) return false;
        (correctedPool, combat.prize_pool_label) = ((combat.Id, pool), pool);
        binder.Page.Write("LeaderboardPrizeText", pool);
        binder.ApplyInfo();
        Log.Info($"[GlobalCombatPanel] Prize Pool corrected from backend leaderboard/event: {pool}");
        return true;
    }

    void Publish(LocalCupEventDto combat)
    {
        CombatCard.ShowStanding(binder.Page, combat);
        LudoMivelAAAGlobalCombatPanelBackendBinder.SaveGlobalCombatLobbySnapshot(combat);
        binder.PublishChanged();
    }
}
