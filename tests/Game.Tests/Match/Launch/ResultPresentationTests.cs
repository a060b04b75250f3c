/*
 * Drives one phone with canned backend replies through the less common ways in which a result is
 * shown or put off. Play opens the board and starts a match; the tests then finish it and look at
 * the launcher's result, the scene and the pending states. Two tests go without Play: one builds
 * the result data directly, the other opens a match that is already over. The pending states
 * matter as much as the panel, since they decide whether a result can still be fetched later.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The rarer ways to a result, on one phone.</summary>
public sealed class ResultPresentationTests : IDisposable
{
    const string Result = "match/get-match-result.php";

    /// <summary>
    /// Names user 102 as the local player with rank 2, while the winner's row belongs to 101, who
    /// plays on this phone.
    /// </summary>
    const string WrongSide = """
        {"success":true,"match":{"match_id":77,"mode_key":"practice_duel"},
         "local_player":{"user_id":102,"seat_no":2,"rank":2},
         "players":[{"user_id":102,"seat_no":2,"rank":2},{"user_id":101,"seat_no":1,"rank":1,"is_winner":true}]}
        """;

    readonly Phone phone = new() { HasLauncher = true, Otherwise = _ => null };

    public void Dispose() => phone.Dispose();

    /// <summary>
    /// Without a panel the result scene stays unregistered and so cannot be loaded. The scene has
    /// to be registered before the match ends.
    /// </summary>
    GameplaySessionLauncher Play(bool hasPanel = true)
    {
        if (hasPanel) App.Scenes.Register(ResultScene.Entry);
        phone.Matched();
        phone.Open(Phone.Board);
        new Node("EventSystem").Add<InputRouter>();
        phone.Pass(1);
        phone.StartMatch();
        return Find.First<GameplaySessionLauncher>()!;
    }

    [Fact]
    public void A_practice_result_is_read_from_the_players_own_row()
    {
        phone.Matched();
        var data = GameplayResult.BuildGameplayResultData(Json.Read<BackendMatchResultResponse>(WrongSide)!);
        // Taking local_player at its word would give rank 2 and a defeat; the player's own row
        // gives rank 1. The reply has no room code, hence the dash.
        Assert.Equal(("Victory", 1, "-"), (data.title, data.localRank, data.roomCode));
    }

    [Fact]
    public void Without_a_panel_the_player_is_taken_home_and_the_match_stays_pending()
    {
        Play(hasPanel: false);
        phone.FinishMatch();
        phone.PassUntil(() =>
            App.Settings.GetText("LW_LEFT_MATCH_NOTICE_MESSAGE").Contains("still being confirmed"), 18);
        phone.PassUntil(() => App.Scenes.Active?.Name == Phone.Home, 2);
        // Going home must drop neither record, as the result is still unknown and the settlement
        // still owed.
        Assert.Equal(("77", "77"), (PendingMatchResultState.PendingMatchId, PendingSettlementState.PendingMatchId));
    }

    [Fact]
    public void Play_again_asks_the_lobby_for_the_same_entry()
    {
        // Tells where the match was entered from; it has to be stored before play, so that the
        // replay can lead to the same entry.
        App.Settings.SetText("LM_CLASSIC_ELITE_MATCH_SOURCE", "classic");
        App.Settings.SetText("LM_CLASSIC_ELITE_MATCH_SUBMODE", "duel");
        phone.Answer(Result, 200, WrongSide);
        Play();
        phone.FinishMatch();
        phone.Pass(10);
        Hand.Tap("Play Again");
        phone.PassUntil(() => App.Scenes.Active?.Name == Phone.Home, 2);
        Assert.Equal(1, App.Settings.GetInt("LM_CLASSIC_ELITE_MATCH_REPLAY_REQUESTED"));
        Assert.False(PendingMatchResultState.HasPendingResultOrSettlement);
    }

    /// <summary>
    /// With neither binder nor poll the result stays hidden and the launcher connected. Either one
    /// is enough to show it, and the launcher then disconnects.
    /// </summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    public void An_end_flow_held_back_leaves_the_result_to_binder_or_poll(bool binder, bool poll, bool shown)
    {
        phone.Answer(Result, 200, WrongSide);
        var launcher = Play();
        launcher.Settings = launcher.Settings with { PollBackendResultWhilePlaying = poll };
        if (binder) new Node("Binder").Add<MatchResultPopupBinder>();
        App.Scenes.Load(ResultScene.Entry.Name, SceneMode.Additive);
        // Holds back the launcher's own end flow, so that a result on screen can have come from
        // nowhere but the binder or the poll.
        launcher.Reconnect.IsHomeHandoffInProgress = true;
        phone.FinishMatch();
        phone.Pass(10);
        Assert.Equal((shown, !shown), (launcher.Result.IsFinalOnScreen, launcher.IsConnected));
        // Even a result that is shown leaves the match pending here and sends no settlement, since
        // the end flow did not run.
        Assert.Equal("77", PendingMatchResultState.PendingMatchId);
        Assert.Empty(phone.Sent("match/submit-settlement.php"));
    }

    [Fact]
    public void A_match_that_ended_before_the_player_came_shows_its_result()
    {
        // An ended match with "started" leads to its result; without it, StartVerdict would send
        // the player home as cancelled. The reply must be set before the board opens, which is why
        // Play is not used.
        phone.Answer(SessionReply.Path, 200, """{"code":"match_ended","started":true}""");
        phone.Answer(Result, 200, WrongSide);
        App.Scenes.Register(ResultScene.Entry);
        phone.Matched();
        phone.Open(Phone.Board);
        phone.PassUntil(() => Find.First<GameplaySessionLauncher>()!.Result.IsFinalOnScreen, 3);
    }
}
