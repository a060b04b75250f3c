/*
 * Checks how Home resumes an interrupted solo run, for the Local Cup and Global Combat alike.
 * Interrupt stores a run and its marker, Confirm prepares the server's checkpoint, and opening
 * Home starts the exchange. The server decides which move counts, a board for that move comes from
 * the device or the reply, and the handoff carries it to the gameplay scene. The mode string
 * passed to the helpers selects the endpoints and stored records, so both modes face the same
 * expectations.
 */
using Snapshot = LudoMivel.Game.LudoMivelSoloContestCheckpointSnapshot;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class SoloResumeTests : AtHome
{
    const string Cup = "local_cup", Combat = "global_combat";

    /// <summary>
    /// For example, "local_cup" becomes "local-cup/checkpoint.php".
    /// </summary>
    static string Checkpoints(string mode) => $"{mode.Replace('_', '-')}/checkpoint.php";

    static string Quits(string mode) => mode == Cup ? "local-cup/quit-run.php" : "global-combat/abandon-entry.php";

    static bool IsMarked(string mode) =>
        mode == Cup ? LocalCupResumeState.HasPendingResume : GlobalCombatResumeState.HasPendingResume;

    /// <summary>
    /// Solo runs have a banner of their own, apart from the Banner of matches; this is empty when
    /// it is not up.
    /// </summary>
    static string SoloBanner => Find.Active("ResumeBanner")?.FindBelow("Message")!.Get<Label>()!.Text ?? "";

    /// <summary>
    /// Reads the stored handoff directly, so looking at it does not use it up.
    /// </summary>
    static Snapshot Handed =>
        Json.Read<Snapshot>(App.Settings.GetText(LudoMivelSoloContestRestoreHandoff.SnapshotKey))!;

    /// <summary>
    /// Stores the run without a marker, which is how a new run looks before anything interrupts it.
    /// The ids 5, 6 and 9 match those in BoardAfter and Confirm, so the checkpoint belongs to the
    /// run.
    /// </summary>
    static void Start(string mode, int run = 9, string prize = "D500")
    {
        if (mode == Cup)
        {
            LocalCupSessionData.SaveRun(new(5, run, "run-key", 30) { EntryId = 6 });
            LocalCupSessionData.SetLobbySnapshot(5, prize, 11, null);
            return;
        }
        GlobalCombatSessionData.Save(new()
        {
            success = true,
            @event = new() { event_id = 5, prize_pool_cash = prize },
            entry = new() { entry_id = 6, best_score_snapshot = 11 },
            run = new() { run_id = run, run_token = "run-key" },
        });
    }

    static void Interrupt(string mode, string prize = "D500")
    {
        Start(mode, prize: prize);
        if (mode == Cup) LocalCupResumeState.MarkPending(Phone.Board);
        else GlobalCombatResumeState.MarkPending(Phone.Board);
    }

    /// <summary>
    /// The score follows from the move, 4 points each: move 7 has 28. The die has no bearing on it
    /// and serves to tell two boards of the same move apart.
    /// </summary>
    static Snapshot BoardAfter(string mode, int move, int die) => new()
    {
        contest_mode = mode, event_id = 5, entry_id = 6, run_id = 9, move_number = move, score_so_far = move * 4,
        dice_value = die,
    };

    /// <summary>
    /// Without a board the server confirms the move and score but not the position, which then has
    /// to come from the device.
    /// </summary>
    void Confirm(string mode, int move, Snapshot? board = null)
    {
        var checkpoint = new LudoMivelSoloContestServerCheckpoint(5, 6, 9, move, 41, move * 4, "", 0, 0, board);
        phone.Answer(Checkpoints(mode), 200, $$"""{"success":true,"checkpoint":{{Json.Write(checkpoint)}}}""");
    }

    [Theory]
    [InlineData(Cup, true, "Restoring confirmed Local Cup progress...")]
    [InlineData(Cup, false, "Restoring confirmed Local Cup progress...")]
    [InlineData(Combat, true, "Restoring confirmed Global Combat progress...")]
    [InlineData(Combat, false, "Restoring confirmed Global Combat progress...")]
    public void ARunGoesOnFromItsConfirmedMoveAndForgetsLaterOnes(string mode, bool isOnDevice, string words)
    {
        Interrupt(mode);
        // Device boards have die 1, the server's has die 2. With moves 6, 7 and 8 stored, the
        // device's own move 7 is used; with just move 8, which was never confirmed, the server's
        // board steps in.
        foreach (var move in isOnDevice ? (int[])[6, 7, 8] : [8])
            LudoMivelSoloContestCheckpointState.SaveLocalSnapshot(BoardAfter(mode, move, die: 1));
        Confirm(mode, 7, BoardAfter(mode, 7, die: 2));
        Open();
        phone.PassUntil(() => SoloBanner == words, 1);
        Assert.False(Banner.IsShown);
        phone.PassUntil(() => Scene == Phone.Board, 1);

        // The state version 41 comes from the checkpoint even when the board is the device's.
        Assert.Equal((mode, 7, 41, isOnDevice ? 1 : 2),
            (Handed.contest_mode, Handed.move_number, Handed.state_version, Handed.dice_value));
        // Move 8 must be forgotten on the device too, or a later resume could start from an
        // unconfirmed move.
        Assert.Equal(7, LudoMivelSoloContestCheckpointState.GetLastLocalMove(mode, 9));
        // After move 7 of 30 there are 23 left, with a score of 7 * 4 = 28. The best score of 11
        // stays as stored, although the current one is higher.
        Assert.Equal((23, 28L, 11L), mode == Cup
            ? (LocalCupSessionData.MovesRemaining, LocalCupSessionData.CurrentScore, LocalCupSessionData.BestScore)
            : (GlobalCombatSessionData.MovesRemaining, GlobalCombatSessionData.CurrentScore,
                GlobalCombatSessionData.BestScore));
        Assert.True(IsMarked(mode));
        Assert.Contains("\"operation\":\"resume\"", Phone.TextOf(phone.Sent(Checkpoints(mode))[0]));
        Assert.Empty(phone.Sent(Quits(mode)));
    }

    [Theory, InlineData(Cup), InlineData(Combat)]
    public void ARunWithoutAMoveBeginsAgain(string mode)
    {
        Interrupt(mode);
        // This leftover board must not reach the new start; with no checkpoint in the reply, the
        // handoff is cleared along with the marker.
        LudoMivelSoloContestRestoreHandoff.Save(BoardAfter(mode, 3, 1));
        phone.Answer(Checkpoints(mode), 0, null);
        Open();
        phone.Pass(1);
        Assert.StartsWith("Validating your ", SoloBanner);
        Assert.False(Hand.Try(() => Hand.Tap("PracticeButton")));

        phone.Answer(Checkpoints(mode), 200, """{"success":true}""");
        phone.PassUntil(() => Scene == Phone.Board, 15);
        Assert.False(IsMarked(mode) || LudoMivelSoloContestRestoreHandoff.HasPending);
    }

    [Theory]
    [InlineData(Cup, "no board", "Server checkpoint found.")]
    [InlineData(Combat, "no board", "Server checkpoint found.")]
    [InlineData(Cup, "no prize", "Reconnecting to Local Cup... (")]
    [InlineData(Combat, "no prize", "Reconnecting to Global Combat... (")]
    public void ARunThatCannotOpenWholeWaitsItsMinuteAndEndsAtItsCheckpoint(string mode, string lack, string words)
    {
        Interrupt(mode, lack == "no prize" ? "" : "D500");
        Confirm(mode, 7, lack == "no prize" ? BoardAfter(mode, 7, 1) : null);
        // A board for move 2 cannot stand in for the confirmed move 7, so the case without a
        // server board stays unopenable.
        LudoMivelSoloContestCheckpointState.SaveLocalSnapshot(BoardAfter(mode, 2, 1));
        phone.Answer(Quits(mode), 200, """{"success":true,"score":28}""");
        Open();
        // Just before the minute is up nothing may be given up yet. Ten seconds later one quit
        // request has closed the run and its marker is gone.
        phone.Pass(58);
        Assert.StartsWith(words, SoloBanner);
        Assert.Empty(phone.Sent(Quits(mode)));

        phone.Pass(10);
        Assert.Single(phone.Sent(Quits(mode)));
        Assert.Equal((Phone.Home, "", false), (Scene, SoloBanner, IsMarked(mode)));
    }

    /// <summary>
    /// The code decides, not the status: RUN_ENDED closes the run even with a 200. A 401 also ends
    /// the login.
    /// </summary>
    [Theory]
    [InlineData(Cup, 409, """{"success":false,"code":"RUN_SUBMITTED"}""", Phone.Home)]
    [InlineData(Combat, 200, """{"success":false,"code":"RUN_ENDED","message":"Over."}""", Phone.Home)]
    [InlineData(Cup, 401, "", Login)]
    public void AVerdictClosesTheWayBack(string mode, int status, string body, string scene)
    {
        Interrupt(mode);
        LudoMivelSoloContestRestoreHandoff.Save(BoardAfter(mode, 3, 1));
        phone.Answer(Checkpoints(mode), status, body);
        Open();
        phone.Pass(3);
        Assert.Equal((scene, scene != Login, ""), (Scene, AuthService.HasStoredSession, SoloBanner));
        Assert.False(IsMarked(mode) || LudoMivelSoloContestRestoreHandoff.HasPending);
        // One request in total means that a verdict is neither retried nor followed by a quit
        // call.
        Assert.Single(phone.Requests);
    }

    [Fact]
    public void TheLocalCupGoesFirstAndLeavesTheOtherMarkerAlone()
    {
        // Combat is marked first, so the Cup's turn comes from a fixed order and not from which
        // marker is older. Just the marker that was handled is removed.
        Interrupt(Combat);
        Interrupt(Cup);
        phone.Answer(Checkpoints(Cup), 200, """{"success":true}""");
        Open();
        phone.PassUntil(() => Scene == Phone.Board, 1);
        Assert.Equal((false, true), (IsMarked(Cup), IsMarked(Combat)));
    }

    [Theory, InlineData(Cup), InlineData(Combat)]
    public void AMarkerLastsAMinuteAndCannotEndTheNextRun(string mode)
    {
        bool IsExpired() => mode == Cup ? LocalCupResumeState.IsExpired : GlobalCombatResumeState.IsExpired;
        Interrupt(mode);
        // The limit is inclusive: 60 seconds still count, 61 do not.
        App.Clock.WallShift = TimeSpan.FromSeconds(60);
        Assert.False(IsExpired());
        App.Clock.WallShift = TimeSpan.FromSeconds(61);
        Assert.True(IsExpired());

        // Run 10 replaces run 9 while the expired marker is still stored. Cleaning it up must send
        // no request and leave run 10 in place, otherwise the new run would be ended for the old
        // one.
        Start(mode, run: 10);
        Open();
        phone.Pass(1);
        phone.GoTo(Phone.Board);
        Assert.Empty(phone.Requests);
        Assert.Equal(10, mode == Cup ? LocalCupSessionData.RunId : GlobalCombatSessionData.RunId);
    }

    [Fact]
    public void ABareGameplaySceneGetsOneLineToTheBackendAndItsDecorationTakesNoTaps()
    {
        App.Scenes.Register(new SceneEntry("OtherGameplay", _ =>
            new Node("Stars", new Node("LudoWyvorn_Gameplay_AAA_SectionedHUD")).Add<Picture>().TakesHits = true));
        Open();
        // An additive load leaves Home as the active scene, and the bootstrap must only appear for
        // an active gameplay scene.
        App.Scenes.Load("OtherGameplay", SceneMode.Additive);
        phone.Pass(0.1);
        Assert.Empty(Find.All<LudoMivelGameplayBackendBootstrap>());

        phone.GoTo("OtherGameplay");
        Assert.NotNull(LudoMivelGameplayBackendBootstrap.EnsureRuntimeForActiveGameplayScene());
        // Client and submit service must share one instance, so a second client would fail here
        // even if both worked.
        var client = Assert.Single(Find.All<LudoMivelBackendClient>());
        Assert.NotNull(client.config);
        Assert.Same(client, Assert.Single(Find.All<LudoMivelLocalCupRunSubmitService>()).backendClient);
        // The picture was registered as taking taps, so it is the bootstrap's work that it no
        // longer catches those meant for the board.
        Assert.False(Find.Active("Stars")!.Get<Picture>()!.TakesHits);
    }
}
