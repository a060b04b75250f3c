/*
 * Plays the local cup and the global combat through their static session classes and reads the
 * figures back after each step. Both classes keep their data in App.Settings, where some tests
 * plant older keys directly or check which keys are left. Cup and Combat fold status, moves and
 * scores into one string, so that a single assertion covers a whole step. Session builds the
 * server's reply that GlobalCombatSessionData.Save takes in. xUnit makes a new instance for each
 * test, so each starts with its own TestApp.
 */
namespace LudoMivel.Game.Tests.CoreArea;

public sealed class SoloRunTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static string Cup() =>
        $"{LocalCupSessionData.Status} {LocalCupSessionData.MovesMade}/{LocalCupSessionData.MovesRemaining} "
        + $"score {LocalCupSessionData.CurrentScore} best {LocalCupSessionData.BestScore}";

    /// <summary>
    /// The pair of moves reads differently from the one in Cup: here 18/30 is 18 remaining of 30
    /// allowed, while a cup's 5/25 is 5 made and 25 remaining.
    /// </summary>
    static string Combat() => $"{GlobalCombatSessionData.Status} "
        + $"{GlobalCombatSessionData.MovesRemaining}/{GlobalCombatSessionData.MovesAllowed} "
        + $"score {GlobalCombatSessionData.CurrentScore} best {GlobalCombatSessionData.BestScore}";

    /// <summary>
    /// Both fragments are spliced in as raw JSON in front of another field, so a fragment that
    /// isn't empty must end with a comma. With none given, the reply names no moves, and the run
    /// falls back to 30.
    /// </summary>
    static GlobalCombatSessionResponse Session(string run, string entry = "", int eventId = 3) =>
        Json.Read<GlobalCombatSessionResponse>($$"""
            {"success": true, "event": {"event_id": {{eventId}},
                "prize_pool_cash": "1250", "prize_currency_code": "GMD"},
             "entry": {"entry_id": 4, {{entry}} "status": "paid"}, "run": {"run_id": 5, {{run}} "run_ref": "ref"} }
            """)!;

    [Fact]
    public void A_cup_run_goes_from_its_start_to_its_submission()
    {
        LocalCupSessionData.SaveRun(new(7, 812, "t0ken", 0) { BestScore = 50 });
        Assert.Equal("active 0/30 score 0 best 50", Cup());
        Assert.Equal(("LOCAL_CUP_7", 812, 812, "Local Cup"), (LocalCupSessionData.EventRef, LocalCupSessionData.EntryId,
            LocalCupSessionData.EntryNo, LocalCupSessionData.Title));
        // The higher count wins: 5 and then 3 leaves 5 made, and 30 - 5 = 25 remaining.
        LocalCupSessionData.RecordMoveMade(5);
        LocalCupSessionData.RecordMoveMade(3);
        Assert.Equal("active 5/25 score 0 best 50", Cup());
        // A confirmed checkpoint overrules the local count, even downwards: 5 made becomes 3, and
        // 27 remain.
        LocalCupSessionData.ApplyConfirmedCheckpointProgress(3, 40);
        Assert.Equal("active 3/27 score 40 best 50", Cup());
        // Submitting uses up the moves whatever was made, and a score below zero counts as 0,
        // which leaves the best at 50.
        LocalCupSessionData.MarkSubmitted(-1);
        Assert.Equal("submitted 30/0 score 0 best 50", Cup());
        // A second submission still replaces the score, cut to the largest int, 2147483647. The
        // move and the checkpoint after it change nothing, because the run is no longer active.
        LocalCupSessionData.MarkSubmitted(long.MaxValue);
        LocalCupSessionData.RecordMoveMade(9);
        LocalCupSessionData.ApplyConfirmedCheckpointProgress(1, 1);
        Assert.Equal("submitted 30/0 score 2147483647 best 2147483647", Cup());
        // This sets the best score outright, so it can also lower it.
        LocalCupSessionData.SetBestScore(9);
        Assert.Equal(9, LocalCupSessionData.BestScore);

        // Clear drops the run but leaves its id and token as pending; they go only with the
        // separate call below. The badge and the title outlast both.
        LocalCupSessionData.Clear();
        Assert.False(LocalCupSessionData.HasData);
        Assert.Equal((812, "t0ken"), (LocalCupSessionData.PendingRunId, LocalCupSessionData.PendingRunToken));
        LocalCupSessionData.ClearPendingSubmissionIdentity();
        Assert.Equal((0, ""), (LocalCupSessionData.PendingRunId, LocalCupSessionData.PendingRunToken));
        Assert.Equal(["LUDOMIVEL_CUP_PLAYER_BADGE", "LUDOMIVEL_LOCAL_CUP_TITLE"], App.Settings.Keys.Order());
    }

    [Fact]
    public void Tokens_of_solo_runs_are_secrets()
    {
        // Tokens under these older keys must still be read, and the cup's alone is enough for
        // HasData. Once runs are saved, no settings key may contain TOKEN, yet the tokens survive
        // a restart.
        App.Settings.SetText("LUDOMIVEL_LOCAL_CUP_RUN_TOKEN", "older");
        App.Settings.SetText("GC_RUN_TOKEN", "older still");
        Assert.True(LocalCupSessionData.HasData);
        Assert.Equal(("older", "older still"), (LocalCupSessionData.RunToken, GlobalCombatSessionData.RunToken));
        LocalCupSessionData.SaveRun(7, 812, "t0ken", 20);
        GlobalCombatSessionData.Save(Session(""));
        app.Restart();
        // Session gives no run_token, so the combat token is taken from run_ref.
        Assert.Equal(("t0ken", "ref"), (LocalCupSessionData.RunToken, GlobalCombatSessionData.RunToken));
        Assert.DoesNotContain(App.Settings.Keys, key => key.Contains("TOKEN", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>
    /// Only zero passes the question on, from the first key to the second and then to 30. A
    /// negative budget counts as set and is raised to 1, so -4 does not give way to 12.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(0, 12, 12)]
    [InlineData(1, 12, 1)]
    [InlineData(-4, 12, 1)]
    public void A_budget_of_nothing_is_no_budget(int first, int second, int moves)
    {
        App.Settings.SetInt("LUDOMIVEL_LOCAL_CUP_ALLOWED_MOVES", first);
        App.Settings.SetInt("LocalCupAllowedMoves", second);
        Assert.Equal(moves, LocalCupSessionData.AllowedMoves);
    }

    [Fact]
    public void Ids_that_the_lobby_wrote_as_text_answer_from_their_older_key()
    {
        LocalCupSessionData.SaveRun(7, 812, "t", 20);
        App.Settings.SetText("LUDOMIVEL_LOCAL_CUP_RUN_ID", "812");
        Assert.Equal(812, LocalCupSessionData.RunId);
    }

    [Fact]
    public void What_the_lobby_shows_belongs_to_one_event_and_player()
    {
        // For the same event, an empty prize and a lower best score replace nothing: D1,500 and 60
        // stay. Event 8 inherits neither, and its -1 means that no best score is known.
        LocalCupSessionData.SetLobbySnapshot(7, " D1500 ", 60, new(1, 3, 2, "1 of 3"));
        LocalCupSessionData.SetLobbySnapshot(7, "0.00", 40, null);
        Assert.Equal(("D1,500", 60, true), (LocalCupSessionData.PrizePoolLabel, LocalCupSessionData.BestScore,
            LocalCupSessionData.HasBestScoreSnapshot));
        LocalCupSessionData.SetLobbySnapshot(8, "—", -1, new(0, 0));
        Assert.Equal(("", false, 2), (LocalCupSessionData.PrizePoolLabel, LocalCupSessionData.HasBestScoreSnapshot,
            LocalCupSessionData.AttemptsRemaining));

        // The lobby's prize and its best of 60 outlive a reply for the same event 3 that says 1250
        // and 10. For event 4 the reply's own figures count.
        GlobalCombatSessionData.SetLobbySnapshot(3, "₦2500", "NGN", 60, 4, 1, 3, "live");
        GlobalCombatSessionData.Save(Session("""
            "run_token": "t", "moves_allowed": 40,
            """, "\"best_score_snapshot\": 10,"));
        Assert.Equal(("₦2,500", "active 40/40 score 0 best 60"), (GlobalCombatSessionData.PrizePoolLabel, Combat()));
        GlobalCombatSessionData.Save(Session("\"moves_remaining\": 9, \"current_score\": 5000000000,",
            "\"best_score_snapshot\": 10,", eventId: 4));
        Assert.Equal(("D1,250", "active 9/30 score 5000000000 best 10"),
            (GlobalCombatSessionData.PrizePoolLabel, Combat()));

        // The event is still 4, but the best of 10 belonged to the previous player, so it reads 0.
        SignedIn.As(43);
        GlobalCombatSessionData.Save(Session("", eventId: 4));
        Assert.Equal("active 30/30 score 0 best 0", Combat());
    }

    [Fact]
    public void A_combat_run_goes_from_its_entry_to_its_submission()
    {
        // Without an entry nothing is stored, and a submission does not create a run out of
        // nothing.
        GlobalCombatSessionData.MarkJoined(new() { event_id = 3 }, null);
        GlobalCombatSessionData.MarkSubmitted(1);
        Assert.False(GlobalCombatSessionData.HasData);
        GlobalCombatSessionData.MarkJoined(new() { event_id = 3 }, new() { entry_id = 4, best_score_snapshot = 70 });
        Assert.Equal("joined 30/30 score 0 best 70", Combat());
        Assert.Equal(new(false, false, true), GlobalCombatSessionData.GetStartupHudReadiness());
        GlobalCombatSessionData.Save(Session(""));
        Assert.Equal(new(true, true, true), GlobalCombatSessionData.GetStartupHudReadiness());
        // Combat is told the moves used, 12, and shows those left: 30 - 12 = 18.
        GlobalCombatSessionData.ApplyConfirmedCheckpointProgress(12, 33);
        Assert.Equal("active 18/30 score 33 best 70", Combat());
        GlobalCombatSessionData.MarkSubmitted(40);
        GlobalCombatSessionData.ApplyConfirmedCheckpointProgress(1, 1);
        Assert.Equal("submitted 0/30 score 40 best 70", Combat());
        // Submitting also leaves a note of the event whose result is to be opened; Clear removes
        // it with the other GC_ keys.
        Assert.Equal((3, 1),
            (App.Settings.GetInt("GC_RESULT_EVENT_ID"), App.Settings.GetInt("GC_OPEN_RESULT_ON_LANDING")));
        GlobalCombatSessionData.Clear();
        Assert.DoesNotContain(App.Settings.Keys, key => key.StartsWith("GC_"));
    }

    /// <summary>
    /// A plain number gets thousands separators, and decimals only if it has some. The currency
    /// code may be in lower case, and one without a known symbol is written in front. An amount
    /// that is no plain number is only trimmed, so " D 500 " stays in D despite NGN.
    /// </summary>
    [Theory]
    [InlineData("1250", "gmd", "D1,250")]
    [InlineData("1250.5", "NGN", "₦1,250.50")]
    [InlineData("1,000", "USD", "$1,000")]
    [InlineData("90", "GHS", "GH₵90")]
    [InlineData("90", "EUR", "EUR 90")]
    [InlineData("90", "", "90")]
    [InlineData(" D 500 ", "NGN", "D 500")]
    [InlineData("soon", "NGN", "soon")]
    public void A_prize_pool_reads_as_money(string amount, string currency, string text)
    {
        var session = Session("");
        (session.@event!.prize_pool_cash, session.@event.prize_currency_code) = (amount, currency);
        GlobalCombatSessionData.Save(session);
        Assert.Equal(text, GlobalCombatSessionData.PrizePoolLabel);
    }

    [Fact]
    public void Addresses_follow_the_configured_backend()
    {
        LocalCupSessionData.SaveRun(7, 812, "t", 20);
        GlobalCombatSessionData.Save(Session(""));
        // The address changes after both runs are saved, so the URLs must be built when they are
        // read. The closing slash must not be doubled.
        LudoMivelBackendConfig.Load().baseUrl = "http://127.0.0.1:5080/";
        Assert.Equal("http://127.0.0.1:5080/local-cup/submit-run.php", LocalCupSessionData.SubmitRunUrl);
        Assert.Equal("http://127.0.0.1:5080/global-combat/submit-score.php", GlobalCombatSessionData.SubmitScoreUrl);
        App.Settings.SetText("GC_CONTEST_TYPE", "Local_Cup");
        Assert.Equal("http://127.0.0.1:5080/local-cup/get-leaderboard.php", GlobalCombatSessionData.GetLeaderboardUrl);
    }
}
