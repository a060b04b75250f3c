/*
 * Checks how Home brings a player back into an interrupted match. The constructor leaves a stored
 * match and a resume ticket for match 77. When Home opens, it asks the session endpoint,
 * ResumeVerdict sorts the reply, and the verdict decides which records stay and whether the board,
 * Login or Home with a notice follows. Unclear replies are retried behind the banner until a time
 * window ends, after which a button offers another try. A test must set its replies before Open,
 * since Open starts the resume.
 */
using System.Text.Json.Nodes;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class MatchResumeTests : AtHome
{
    const string Session = SessionReply.Path, Removed = LeftMatchHomeNotice.RemovedForSkips;
    const string Refunded = "Match cancelled. Your entry fee has been refunded.";
    const string Live = """{"success":true,"started":true,"reconnectable":true,"lifecycle_state":"live"}""";

    /// <summary>
    /// Runs before each case. The match must be stored before the ticket is written for it, and the
    /// result endpoint answers "settlement_pending" so that a finished match stays pending instead
    /// of opening its result.
    /// </summary>
    public MatchResumeTests()
    {
        phone.Matched();
        MatchExit.ResumeThroughHome(Phone.Board, "77", seat: 1, secondsLeft: 200);
        phone.Answer("match/get-match-result.php", 200, """{"success":false,"code":"settlement_pending"}""");
    }

    /// <summary>A reply with the match of <see cref="Phone.Matched"/> in it.</summary>
    static string WithMatch(string reply, string joinStatus = "joined")
    {
        // The 123 seconds and "fresh-key" are markers: finding them in the session data later
        // proves that the backend's description was taken over.
        var match = TestMatch.Reply(2, matchSeconds: 123);
        (match.local_user_id, match.local_player_id, match.local_seat_no) = ("101", "101", 1);
        (match.players[0].is_local, match.players[0].join_status) = (true, joinStatus);
        match.settlement = new() { settlement_token = "fresh-key" };
        // The match is put into a parsed copy of the reply, so the same match can be combined with
        // any flags or status.
        var whole = JsonNode.Parse(reply)!;
        whole["data"] = JsonNode.Parse(Json.Write(match));
        return whole.ToJsonString();
    }

    /// <summary>
    /// Several signals compete here. 401 beats "cancelled", and a 500 spoils even a complete live
    /// match, yet a 500 that says "cancelled" is final. MATCH_ENDED means MatchOver if the match
    /// had started and a refund if it had not. A join status is trimmed and compared without case,
    /// so " KICKED " costs the seat although the reply says live. The cut at 200 characters makes
    /// broken JSON.
    /// </summary>
    public static TheoryData<int, string, ResumeResult, string?> Replies => new()
    {
        { 200, WithMatch(Live), ResumeResult.Success, null },
        { 200, WithMatch(Live, " KICKED "), ResumeResult.SeatLeft, Removed },
        { 200, """{"success":true,"lifecycle_state":"prestart_connect"}""", ResumeResult.PreStart, null },
        { 200, """{"success":true}""", ResumeResult.PreStart, null },
        { 200, """{"success":true,"started":true,"terminal":true}""", ResumeResult.MatchOver, null },
        { 200, """{"success":true,"started":true,"refunded":true}""", ResumeResult.MatchOver, null },
        { 200, """{"success":true,"next_action":"return_home"}""", ResumeResult.PreStartTerminal, Refunded },
        { 500, """{"cancelled":true,"message":"Nobody came."}""", ResumeResult.PreStartTerminal, "Nobody came." },
        { 200, """{"code":"MATCH_ENDED","started":true}""", ResumeResult.MatchOver, null },
        { 200, """{"code":"MATCH_ENDED"}""", ResumeResult.PreStartTerminal, Refunded },
        { 200, """{"code":"player_disconnected_skips"}""", ResumeResult.SeatLeft, Removed },
        { 409, """{"code":"seat_left"}""", ResumeResult.TransientError, null },
        { 200, """{"code":"busy"}""", ResumeResult.TransientError, null },
        { 500, WithMatch(Live), ResumeResult.TransientError, null },
        { 200, WithMatch(Live)[..200], ResumeResult.TransientError, null },
        { 200, "", ResumeResult.TransientError, null },
        { 401, """{"cancelled":true}""", ResumeResult.AuthFailed, null },
    };

    [Theory, MemberData(nameof(Replies))]
    public void EachReplyHasItsVerdictAndLeavesTheRecordsAccordingly(int status, string body, ResumeResult verdict,
        string? notice)
    {
        // The verdict is first checked alone, then the same reply goes through Home, so a failure
        // shows whether sorting or acting on it went wrong.
        Assert.Equal(verdict, ResumeVerdict.Of(new(MatchmakingResponse.Read(body), status)));
        phone.Answer(Session, status, body);
        Open();
        phone.Pass(1);

        // Success and TransientError keep both ticket and match data. AuthFailed keeps just the
        // ticket, so that the player can resume after a new login; the other verdicts drop both.
        var goesOn = verdict is ResumeResult.Success or ResumeResult.TransientError;
        Assert.Equal((goesOn || verdict == ResumeResult.AuthFailed, goesOn),
            (GameplayResumeState.HasPendingResume, GameplaySessionData.HasData));
        Assert.Equal(verdict == ResumeResult.MatchOver ? "77" : "", PendingMatchResultState.PendingMatchId);
        Assert.Equal(verdict == ResumeResult.MatchOver, phone.Sent("match/get-match-result.php").Length > 0);
        // Without a card this is null, which equals the null notice of the cases that must stay
        // silent.
        Assert.Equal(notice, Find.Active("MatchLeftCard")?.FindBelow("Message")!.Get<Label>()!.Text);
        Assert.Equal(verdict == ResumeResult.TransientError, Banner.IsShown);
        Assert.Equal(verdict != ResumeResult.AuthFailed, AuthService.HasStoredSession);
        Assert.Equal(verdict switch
        {
            ResumeResult.Success => Phone.Board,
            ResumeResult.AuthFailed => Login,
            _ => Phone.Home,
        }, Scene);
    }

    [Fact]
    public void TheBannerPromisesNoMatchThatThreeMissedTurnsMayHaveEnded()
    {
        phone.Answer(Session, 500, "");
        Open();
        // Six seconds before three turns have passed the banner may still promise the match. Ten
        // more seconds lead four past that limit, where the promise must be gone.
        phone.Pass(MatchClocks.Turn * 3 - 6);
        Assert.True(Hand.Sees("Reconnect quickly to stay in the match."));
        phone.Pass(10);
        Assert.True(Hand.Sees("3 missed turns end your match. Its result is shown once you are back online."));
    }

    [Fact]
    public void AnOlderResultIsShownFirstAndDoesNotCostTheWayBack()
    {
        // Match 76 has a result waiting while the ticket is for 77. Home must hold the resume back
        // while that result is open, then carry on by itself once Back closes it.
        PendingMatchResultState.SetPending("76");
        phone.Answer("match/get-match-result.php", 200,
            """{"success":true,"match":{"match_id":76,"mode_key":"duel"},"local_player":{"rank":2}}""");
        phone.Answer(Session, 200, WithMatch(Live));
        Open();
        phone.PassUntil(() => LudoMivelAAAResultPanelPresenter.IsVisible, 10);
        phone.Pass(2);
        Assert.Equal(Phone.Home, Scene);
        Hand.Back();
        phone.Pass(2);
        Assert.Equal(Phone.Board, Scene);
    }

    [Fact]
    public void ALiveMatchIsRejoinedAsTheBackendDescribesItOnceTheLineIsBack()
    {
        // Status 0 without a body plays a dead line, as the banner's title confirms.
        phone.Answer(Session, 0, null);
        Open();
        phone.Pass(8);
        Assert.Equal("Network disconnected", TextAt("ReconnectTitle"));
        Assert.False(Hand.Try(() => Hand.Tap("PracticeButton")));

        phone.Answer(Session, 200, WithMatch(Live));
        phone.PassUntil(() => TextAt("ReconnectTitle") == "Connection restored", 8);
        // The count is taken at the moment of success. Regaining focus right after it must not
        // send one more request while the board is being opened.
        var asked = phone.Sent(Session).Length;
        App.Frame.TellFocus(true);
        phone.Pass(0.6);

        Assert.Equal((Phone.Board, false, asked), (Scene, Banner.IsShown, phone.Sent(Session).Length));
        Assert.Equal((123, "fresh-key"), (GameplaySessionData.MatchTimeSeconds, GameplaySessionData.SettlementToken));
        Assert.True(LiveMarkers.IsLive("77") && ModeEntryGameplayHandoff.IsAlreadyLiveResume);
        var request = phone.Sent(Session)[0];
        Assert.Equal(("match_id=77", "Bearer token-101"), (Phone.TextOf(request), request.Headers["Authorization"]));
        // The settlement token must not appear in a log line.
        Assert.DoesNotContain(phone.Log.Lines, line => line.Text.Contains("fresh-key"));
    }

    [Theory]
    [InlineData(500, "")]
    [InlineData(0, null)]
    [InlineData(200, Live)]
    public void AWindowThatRunsOutKeepsTheTicketForAnotherTry(int status, string? body)
    {
        // The third case says the match is live but carries no match data, so it cannot be opened
        // and is retried like a failure.
        phone.Answer(Session, status, body);
        Open();
        // Still trying at 55 seconds and stopped at 70, so the window closes in between. The
        // bounds on the requests prove that it retries, but not on every frame.
        phone.Pass(55);
        Assert.True(IsResuming);
        phone.Pass(15);
        Assert.False(IsResuming || Banner.IsShown);
        Assert.InRange(phone.Sent(Session).Length, 5, 40);
        Assert.True(GameplayResumeState.CanResumeNow() && GameplaySessionData.HasData);

        // The kept ticket and data let the button start anew, without reopening the app.
        phone.Answer(Session, 200, WithMatch(Live));
        Hand.Tap("Rejoin your match");
        phone.PassUntil(() => Scene == Phone.Board, 2);
    }

    [Fact]
    public void AnOfferToRejoinGoesByItselfOnceTheMatchIsKnownToBeOver()
    {
        phone.Answer(Session, 0, null);
        Open();
        // This is well past the window, so the loop has ended and just the button is left.
        phone.Pass(90);
        Assert.True(Hand.Sees("Rejoin your match"));

        phone.Answer(Session, 200, """{"success":true,"started":true,"terminal":true}""");
        // Nobody taps it: the offer itself must keep asking in the background, learn that the
        // match is over, store the pending result and then take itself away.
        phone.PassUntil(() => PendingMatchResultState.PendingMatchId == "77", 25);
        phone.Pass(1);
        Assert.False(Hand.Sees("Rejoin your match"));
    }

    [Fact]
    public void FocusStartsNoSecondLoop()
    {
        phone.Answer(Session, 0, null);
        Open();
        // The loop ends with the focus gained, and half of the calls report a gain. A resume
        // already under way has to ignore them all, which leaves a single request.
        for (var i = 0; i < 200; i++) App.Frame.TellFocus(i % 2 == 1);
        phone.Pass(1);
        Assert.Single(phone.Sent(Session));
    }

    [Theory]
    [InlineData("blank match id")]
    [InlineData("left on purpose")]
    [InlineData("result pending")]
    [InlineData("seat lost")]
    [InlineData("too late")]
    public void TheStoredRecordsAloneCanDropATicket(string why)
    {
        // The exit is marked before the ticket is written, so writing a ticket must not lift the
        // pause.
        if (why == "left on purpose") GameplayHomeExitGuard.MarkIntentionalExit();
        GameplayResumeState.MarkPending(Phone.Board, why == "blank match id" ? " " : "77", 1, 200);
        if (why == "result pending") PendingMatchResultState.SetPending("77");
        if (why == "seat lost") App.Settings.SetInt("resume_seat_left", 1);
        // The ticket was written with 200 seconds left, so after 321 it can no longer be used.
        if (why == "too late") App.Clock.WallShift = TimeSpan.FromSeconds(321);
        Open();

        // These cases are settled without the network, which is why even the first request is
        // missing.
        Assert.Empty(phone.Sent(Session));
        Assert.False(GameplayResumeState.HasPendingResume || Banner.IsShown || Hand.Sees("RejoinButton"));
        Assert.Equal((Phone.Home, true), (Scene, AuthService.HasStoredSession));
        Assert.Equal(why == "seat lost", Hand.Sees(Removed));
        // A ticket that came too late turns into a pending result, so the player still learns how
        // the match ended.
        Assert.Equal(why is "result pending" or "too late", PendingMatchResultState.HasPendingResult);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ANewRunEndsThePauseAfterALeftMatch(bool isLocalCup)
    {
        // Without a new run this pause would hold Home back for seconds; saving either kind of run
        // must end it at once, so that the new run can be resumed.
        GameplayHomeExitGuard.MarkIntentionalExit();
        if (isLocalCup) LocalCupSessionData.SaveRun(1, 2, "token", 30);
        else GlobalCombatSessionData.Save(Json.Read<GlobalCombatSessionResponse>(
            """{"success":true,"event":{"event_id":1},"entry":{"entry_id":1},"run":{"run_id":2}}"""));

        Assert.False(GameplayHomeExitGuard.ShouldSkipHomeResume());
    }

    [Fact]
    public void ATicketWithoutASessionLeadsToTheLogin()
    {
        AuthService.ClearAuthState();
        Open();
        phone.Pass(0.2);
        // The ticket outlives the trip to the login, as no request was made that could have judged
        // it.
        Assert.Equal((Login, true, false), (Scene, GameplayResumeState.HasPendingResume, Banner.IsShown));
        Assert.Empty(phone.Sent(Session));
    }

    [Fact]
    public void AnotherAccountsTicketWaitsForItsOwner()
    {
        phone.Answer(Session, 200, WithMatch(Live));
        // The ticket was written while account 101 was signed in. For 202 it must stay unseen and
        // unused, but not be deleted, because its owner still needs it below.
        phone.SignIn(202);
        Open();
        phone.Pass(3);
        Assert.Empty(phone.Sent(Session));
        Assert.False(Banner.IsShown || Hand.Sees("RejoinButton"));

        phone.Kill();
        phone.SignIn(101);
        Open();
        phone.PassUntil(() => Scene == Phone.Board, 2);
    }
}
