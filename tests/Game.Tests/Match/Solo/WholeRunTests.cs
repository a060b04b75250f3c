/*
 * Contest runs are played here by a whole app, the player Amie, against the operator. A test
 * starts a run through RunRoad, lets the road's clock pass, and sets faults on Amie's HTTP side to
 * cut off chosen requests. It then compares the score and state that the operator holds in Run
 * with the Board that the app played, and often with what the player was told. Order matters: a
 * fault has to be set before the moves it should hide, and values of a live app have to be read
 * before Kill. One test puts two players on a duel instead, to show that leftovers of a contest
 * don't reach it.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>Whole apps play contest runs against the real operator.</summary>
public sealed class WholeRunTests
{
    /// <summary>
    /// These have to be constants because the InlineData attributes below take them. The same text
    /// picks the contest for RunRoad, names it to the operator in Close and is stored as
    /// contest_mode.
    /// </summary>
    const string Cup = "local_cup", Combat = "global_combat", MivelCup = "mivel_cup";

    [Theory, InlineData(Cup), InlineData(Combat)]
    public void A_run_is_played_to_its_rank_and_leaves_nothing_behind(string mode)
    {
        using var solo = new RunRoad(mode);
        solo.Start();
        solo.PlayToResult();

        Assert.Equal((RunState.Submitted, solo.Board.Score), (solo.Run.State, solo.Run.Score));
        Assert.Equal($"{solo.Run.Score}", solo.Result!.Value.Score);
        // Accepts #1 to #11; #0, #12 and a missing # fail.
        Assert.Matches("^#([1-9]|1[01])$", solo.Result!.Value.Rank);
        solo.Road.Pass(2);
        solo.Amie.Tap("Home");
        solo.Road.Pass(5);
        Assert.True(solo.Amie.IsAtRest, solo.Road.Story());
        // Read from disk after the app has come to rest, since a checkpoint is rightly stored
        // while a run is under way. The token is looked for in the log as well as in the settings.
        var stored = File.ReadAllText(Path.Combine(solo.Amie.Folder, "settings.json"));
        Assert.DoesNotContain("LM_SOLO_CP", stored);
        Assert.DoesNotContain(solo.Run.Token, stored + string.Concat(solo.Amie.Log));
        Assert.Empty(solo.Amie.Errors);
    }

    /// <summary>
    /// In the first two cases the tap comes 0.3 after home appears and must be ignored, whether the
    /// result left by itself or was tapped away. At 0.6 the same tap must open the history, so the
    /// guard has to end between the two.
    /// </summary>
    [Theory, InlineData(true, 0.3, false), InlineData(false, 0.3, false), InlineData(false, 0.6, true)]
    public void A_tap_that_was_meant_for_a_result_does_nothing_at_home(bool leavesByItself, double later, bool opens)
    {
        using var solo = new RunRoad(Cup);
        solo.Start();
        solo.PlayToResult();
        solo.Road.Pass(2);
        if (!leavesByItself) solo.Amie.Tap("Home");
        // The limit of 25 has to cover the case without a tap, where the result screen stays until
        // it leaves by itself.
        solo.Road.PassUntil(() => solo.Amie.Scene == Road.Home, 25, "home");
        solo.Road.Pass(later);
        solo.Amie.Tap("ReferenceNavHistory");
        solo.Road.Pass(1);
        Assert.Equal(opens, solo.Amie.Ask(() => App.Scenes.Find(SceneNames.History) is not null));
    }

    [Fact]
    public void Who_leaves_a_result_before_the_board_is_at_rest_is_not_told_to_wait_for_one()
    {
        using var solo = new RunRoad(Cup);
        solo.Start();
        solo.PlayToResult();
        // As on the way home, here long enough for the board.
        solo.Amie.Do(LocalCupSessionData.Clear);
        solo.Road.Pass(5);
        Assert.DoesNotContain(solo.Amie.Log, line => line.Contains("Shown: Processing"));
    }

    [Fact]
    public void A_run_that_comes_back_before_home_has_fetched_the_players_face_shows_it()
    {
        using var solo = new RunRoad(Cup);
        solo.Start();
        solo.PlayUntilConfirmed(2);
        var asked = 0;
        // The counter moves for get_profile.php alone, as && stops at other paths. The first such
        // request sees 0 > 0 and is answered; the second sees 1 > 0 and gets silence, as do those
        // after it. The board must therefore find the face without a later reply.
        solo.Amie.Http.FaultOf = path =>
            path.EndsWith("get_profile.php") && asked++ > 0 ? HttpFault.Silence : HttpFault.None;
        solo.Amie.Open();
        solo.Road.PassUntil(() => solo.IsPlaying, 30, "the restored board");
        Assert.StartsWith("Avatars/avatar_",
            solo.Amie.Ask(() => LudoMatchState.Instance!.GetSeatAvatarSprite(1)!.Name));
    }

    [Theory, InlineData(Cup, true), InlineData(Combat, true), InlineData(Cup, false), InlineData(Combat, false)]
    [InlineData(MivelCup, true)]
    public void A_run_goes_on_from_its_last_checkpoint(string mode, bool isKilled)
    {
        using var solo = new RunRoad(mode);
        solo.Start();
        solo.PlayUntilConfirmed(5);
        solo.Amie.Http.Fault = HttpFault.NoConnection;
        // The board has to get ahead of the operator, or the restored board could not be told from
        // the abandoned one.
        solo.Road.PassUntil(() => solo.Board.Moves > solo.Confirmed.MoveNumber, 10, "a move that nobody hears of");
        if (isKilled) solo.Amie.Kill();
        else solo.Road.PassUntil(() => solo.Amie.Scene == Road.Home, 30, "home");
        // Taken once the app is dead or back at home, with the line still cut, so this is the
        // checkpoint to go on from.
        var confirmed = solo.Confirmed;
        // Nobody may move on the restored board before it is compared; play is switched on again
        // after that.
        solo.Amie.PlaysByItself = false;
        solo.Road.Pass(10);
        solo.Amie.Http.Fault = HttpFault.None;
        // An app that wasn't killed is not opened here: it has to return to the board by itself
        // once the line is back.
        if (isKilled) solo.Amie.Open();

        solo.Road.PassUntil(() => solo.IsPlaying, 30, "the restored board");
        // Moves that went unheard are dropped. With move 5 confirmed and move 6 on the old board,
        // the new one stands at 5 with the score of 5.
        Assert.Equal((confirmed.MoveNumber, confirmed.ScoreSoFar), solo.Board);
        solo.Amie.PlaysByItself = true;
        solo.PlayToResult();
        // Single fails if there is a second run, so the old one must have been continued and not
        // replaced.
        Assert.Equal((RunState.Submitted, solo.Board.Score), (Assert.Single(solo.Runs).State, solo.Run.Score));
    }

    [Theory, InlineData(Cup, true), InlineData(Combat, true), InlineData(Cup, false), InlineData(Combat, false)]
    public void A_run_whose_first_moves_nobody_heard_of_begins_again_with_the_line(string mode, bool isKilled)
    {
        using var solo = new RunRoad(mode);
        // Play waits until the line is cut. Otherwise a first move could be confirmed, and this
        // would be the case of the test above.
        solo.Start(plays: false);
        solo.Amie.Http.Fault = HttpFault.NoConnection;
        solo.Amie.PlaysByItself = true;
        solo.Road.PassUntil(() => solo.Board.Moves > 0, 20, "a move that nobody hears of");
        if (isKilled) solo.Amie.Kill();
        else solo.Road.PassUntil(() => solo.Amie.Scene == Road.Home, 30, "home");
        solo.Road.Pass(10);
        solo.Amie.Http.Fault = HttpFault.None;
        if (isKilled) solo.Amie.Open();

        solo.Road.PassUntil(() => solo.IsPlaying, 15, "the board");
        solo.PlayToResult();
        Assert.Equal((RunState.Submitted, solo.Board.Score), (Assert.Single(solo.Runs).State, solo.Run.Score));
    }

    [Theory, InlineData(Cup), InlineData(Combat)]
    public void A_finished_run_outlasts_the_app_and_the_sign_in(string mode)
    {
        using var solo = new RunRoad(mode);
        solo.Start();
        // The lost line leaves the player signed in, while the Unauthorized reply signs the player
        // out. Both must keep the finished score.
        solo.PlayToLastTurn(mode == Cup ? HttpFault.NoConnection : HttpFault.Unauthorized);
        var score = solo.Board.Score;
        solo.Road.Pass(5);
        Assert.Equal((RunState.Active, mode == Combat), (solo.Run.State, solo.Amie.IsSignedOut));

        solo.Amie.Http.Fault = HttpFault.None;
        solo.Amie.SignIn("Amie");
        solo.Amie.Open();
        solo.Road.PassUntil(() => solo.Amie.HasRead($"score of {score} has been submitted"), 20, "the news");
        Assert.Equal((RunState.Submitted, score), (solo.Run.State, solo.Run.Score));
    }

    [Theory, InlineData(Cup, "Primary"), InlineData(Combat, "Retry Submit")]
    public void A_run_that_is_slept_through_ends_and_its_failed_submit_can_be_tried_again(string mode, string retry)
    {
        using var solo = new RunRoad(mode);
        solo.Start();
        solo.PlayUntilConfirmed(2);
        solo.Amie.PlaysByItself = false;
        // Just the submits fail. Checkpoints still get through, so the run reaches its end in the
        // normal way.
        solo.Amie.Http.FaultOf = path => path.Contains("/submit-") ? HttpFault.ServerError : HttpFault.None;
        // Nobody moves any more, so the turns have to run out one by one; hence the long limit.
        solo.Road.PassUntil(() => solo.Amie.Ask(() => UnsentRuns.Any), 240, "the last skip");
        solo.Road.Pass(4);
        solo.Amie.Http.FaultOf = _ => HttpFault.None;
        solo.Amie.Tap(retry);

        solo.PlayToResult();
        Assert.Equal((RunState.Submitted, solo.Board.Score), (solo.Run.State, solo.Run.Score));
    }

    [Fact]
    public void A_run_without_a_single_move_is_followed_to_its_end_and_not_called_a_quit()
    {
        using var solo = new RunRoad(Combat);
        solo.Start(plays: false);
        solo.PlayToResult();
        solo.Road.Pass(1);

        Assert.Equal((RunState.Submitted, 0), (solo.Run.State, solo.Run.Score));
        Assert.DoesNotContain(solo.Amie.Log, line => line.Contains("[TurnEvents] An event was"));
        Assert.True(solo.Amie.Sees("No move was confirmed, so this tournament run was submitted as score 0."));
    }

    [Theory, InlineData(Cup), InlineData(Combat)]
    public void Turns_left_with_every_token_home_earn_their_bonus(string mode)
    {
        using var solo = new RunRoad(mode);
        solo.StartThrowingHigh();
        solo.PlayToResult();

        var left = solo.Amie.Ask(() => LudoMatchState.Instance!.GetSoloContestMovesLeftForUi());
        // Zero is shut out, as the sum below would then hold without a bonus.
        Assert.InRange(left, 1, 29);
        // A turn left is worth 57 points: a board of 300 with 4 turns left gives 300 + 228 = 528.
        Assert.Equal((solo.Board.Score + 57 * left, "#1"), (solo.Run.Score, solo.Result!.Value.Rank));
    }

    /// <summary>The third is cut off for its last move too, so that the operator never sees the board end.</summary>
    [Theory, InlineData(Cup, false), InlineData(Combat, false), InlineData(Cup, true)]
    public void A_finished_run_that_is_still_unsent_when_its_event_closes_counts_as_far_as_it_is_known(
        string mode, bool isCutOff)
    {
        using var solo = new RunRoad(mode);
        var amie = solo.Amie;
        solo.StartThrowingHigh();
        amie.Http.FaultOf = path => path.Contains("/submit-") ? HttpFault.NoConnection : HttpFault.None;
        if (isCutOff)
        {
            // Four tokens of 57 steps make 228, so at 222 or more at most 6 steps are missing and
            // one throw may end the board. The line has to be cut before that throw.
            solo.Road.PassUntil(() => amie.Ask(() =>
                Enumerable.Range(0, 4).Sum(token => LudoMatchState.Instance!.GetSeatTokenStep(1, token)) >= 4 * 57 - 6),
                200, "the last move");
            // Replaces the rule for submits and takes in the checkpoints too, so the last move
            // stays unknown to the operator.
            amie.Http.FaultOf = path => path.StartsWith("local-cup/") ? HttpFault.NoConnection : HttpFault.None;
        }
        solo.Road.PassUntil(() => amie.Ask(() => UnsentRuns.Any), 200, "the last turn");
        // Needs the live board, so it comes before Kill.
        var due = solo.Board.Score + 57 * amie.Ask(() => LudoMatchState.Instance!.GetSoloContestMovesLeftForUi());
        solo.Road.Pass(5);
        amie.Kill();
        solo.Get<SoloRuns>().Close(mode, solo.Run.EventId);

        Assert.Equal(isCutOff ? solo.Confirmed.ScoreSoFar : due, solo.Run.Score);
        // Guards the cut-off case: if the confirmed score happened to equal the full one, the test
        // would prove nothing. In the other cases the two must be equal.
        Assert.NotEqual(isCutOff, solo.Run.Score == due);
        amie.Http.FaultOf = _ => HttpFault.None;
        amie.Open();
        solo.Road.PassUntil(() => amie.HasRead(isCutOff ? $"its confirmed score of {solo.Run.Score}"
            : $"score of {due} has been submitted"), 20, "what was counted");
        Assert.False(amie.Ask(() => UnsentRuns.Any));
    }

    /// <summary>
    /// With 0 moves there is nothing to count and the entry is given back; with 3 the confirmed
    /// score stands. The finished cases reach the closed event through a retried submit, the others
    /// while the board is still open.
    /// </summary>
    [Theory, InlineData(Cup, 0, false), InlineData(Combat, 3, false), InlineData(Cup, 0, true), InlineData(Combat, 0, true)]
    public void A_run_whose_event_has_closed_says_what_counts_and_cannot_be_sent_again(
        string mode, int moves, bool isFinished)
    {
        using var solo = new RunRoad(mode);
        var (road, amie) = (solo.Road, solo.Amie);
        solo.Start(plays: moves > 0);
        solo.PlayUntilConfirmed(moves);
        amie.PlaysByItself = false;
        if (isFinished)
        {
            amie.Http.FaultOf = path => path.Contains("/submit-") ? HttpFault.ServerError : HttpFault.None;
            road.PassUntil(() => amie.Ask(() => UnsentRuns.Any), 400, "the last skip");
            road.Pass(4);
            amie.Http.FaultOf = _ => HttpFault.None;
        }
        solo.Get<SoloRuns>().Close(mode, solo.Run.EventId);
        if (isFinished) amie.Tap(mode == Cup ? "Primary" : "Retry Submit");

        var words = moves == 0 ? "The event was over before this run could count. A paid entry is given back."
            : $"This run has ended. It counts with its confirmed score of {solo.Confirmed.ScoreSoFar}.";
        road.PassUntil(() => amie.Sees(words), 30, words);
        road.Pass(1);
        if (isFinished) amie.Tap("Back Home");
        road.PassUntil(() => amie.IsAtRest && !amie.Ask(() => UnsentRuns.Any), 10, "rest");
    }

    [Fact]
    public void A_score_that_is_refused_without_end_is_given_up_and_told()
    {
        using var solo = new RunRoad(Cup);
        solo.Get<Script>().Add(new("local-cup/submit-run.php")
        {
            Times = 1000,
            Undone = true,
            Status = 409,
            Fields = new() { ["success"] = false, ["code"] = "EVENT_PAUSED", ["message"] = "Event closed." },
        });
        solo.Start();
        solo.Road.PassUntil(() => solo.Amie.Ask(() => UnsentRuns.Any), 200, "the last turn");
        solo.Amie.Kill();
        solo.Amie.Open();
        solo.Road.PassUntil(() => solo.Amie.HasRead("was not accepted."), 900, "the end of it");
        // Counted after the run was given up, so that Skip leaves just the requests of the next 60
        // to be searched for another submit.
        var sent = solo.Amie.Http.Sent.Count;
        Assert.False(solo.Amie.Ask(() => UnsentRuns.Any));
        solo.Road.Pass(60);
        Assert.DoesNotContain(solo.Amie.Http.Sent.Skip(sent), path => path.Contains("submit-run"));
    }

    [Fact]
    public void A_board_that_waits_and_a_run_that_is_stored_are_nothing_to_the_next_duel()
    {
        using var road = new Road("Amie", "Ba");
        road["Amie"].Open();
        // Both stores are filled with the same event 1 and run 2, as if a combat run stood at move
        // 9 when the duel is sought.
        road["Amie"].Do(() =>
        {
            LudoMivelGlobalCombatRunState.Save(new() { event_id = "1" }, new() { run_id = "2" }, "", "3");
            LudoMivelSoloContestRestoreHandoff.Save(
                new() { contest_mode = Combat, event_id = 1, entry_id = 3, run_id = 2, move_number = 9 });
        });
        road.Match();
        road.Play();
        road.PassUntil(() => road.Seats.All(seat => seat.Moves > 0), 30, "a move of each");
        Assert.False(road["Amie"].Ask(() => LudoMatchState.Instance!.IsGlobalCombatRuleSetActive));
    }

    /// <summary>
    /// Seeds 1, 2 and 3 already cover the three contests, since the test picks one by seed % 3:
    /// Combat, MivelCup and Cup.
    /// </summary>
    public static TheoryData<int> Seeds =>
        Environment.GetEnvironmentVariable("LUDOMIVEL_SEEDS") is null ? [1, 2, 3] : RandomFaultsTests.Seeds;

    [Theory, MemberData(nameof(Seeds))]
    public void Under_random_faults_an_entry_is_paid_once_and_its_run_counted_once(int seed)
    {
        HttpFault[] faults =
        [
            HttpFault.ServerError, HttpFault.Silence, HttpFault.NoConnection, HttpFault.LostReply, HttpFault.HalfReply,
        ];
        // The faults and the loop draw from this one sequence, so an added or moved call to Next
        // changes what a seed plays.
        var random = new Random(seed);
        using var solo = new RunRoad((seed % 3) switch { 0 => Cup, 1 => Combat, _ => MivelCup });
        var (road, amie) = (solo.Road, solo.Amie);
        // With the free entries gone the next one costs the fee. Funds and run count are noted
        // after this and before the app opens.
        solo.SpendFreeEntries();
        var (before, free) = (solo.Funds, solo.Runs.Count);
        // The free runs are in the list already, so a new one must have been added before its
        // state means anything.
        bool IsCounted() => solo.Runs.Count > free && solo.Run.State != RunState.Active;

        amie.PlaysByItself = true;
        amie.Open();
        // One request in eight fails, with one of the five kinds, so a given kind hits about one
        // in 40.
        amie.Http.FaultOf = _ => random.Next(8) == 0 ? faults[random.Next(faults.Length)] : HttpFault.None;
        // idle counts the rounds in a row at home and falls to 0 elsewhere. After a board the
        // rounds give 0, 1, 2, and tapping begins at 2, which leaves the app one round to go back
        // to a run by itself.
        for (var (end, idle) = (road.Now + 900, 1); !IsCounted(); idle = amie.Scene == Road.Home ? idle + 1 : 0)
        {
            if (road.Now > end) Assert.Fail(solo.Story);
            if (idle > 1 && !amie.Ask(() => UnsentRuns.Any)) solo.TapOn();
            if (random.Next(45) == 0) amie.Open();
            // A whole outage begins with a chance of 1 in 50 per round and ends with 1 in 8, so it
            // lasts about 8 rounds. It comes on top of the single faults from FaultOf.
            if (random.Next(amie.Http.Fault == HttpFault.None ? 50 : 8) == 0)
                amie.Http.Fault = amie.Http.Fault == HttpFault.None ? HttpFault.NoConnection : HttpFault.None;
            if (amie.Ask(() => UnsentRuns.Any) && random.Next(10) == 0) amie.Open();
            road.Pass(1);
        }
        var counted = solo.Run;
        (amie.Http.Fault, amie.Http.FaultOf) = (HttpFault.None, _ => HttpFault.None);
        amie.Open();
        road.Pass(10);

        // A second entry would make free + 2 runs. The next line catches a fee that was taken
        // twice, or not at all.
        Assert.Equal((free + 1, counted), (solo.Runs.Count, solo.Run));
        Assert.Equal(solo.Fee, before - solo.Funds);
        // Faults may cost the player moves that went unconfirmed, so the exact score is open, but
        // it may not fall below the last checkpoint.
        Assert.InRange(solo.Run.Score, solo.Confirmed.ScoreSoFar, int.MaxValue);
        Assert.True(amie.IsAtRest && !amie.Ask(() => UnsentRuns.Any), road.Story());
        road.AssertBooksBalance();
    }
}
