/*
 * Plays the stretch between matchmaking and the first move, and breaks the relay, the backend or a
 * player on the way. A test sets its failure, calls Match and lets time pass. It then expects
 * either that Play still gets the match going or that AssertAtHome finds the player home with the
 * right notice. AssertRefunded adds the check on the money. The road is built anew for each test
 * case, because xUnit makes a new instance of the class for it.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A paid match starts when room and backend agree; else the player gets home and the fee back.</summary>
public sealed class PreStartTests : IDisposable
{
    const string Session = SessionReply.Path, Ready = "matchmaking/player-ready.php";
    const string Failed = "matchmaking/prestart-connect-failed.php";
    const string Cancelled = "Match cancelled. Your entry fee has been refunded.";

    readonly Road road = new("Amie", "Ba");

    RoadPlayer Amie => road["Amie"];
    RoadPlayer Ba => road["Ba"];
    /// <summary>
    /// Lists Amie's starts in the order they were made, repeats included: "Tcp Udp" is a move to
    /// the next transport, "Tcp Tcp" a second start on the same one.
    /// </summary>
    string Transports => string.Join(' ', Amie.Rooms.Starts.Select(start => start.Transport));

    public void Dispose() => road.Dispose();

    /// <summary>
    /// Waits for scene and notice together, then watches three more seconds so that a player who is
    /// pulled back out of home is noticed. No session, resume or result state may remain, and no
    /// request about a settlement or result may have been sent for a match that never began.
    /// </summary>
    void AssertAtHome(RoadPlayer player, string notice, double within)
    {
        road.PassUntil(() => player.Scene == Road.Home && player.Sees(notice), within, notice);
        road.Pass(3);
        Assert.Equal(Road.Home, player.Scene);
        Assert.False(player.Ask(() => GameplaySessionData.HasData || GameplayResumeState.HasPendingResume
            || PendingMatchResultState.HasPendingResultOrSettlement));
        Assert.DoesNotContain(player.Http.Sent, path => path.Contains("settlement") || path.Contains("result"));
    }

    /// <summary>
    /// Looks for both traces of a start that was called off: the report to the backend and the
    /// notice to the player.
    /// </summary>
    static void AssertNothingCalledOff(RoadPlayer player)
    {
        Assert.DoesNotContain(Failed, player.Http.Sent);
        Assert.False(player.HasRead("Match connection failed"));
    }

    void AssertRefunded()
    {
        Assert.Equal((1000, 1000), (Amie.Cash, Ba.Cash));
        road.AssertBooksBalance();
    }

    [Theory]
    [InlineData("Tcp")]
    [InlineData("Tcp Udp")]
    [InlineData("Tcp Udp WebSocketSecure")]
    public void The_first_transport_that_works_is_taken(string tried)
    {
        // Refuses every transport but the last one named. "Tcp Udp WebSocketSecure" refuses Tcp
        // and Udp, while "Tcp" refuses none.
        foreach (var refused in tried.Split(' ').SkipLast(1)) road.Relay.RefuseTransport(refused);
        road.Match();
        road.Play();
        Assert.Equal(tried, Transports);
        Assert.Empty(Amie.Errors);
    }

    [Fact]
    public void When_no_transport_works_both_go_home_with_their_money()
    {
        // Amie alone is cut off. Ba can reach the room, and goes home because the match is
        // cancelled.
        Amie.Rooms.IsDown = true;
        road.Match();
        AssertAtHome(Amie, "Match connection failed before gameplay started. Returning to lobby.", 5);
        AssertAtHome(Ba, Cancelled, 3);
        Assert.Equal("Tcp Udp WebSocketSecure", Transports);
        AssertRefunded();
    }

    [Fact]
    public void A_start_that_was_given_up_changes_nothing_when_it_arrives()
    {
        // Silence leaves a start hanging, where IsDown makes it fail.
        Amie.Rooms.IsSilent = true;
        road.Match();
        // Asks for a connection while the first start is still under way. This must not add a
        // start, so Tcp is still the single one after 17 seconds.
        Amie.Do(() => Find.First<GameplaySessionLauncher>()!.ConnectFromGameplaySessionButton());
        road.Pass(17);
        Assert.Equal("Tcp", Transports);
        road.Pass(2);
        Amie.Rooms.IsSilent = false;
        road.Play();
        // The Tcp start was given up before the silence ended. If its late arrival counted, there
        // would be a second runner or no Udp start.
        Assert.Equal(("Tcp Udp", 1), (Transports, Amie.Ask(() => Find.All<RoomRunner>().Count())));
    }

    [Fact]
    public void A_later_start_asks_for_a_new_ticket_and_none_is_written_down()
    {
        Amie.Rooms.IsSilent = true;
        road.Match();
        // Silence makes the starts run out one after another, so the third one comes without any
        // fault in the backend.
        road.PassUntil(() => Amie.Rooms.Starts.Count == 3, 40);
        Amie.Rooms.IsSilent = false;
        road.Play();
        var tickets = Amie.Rooms.Starts.ConvertAll(start => start.Ticket);
        // Compares the first ticket with the third; whether the second is new is left open.
        Assert.NotEqual(tickets[0], tickets[2]);
        var written = string.Concat(Amie.Log) + File.ReadAllText(Path.Combine(Amie.Folder, "settings.json"));
        Assert.All(tickets, ticket => Assert.DoesNotContain(ticket, written));
    }

    [Fact]
    public void Who_loses_the_room_while_another_is_awaited_comes_back_by_the_same_transport()
    {
        // Keeps Ba out, so that Amie is still waiting in the room when her link is cut.
        Ba.Rooms.IsSilent = true;
        road.Match();
        road.Pass(2);
        Amie.Rooms.Cut();
        road.PassUntil(() => Amie.Rooms.Starts.Count == 2, 8, "the way back");
        Ba.Rooms.IsSilent = false;
        road.Play();
        // A lost room is no sign of a bad transport, so the second start must repeat Tcp and not
        // move on to Udp.
        Assert.Equal("Tcp Tcp", Transports);
        AssertNothingCalledOff(Amie);
    }

    [Theory]
    [InlineData("duel", 0.3, "Amie", "Ba")]
    [InlineData("arena", 0, "Amie", "Ba", "Cee", "Dawda")]
    [InlineData("arena", 0.3, "Amie", "Ba", "Cee", "Dawda")]
    [InlineData("arena", 1, "Amie", "Ba", "Cee", "Dawda")]
    public void A_second_without_the_room_in_the_countdown_calls_nothing_off(string mode, double after,
        params string[] names)
    {
        using var table = new Road(names);
        foreach (var player in table.All) player.PlaysByItself = true;
        table.Match(mode);
        // Waits until the match is on record as started; "after" then places the one-second outage
        // at 0, 0.3 or 1 second past that point.
        table.PassUntil(() => table.LastMatch.StartedAt != null, 10);
        table.Pass(after);
        table["Ba"].Rooms.IsDown = true;
        table.Pass(1);
        table["Ba"].Rooms.IsDown = false;

        // A move from every seat, Ba's included, proves that the match really got going after the
        // outage.
        table.PassUntil(() => table.Seats.TrueForAll(seat => seat.Moves > 0), 60, "a move of everybody");
        AssertNothingCalledOff(table["Ba"]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_waits_more_than_a_minute_for_an_opponent(bool wasReady)
    {
        // In the first case Ba never gets into the room; in the second he is killed once the match
        // is on record as started. The wait must end the same way in both.
        Ba.Rooms.IsSilent = !wasReady;
        road.Match();
        if (wasReady) road.PassUntil(() => road.LastMatch.StartedAt != null, 3);
        Ba.Kill();
        // Amie must still be on the board after 58 seconds and at home within four more, which
        // puts the limit at about a minute.
        road.Pass(58);
        Assert.Equal(Road.Board, Amie.Scene);
        AssertAtHome(Amie, "Connection interrupted. Returning to Home. Check your wallet and match history for the "
            + "confirmed outcome.", 4);
        Assert.Single(Amie.Http.Sent, Failed);
        AssertRefunded();
    }

    [Fact]
    public void Whose_opponent_has_quit_out_of_the_rooms_reach_waits_for_nobody()
    {
        road.Match();
        road.PassUntil(() => road.LastMatch.StartedAt != null, 5);
        // With her rooms down, Amie's quit cannot travel through the room, so Ba has to be
        // released by way of the backend.
        Amie.Rooms.IsDown = true;
        road.Pass(2);
        Amie.Tap("BackButton");
        road.Pass(0.3);
        Amie.Tap("ConfirmQuitButton");
        road.PassUntil(() => Ba.ResultOf(road.LastMatch.Id) == "Refund", 20, "the refund");
        AssertRefunded();
    }

    [Theory]
    [InlineData(HttpFault.ServerError)]
    [InlineData(HttpFault.Silence)]
    [InlineData(HttpFault.NoConnection)]
    [InlineData(HttpFault.HalfReply)]
    void Two_players_in_the_room_wait_for_the_backend(HttpFault fault)
    {
        // Fails both the poll and the ready call, since either could bring the backend's word that
        // the match may start.
        foreach (var player in road.All)
            player.Http.FaultOf = path => path is Session or Ready ? fault : HttpFault.None;
        road.Match();
        road.Pass(15);
        // Both seats are ready in the room, yet neither countdown nor match may have begun:
        // agreement in the room does not replace the backend's consent.
        Assert.All(road.All, player => Assert.True(player.Ask(() =>
            LudoMatchState.Instance is { MatchStarted: 0, CountdownActive: 0 } match
            && match.AreRequiredSeatsReadyForPreStartSync())));
        foreach (var player in road.All) player.Http.FaultOf = _ => HttpFault.None;
        road.Play();
    }

    /// <summary>
    /// The first reply carries its own message, which is shown as it stands. The second has just a
    /// code, so the standard notice appears.
    /// </summary>
    [Theory]
    [InlineData(409, """{"cancelled":true,"message":"The table is closed."}""", "The table is closed.")]
    [InlineData(200, """{"code":"match_not_found"}""", Cancelled)]
    public void The_backend_can_send_the_player_home(int status, string body, string notice)
    {
        Amie.Http.Answers[Session] = (status, body);
        road.Match();
        AssertAtHome(Amie, notice, 4);
        // The backend called the match off itself, so no failed connection may be reported to it.
        Assert.DoesNotContain(Failed, Amie.Http.Sent);
    }

    [Fact]
    public void A_start_that_cannot_be_confirmed_is_not_forgotten()
    {
        // Says that the match is live but not that it can be rejoined, which StartVerdict takes as
        // unconfirmed. The player goes home without the match being reported as failed.
        Amie.Http.Answers[Session] = (200, """{"success":true,"started":true,"lifecycle_state":"live"}""");
        road.Match();
        road.PassUntil(() => Amie.Sees("Could not confirm match start. If the match did not start, the backend will "
            + "refund the entry automatically."), 4);
        Assert.DoesNotContain(Failed, Amie.Http.Sent);
        // With the canned reply gone the match can be played out, and Amie must still learn its
        // result.
        Amie.Http.Answers.Clear();
        road.Finish();
        road.AssertToldResult(Amie);
    }

    [Fact]
    public void A_failed_start_leaves_an_older_match_its_settlement()
    {
        Amie.Rooms.IsSilent = true;
        road.Match();
        Amie.Do(() =>
        {
            // Stores a settlement for match 900, which is not the one being started. Leaving the
            // failed start must clear its own state and keep this.
            PendingSettlementState.SetPending("900", "{}", "match/submit-settlement.php", "key");
            Find.First<GameplaySessionLauncher>()!.Exit.RouteBackendPreStartUnknownToHome("test");
        });
        Assert.Equal("900", Amie.Ask(() => PendingSettlementState.PendingMatchId));
    }
}
