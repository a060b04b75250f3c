/*
 * Covers the reconnect window when the backend, polled for the match, gives a verdict, gives
 * nothing usable, or says the match is live. Poll prepares the first two cases: a solo run loses
 * its runner, then its data gives way to that of match 77. The tests then advance simulated time
 * and check the scene, the ticket, the stored result and the notice. The last test opens its own
 * short window and follows the rejoin through to the check for the player's seat.
 */
using static LudoMivel.Game.Tests.LauncherPhone;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The window that a solo run opened, when a running match has taken the run's place.</summary>
public sealed class ReconnectPollTests : IDisposable
{
    readonly LauncherPhone device = new();

    Phone Phone => device.Phone;

    public void Dispose() => device.Dispose();

    /// <summary>
    /// The order matters: the run must exist for its loss to open the window, and its data must be
    /// cleared before match 77 is stored, or a solo run would still be on record. The answer is set
    /// last, before time moves on.
    /// </summary>
    void Poll(int status, string? body)
    {
        device.StartRun(Contest.LocalCup);
        device.Lose(forGood: false);
        LocalCupSessionData.Clear();
        Phone.Matched();
        LiveMarkers.PersistLiveReconnectMarkers("77");
        GameplayResumeState.MarkPending(Phone.Board, "77", 1, 200);
        Phone.Answer(SessionReply.Path, status, body);
    }

    /// <summary>
    /// A 401 is the one row that signs the player out, and it keeps the ticket. The others drop the
    /// ticket, and only "match_ended" leaves a result to collect.
    /// </summary>
    [Theory]
    [InlineData(401, "", "LoginScene", "", "")]
    [InlineData(200, """{"code":"match_ended"}""", Phone.Home, "77", "")]
    [InlineData(403, """{"code":"seat_left"}""", Phone.Home, "", LeftMatchHomeNotice.RemovedForSkips)]
    [InlineData(200, "kicked", Phone.Home, "", "You were removed from the match. You can join another game now.")]
    [InlineData(409, """{"cancelled":true,"message":"Called off."}""", Phone.Home, "", "Called off.")]
    public void A_verdict_closes_the_way_back(int status, string body, string scene, string result, string notice)
    {
        // Attribute arguments must be constants, so "kicked" stands in the row and is turned into
        // a full live reply here.
        Poll(status, body == "kicked" ? Live(body) : body);
        Phone.PassUntil(() => Shown == scene, atMost: 2);
        Assert.Equal((status == 401, false), (GameplayResumeState.HasPendingResume, GameplaySessionData.HasData));
        Assert.Equal((result, status != 401), (PendingMatchResultState.PendingMatchId, AuthService.IsSignedIn));
        // A row without a notice checks that the card itself is absent.
        Assert.Equal(notice != "", Hand.Sees(notice == "" ? "MatchLeftCard" : notice));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(90)]
    public void A_window_that_runs_out_keeps_the_ticket_and_no_reply_is_stored(float timeout)
    {
        // The JSON breaks off in the middle of a key, so it holds no verdict although the status
        // is 200.
        Poll(200, """{"settlement_token":"match-secret","da""");
        Launcher.Settings = Launcher.Settings with { ReconnectTimeout = timeout };
        Phone.Pass(59);
        // About one request a second: 55 to 59 of them in 59 seconds.
        Assert.InRange(Phone.Sent(SessionReply.Path).Length, 55, 59);
        // Home is due within 63 seconds for both settings, so a timeout of 90 does not stretch the
        // window beyond a minute.
        Phone.PassUntil(() => Shown == Phone.Home, atMost: 4);
        Assert.True(GameplayResumeState.CanResumeNow() && GameplaySessionData.HasData);
        Assert.DoesNotContain("match-secret", Phone.PlainFile);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_live_match_is_rejoined_and_its_seat_must_come_back_in_three_seconds(bool seatComes)
    {
        var seating = TestMatch.Reply(2);
        // With "999" the first seat belongs to someone else, so the player rejoins a match that
        // has no place for them.
        seating.players[0].user_id = seatComes ? "101" : "999";
        Phone.Facts = new RepliedMatch(seating) { IsLive = true };
        device.Rejoin();
        Launcher.Connection.CleanupRunner();
        Launcher.Reconnect.Window.Open(0.3f);
        Phone.Answer(SessionReply.Path, 200, Live());
        Phone.Pass(0.1);
        Phone.PassUntil(() => LaunchedMatch.Board is not null, atMost: 2);
        Phone.SetBoard(saved =>
        {
            (saved.match_started, saved.match_time_left_seconds, saved.turn_time_left_seconds) = (1, 200, 100);
            saved.seat_user_ids = [seating.players[0].user_id, "102", "", ""];
        });
        // From here on the backend gives no verdict, so a missing seat leads home with the ticket
        // kept. Four seconds pass, one more than the seat is given.
        Phone.Answer(SessionReply.Path, 500, "");
        Phone.Pass(4);
        Assert.Equal(seatComes ? Phone.Board : Phone.Home, Shown);
        Assert.True(GameplayResumeState.CanResumeNow());
        Assert.Equal(!seatComes, IsBannerUp);
    }
}
