/*
 * Marks a match result as pending, opens Home and checks how often the backend is asked and which
 * panels land in phone.Results. PendingMatchResultState carries the match from scene to scene
 * until its result was shown, given up or dropped. The canned answers decide the course: a
 * finished result is shown once, an unfinished or broken one is asked for again. PanelReadyAt
 * delays the panel, which separates a fetched result from one the player has seen.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Home shows the result of a match whose end the player has not seen.</summary>
public sealed class ResultRecoveryTests : IDisposable
{
    const string Result = "match/get-match-result.php";
    /// <summary>
    /// Two members without the braces around them, to be set into a reply after "success". Rank 2
    /// in a duel makes the title "Defeat".
    /// </summary>
    const string Match = """ "match":{"match_id":77,"mode_key":"duel"},"local_player":{"rank":2} """;

    readonly Phone phone = new();

    public void Dispose() => phone.Dispose();

    void Open() => phone.Open(Phone.Home);

    [Fact]
    public void An_unfinished_result_is_asked_for_again_with_growing_pauses_and_never_shown()
    {
        phone.Answer(Result, 200, $$"""{"success":true,"settlement_pending":true,{{Match}}}""");
        PendingMatchResultState.SetPending("77");
        Open();
        phone.Pass(15);
        // About 10 requests in the first 15 seconds, then only some 25 to 30 in the next 185: the
        // pauses grow but stay bounded.
        Assert.InRange(phone.Sent(Result).Length, 9, 11);
        phone.Pass(185);
        Assert.InRange(phone.Sent(Result).Length, 35, 40);
        Assert.Empty(phone.Results);

        phone.Answer(Result, 200, $$"""{"success":true,{{Match}}}""");
        phone.Pass(11);
        Assert.Equal("Defeat", Assert.Single(phone.Results).title);
        // Another minute shows that the panel does not come back once it was shown.
        phone.Pass(60);
        Assert.Single(phone.Results);
    }

    /// <summary>
    /// A server error, a reply cut off in the middle and no reply at all say nothing about the
    /// match, so it has to stay pending.
    /// </summary>
    [Theory]
    [InlineData(500, "")]
    [InlineData(200, "{\"success\":tr")]
    [InlineData(0, null)]
    public void A_backend_in_trouble_is_asked_again(int status, string? body)
    {
        phone.Answer(Result, status, body);
        PendingMatchResultState.SetPending("77");
        Open();
        phone.Pass(5);
        phone.Answer(Result, 200, $$"""{"success":true,{{Match}}}""");
        phone.Pass(15);
        Assert.Single(phone.Results);
    }

    [Fact]
    public void A_result_that_never_comes_is_given_up()
    {
        phone.Answer(Result, 404, """{"success":false,"code":"match_result_not_found"}""");
        PendingMatchResultState.SetPending("77");
        Open();
        // The match is given up within 330 seconds. The quiet minute after that proves that the
        // asking has stopped as well, not just that the flag is gone.
        phone.Pass(330);
        Assert.False(PendingMatchResultState.HasPendingResult);
        phone.Requests.Clear();
        phone.Pass(60);
        Assert.Empty(phone.Requests);
    }

    [Fact]
    public void Only_a_result_that_was_on_the_screen_is_held_back_after_leaving()
    {
        phone.Answer(Result, 200, $$"""{"success":true,{{Match}}}""");
        PendingMatchResultState.SetPending("77");
        // The panel is ready after 3 seconds and the test waits 4, so this result was really on
        // the screen and may be held back later.
        phone.PanelReadyAt = 3;
        Open();
        phone.Pass(4);
        Assert.Single(phone.Results);

        // The player has seen it, and comes home from another scene.
        LudoMivelMatchResultRecoverySuppressor.SuppressForSceneReturn();
        phone.GoTo(Phone.Home);
        phone.Pass(20);
        Assert.False(PendingMatchResultState.HasPendingResult);

        // Another match ended unseen, and a solo run was left in between.
        PendingMatchResultState.SetPending("78");
        // The same call as above, but 78 has not been shown. It must stay pending, or the player
        // would miss the result for good.
        LudoMivelMatchResultRecoverySuppressor.SuppressForSceneReturn();
        // Drops the requests for 77, so that the single one counted below belongs to 78.
        phone.Requests.Clear();
        phone.GoTo(Phone.Home);
        Assert.True(PendingMatchResultState.HasPendingResult);
        App.Frame.TellFocus(true);
        phone.Pass(1);
        Assert.Single(phone.Sent(Result));
    }

    [Fact]
    public void Leaving_the_result_ends_the_match_and_a_replay_starts_home_anew()
    {
        phone.Answer(Result, 200, $$"""{"success":true,{{Match}}}""");
        App.Settings.SetText("LM_CLASSIC_ELITE_MATCH_SOURCE", "classic");
        App.Settings.SetText("LM_CLASSIC_ELITE_MATCH_SUBMODE", "duel");
        PendingMatchResultState.SetPending("77");
        phone.Matched();
        Open();
        phone.Pass(1);
        // Home is replaced by Home, so the name would not tell them apart; only another scene
        // object proves a new start.
        var scene = App.Scenes.Active;
        phone.PlayAgain();
        phone.Pass(1);
        Assert.NotSame(scene, App.Scenes.Active);
        Assert.Equal(1, App.Settings.GetInt("LM_CLASSIC_ELITE_MATCH_REPLAY_REQUESTED"));
        // Both have to be gone before the new Home looks, or it would show the old result a second
        // time.
        Assert.False(PendingMatchResultState.HasPendingResult || GameplaySessionData.HasData);
        Assert.Single(phone.Results);
    }

    [Fact]
    public void A_result_is_dropped_when_the_player_has_gone_on_while_it_was_fetched()
    {
        // The function runs while the request is under way, so the player goes on after the
        // question was sent and before the answer is there.
        phone.Answer(Result, _ =>
        {
            MatchExit.MakeRoomForNewMatch();
            return new(200, $$"""{"success":true,{{Match}}}""");
        });
        PendingMatchResultState.SetPending("77");
        Open();
        phone.Pass(3);
        Assert.Empty(phone.Results);
    }

    [Fact]
    public void One_that_made_room_while_its_panel_was_loading_comes_later_and_once()
    {
        phone.Answer(Result, 200, $$"""{"success":true,{{Match}}}""");
        PendingMatchResultState.SetPending("77");
        phone.PanelReadyAt = 3;
        Open();
        phone.Pass(2);
        // At 2 seconds the panel is still loading, as it is ready at 3. The result therefore does
        // not count as seen and has to come later.
        MatchExit.MakeRoomForNewMatch();
        phone.Pass(8);
        Assert.Single(phone.Results);
    }

    [Fact]
    public void The_way_back_into_another_match_stays_open()
    {
        phone.Answer(Result, 200, """{"success":false,"code":"match_not_finished"}""");
        // The ticket belongs to match 78 and the pending result to 77. The answer that 77 is not
        // finished must leave the other match's ticket alone.
        GameplayResumeState.MarkPending(Phone.Board, "78", 1, 100);
        PendingMatchResultState.SetPending("77");
        Open();
        phone.Pass(3);
        Assert.True(GameplayResumeState.HasPendingResume);
    }

    /// <summary>
    /// Amounts lose empty decimals: "100.00" becomes 100 and "12.50" stays. A refund of "0.00" is
    /// none, while a real one outweighs the ranking. Rank 0 puts the player 5th, behind the four
    /// listed. The words about equal scores appear where the player's 42 meets the 42 of seat 3.
    /// </summary>
    [Theory]
    [InlineData("arena", """ "rank":2,"is_winner":true,"prize_amount":"12.50" """,
        "Victory", "You finished 2nd place", "Prize Won", "D 12.50")]
    [InlineData("arena", """ "rank":0 """, "Match Completed", "You finished 5th place", "Reward", "D 0")]
    [InlineData("duel", """ "rank":2,"refund_amount":"0.00" """, "Defeat", "Better luck next round", "Reward", "D 0")]
    [InlineData("duel", """ "rank":2,"score":42 """, "Defeat", "Equal scores: your opponent reached theirs first",
        "Reward", "D 0")]
    [InlineData("duel", """ "rank":1,"score":42,"is_winner":true,"prize_amount":"18" """, "Victory",
        "Equal scores: you reached yours first", "Prize Won", "D 18")]
    [InlineData("arena", """ "rank":3,"score":42 """, "Match Completed",
        "You finished 3rd place. Of equal scores, the one reached first ranks higher.", "Reward", "D 0")]
    [InlineData("duel", """ "refund_amount":"100.00","refund_reason":"Nobody came" """,
        "Match Cancelled", "Nobody came", "Refund", "D 100")]
    public void The_backends_result_in_words(string mode, string local, string title, string subtitle, string label,
        string value)
    {
        phone.Answer(Result, 200, $$"""
            {"success":true,"match":{"match_id":77,"mode_key":"{{mode}}","reward_currency_code":"GMD"},
             "local_player":{ {{local}} },
             "players":[{"seat_no":3,"score":42},{"rank":1},{"rank":2},{"rank":3}]}
            """);
        PendingMatchResultState.SetPending("77");
        Open();
        phone.Pass(1);
        var result = Assert.Single(phone.Results);
        Assert.Equal((title, subtitle, label, value, "-"),
            (result.title, result.subtitle, result.prizeLabel, result.prizeValue, result.roomCode));
        // Seat 3 comes first in the reply but has neither rank nor name. It moves behind ranks 1
        // to 3 as number 4 and is named after its seat.
        Assert.Equal((4, "Player 3"), (result.rankingRows[3].rank, result.rankingRows[3].playerName));
    }
}
