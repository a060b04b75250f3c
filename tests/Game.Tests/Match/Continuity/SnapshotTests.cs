/*
 * Plays a paid match on a simulated phone and checks when copies of the board are saved, how a
 * fresh room takes one up, and that the copy of the ended match arrives. Play prepares board and
 * service, Recover runs a recovery to its end, and Read turns a sent save back into its request.
 * Saves are counted in phone.Sent, so the tests depend on exact times. The last copy is stored
 * with its player and outlives a restart.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The backend keeps a copy of a paid match, and its last one arrives in any case.</summary>
public sealed class SnapshotTests : IDisposable
{
    const string Save = "match/save-reconnect-snapshot.php", Acquire = "match/acquire-recovery-snapshot.php";
    const string Taken = """{"success":true}""";

    readonly Phone phone = new();
    ClassicEliteReconnectSnapshotService service = null!;

    public void Dispose() => phone.Dispose();

    static ClassicEliteReconnectSaveRequest Read(HttpRequest sent) =>
        Json.Read<ClassicEliteReconnectSaveRequest>(Phone.TextOf(sent))!;

    /// <summary>
    /// With started false the board stays as in a fresh room, which the failed recoveries need to
    /// show that nothing was changed.
    /// </summary>
    void Play(bool started = true)
    {
        phone.Answer(Save, 200, Taken);
        phone.Matched();
        phone.Open(Phone.Board);
        phone.Connect();
        if (started) phone.StartMatch();
        service = ClassicEliteReconnectSnapshotService.Ensure(new Node("Launcher"));
    }

    [Fact]
    public void A_quiet_board_is_saved_every_three_seconds_and_a_move_at_once()
    {
        Play();
        phone.Pass(10.5);
        // Saves fall at about 0, 3, 6 and 9 seconds. The next would be due at 12, so the fifth one
        // below can only come from the move.
        Assert.Equal(4, phone.Sent(Save).Length);
        phone.SetBoard(saved => saved.token_steps[0] = 9);
        phone.Pass(0.4);
        var last = Read(phone.Sent(Save)[4]);
        Assert.Equal((77, "Ref-77", "match_77", "lm_user_101", 9), (last.match_id, last.match_ref, last.room_name,
            last.photon_user_id, last.snapshot.token_steps[0]));
        // Even copies of an unchanged board get a version of their own.
        Assert.Equal(5, phone.Sent(Save).Select(sent => Read(sent).snapshot.state_version).Distinct().Count());
    }

    [Fact]
    public void Only_one_save_travels_at_a_time_and_a_lost_one_is_repeated_once()
    {
        Play();
        phone.Answer(Save, 200, null);
        phone.Pass(1);
        // Losing the focus asks for a save too, but the first is still on its way, so five such
        // moments add no request.
        for (var at = 0; at < 5; at++)
        {
            App.Frame.TellFocus(false);
            phone.Pass(1);
        }
        Assert.Single(phone.Sent(Save));
        phone.Answer(Save, 200, Taken);
        phone.Pass(6.5);
        // Three in all: the lost save and two after it, not one for each lost focus.
        Assert.Equal(3, phone.Sent(Save).Length);
    }

    [Fact]
    public void A_fresh_room_takes_up_the_board_and_saves_it_back_under_its_lease()
    {
        Play();
        phone.Pass(1);
        // A save the app made itself serves as the backend's copy, so it fits this match. The step
        // 33 makes it recognisable, and match_started 0 turns the board into that of a fresh room.
        var saved = Read(phone.Sent(Save)[0]).snapshot;
        saved.token_steps[2] = 33;
        phone.SetBoard(fresh => fresh.match_started = 0);
        phone.Requests.Clear();
        phone.Answer(Acquire, 200,
            $$"""{"success":true,"lease_token":"lease","recovery_generation":2,"snapshot":{{Json.Write(saved)}}}""");
        var ends = Recover();
        Assert.Equal([(true, "RECOVERY_APPLIED", false)], ends);
        Assert.Equal((33, 1, 2, 1), (phone.Match.GetSeatTokenStep(1, 2), phone.Match.MatchStarted,
            phone.Match.ReconnectRecoveryGeneration, phone.Match.ReconnectHydrationReady));
        phone.Pass(4);
        // The first save after the recovery carries the lease, the next one no longer does.
        Assert.Equal(["lease", ""], phone.Sent(Save).Take(2).Select(sent => Read(sent).lease_token));
    }

    /// <summary>
    /// Only the reply marked terminal ends the match for good. A copy of match 78, a cut reply and
    /// a gateway error fail with their own codes but leave it open.
    /// </summary>
    [Theory]
    [InlineData(409, """{"code":"MATCH_NOT_RECONNECTABLE","terminal":true}""", "MATCH_NOT_RECONNECTABLE", true)]
    [InlineData(200, """{"success":true,"snapshot":{"match_id":78}}""", "RECOVERY_SNAPSHOT_APPLY_FAILED", false)]
    [InlineData(200, """{"success":true,"snap""", "RECOVERY_INVALID_RESPONSE", false)]
    [InlineData(502, "", "RECOVERY_TRANSPORT_ERROR", false)]
    public void A_board_that_cannot_be_restored_is_left_alone(int status, string body, string code, bool isOver)
    {
        Play(started: false);
        phone.Answer(Acquire, status, body);
        Assert.Equal([(false, code, isOver)], Recover());
        Assert.Equal((0, 0), (phone.Match.MatchStarted, phone.Match.ReconnectHydrationReady));
        Assert.False(ClassicEliteReconnectSnapshotService.IsRecoveryInProgress);
    }

    [Fact]
    public void The_last_copy_arrives_once_over_failures_and_restarts_and_only_as_its_player()
    {
        Play();
        phone.Answer(Save, 500, "");
        phone.FinishMatch();
        ClassicEliteReconnectSnapshotService.QueueTerminalCheckpoint(phone.Match);
        phone.Pass(10);

        // At once, then after 3 and 5 seconds.
        Assert.Equal(3, phone.Sent(Save).Count(sent => Read(sent).snapshot.match_ended == 1));

        phone.SignIn(202);
        phone.KillAndOpen(Phone.Home);
        phone.Requests.Clear();
        phone.Pass(40);
        Assert.Empty(phone.Sent(Save));

        phone.SignIn(101);
        // The backend refuses the copy because the match is settled. That counts as the end too,
        // so 40 seconds bring one request and no repeat.
        phone.Answer(Save, 409, """{"success":false,"code":"MATCH_NOT_RECONNECTABLE","settlement_status":"settled"}""");
        phone.KillAndOpen(Phone.Home);
        phone.Pass(40);
        Assert.Equal("101", Assert.Single(phone.Sent(Save)).Headers["X-User-Id"]);
    }

    List<(bool, string, bool)> Recover()
    {
        var ends = new List<(bool, string, bool)>();
        // The ends are collected in a list, so a callback that came twice or not at all would
        // show.
        service.Run(service.RecoverFreshRoom(phone.Match, (ok, code, isOver) => ends.Add((ok, code, isOver))));
        phone.Pass(1);
        return ends;
    }
}
