using static LudoMivel.Game.CupTexts;
using static LudoMivel.Game.LudoMivelTournamentLifecycleStage;

namespace LudoMivel.Game;

/// <summary>What both panels write alike.</summary>
static class ContestCard
{
    public const string SettlementPending = "Final ranking is available. Settlement and payout are pending.";

    public static int Moves(LocalCupEventDto contest) => contest.allowed_moves > 0 ? contest.allowed_moves : 30;

    /// <param name="hint">The line under the date while no places are left, or none are told.</param>
    public static string SpotsHint(LocalCupEventDto contest, string hint) =>
        (contest.remaining_count < 1 ? hint : $"{contest.remaining_count} spots remaining") + " · Best score wins";

    public static void ShowFigures(BinderPage page, LocalCupEventDto contest)
    {
        var (joined, places) = Capacity(contest);
        page.Write("EntryText", contest.Entry);
        page.Write("PoolText PrizePoolValueText PrizePoolText LeaderboardPrizeText", Clean(contest.prize_pool_label));
        page.Write("JoinedText LeaderboardJoinedText", Count(joined));
        page.Write("SpotsLeftText", $"{places - joined}");
        page.Write("CapacityText", places < 1 ? Missing : $"{places}");
        page.Write("AllowedMovesText FlowMovesText", $"{Moves(contest)}");
        page.Write("SheetStatus", $"{contest.StatusStage}");
    }

    public static void ShowStanding(BinderPage page, string best, string rank)
    {
        page.Write("BestScoreText", best);
        page.Write("RankText LeaderboardYourRankText", rank);
    }

    public static void ShowStatePill(BinderPage page, LudoMivelTournamentLifecycleStage stage)
    {
        var noun = page.Traits.Noun;
        var (text, color) = stage switch
        {
            Upcoming => ($"UPCOMING {noun}", BinderTraits.UpcomingBlue),
            Ended => ($"{noun} ENDED", BinderTraits.EndedRed),
            Settled => ($"{noun} SETTLED", BinderTraits.LiveGreen),
            _ => ($"LIVE {noun}", page.Traits.Live),
        };
        page.Write("StatePillText", page.IsDesigned ? text : $"{stage}");
        if (!page.IsDesigned) page.First("StatePill")?.Get<Picture>()?.Color = color.WithAlpha(0.1f);
    }

    public static void ShowLoading(BinderPage page, string ownParts) => page.Write(
        "StatePillText TimerLabelText TimerText EntryText PoolText JoinedText SpotsLeftText ScheduleText "
        + $"ScheduleSubText BestScoreText {ownParts}", "...");

    public static void ShowUnavailable(BinderPage page)
    {
        page.Write("SubtitleText", "Unable to load event from backend.");
        page.Write("StatePillText TimerText SheetStatus PlayerStatusTitleText", "Unavailable");
        page.Write("TimerLabelText", "Status");
        page.Write("PlayerStatusSubText", "Event data is not available.");
        page.Write("PrizeSummaryNote MainButtonSubText AttemptPillText", "");
        page.Write("EntryText PoolText PrizePoolValueText PrizePoolText InfoPrizePoolText PrizeTiersPoolValueText "
            + "JoinedText SpotsLeftText CapacityText AllowedMovesText FlowMovesText RanCountText BestScoreText "
            + "AttemptsRemainingText RankText ScheduleText ScheduleSubText", Missing);
    }

    public static void ShowSummary(BinderPage page, LocalCupEventDto contest)
    {
        page.Write("InfoPrizePoolText PoolText", Clean(contest.prize_pool_label));
        page.Write("InfoCountingRuleText", contest.counting_rule.Or("Best score"));
    }

    public static void ApplyHierarchyPrizeTiers(BinderPage page, LocalCupPrizeTierDto?[] tiers)
    {
        foreach (var list in page.All("PrizeTiersList").Concat(page.All("InfoTiersPanel")))
            BinderPage.FillRows(list, page.Kind["InfoTierRow"], [.. tiers.OfType<LocalCupPrizeTierDto>()],
                (Node row, LocalCupPrizeTierDto tier) =>
                {
                    page.WriteIn(row, "Label", Clean(tier.rank_label));
                    page.WriteIn(row, "Title", tier.title.Or("Prize Tier"));
                    page.WriteIn(row, "Subtitle", tier.subtitle.Or(""));
                    page.WriteIn(row, "Amount", Clean(tier.amount_label));
                });
    }
}
