/*
 * Tests the match against the app around it: stored session data, scenes, settings and the
 * backend. The constructor puts a memory network into a static property after the app is made, and
 * Dispose ends the app. The first test lets a scene build the match from what was stored
 * beforehand, the second reads solo runs from their stores, and the third seats players at a
 * MatchTable while the app fetches a picture.
 */
using LudoMivel.Rooms;

namespace LudoMivel.Game.Tests.MatchArea;

public sealed class OwnMatchTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>
    /// The network is static and xUnit makes a new instance for each test, so no test inherits the
    /// rooms of another.
    /// </summary>
    public OwnMatchTests() => RoomRunner.Network = new MemoryNetwork(new AppTime());

    [Fact]
    public void The_match_on_the_screen_reads_the_stored_match_and_serves_the_app()
    {
        var reply = TestMatch.Reply(2, matchSeconds: 2);
        (reply.local_user_id, reply.local_player_id, reply.local_seat_no) = ("102", "102", 2);
        reply.players[1].is_local = true;
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = reply }));
        ModeEntryGameplayHandoff.MarkReadyForGameplay();
        BackendStartGate.BackendLiveConfirmedMatchId = "77";

        // Nothing hands this match its facts, as MatchPeer does, so the stores must be filled
        // before the scene creates it.
        var match =
            App.Scenes.Show("Play", _ => new Node("Match").Add<LudoMatchState>()).Roots[0].Get<LudoMatchState>()!;
        var runner = match.Node.Add<RoomRunner>();
        runner.StartRoom(new() { Room = TestMatch.Room, SinglePlayer = true });
        app.Step(3);
        Assert.Equal((match, LudoMatchState.MATCH_MODE_DUEL), (LudoMatchState.Instance, match.MatchMode));

        // No MatchPeer acts here, so one program registers both seats, with the seat number as
        // player number.
        for (var seat = 1; seat <= 2; seat++)
        {
            match.RPC_RegisterSeatPresence(seat, seat, "", TestMatch.UserOn(seat));
            match.RPC_ReportSeatReady(seat, seat, TestMatch.UserOn(seat));
        }
        app.Step(240);
        Assert.Equal((1, false), (match.MatchStarted, ModeEntryGameplayHandoff.ShouldBypassGameplayWaiting));
        match.RPC_RequestQuitMatch(1, 1);
        app.Step(40);
        Assert.Equal("77", PendingMatchResultState.PendingMatchId);

        // One step after the runner is destroyed the static instance must be gone, while the match
        // still held here answers 0 instead of throwing.
        runner.Destroy();
        app.Step();
        Assert.Null(LudoMatchState.Instance);
        Assert.Equal(0, match.GetTurnTimeLeftSeconds());
    }

    [Fact]
    public void A_solo_run_says_what_it_lacks()
    {
        var contest = new StoredSoloContest();
        Assert.Equal((false, false), (contest.HasGlobalCombatRun, contest.HasLocalCupRun));
        Assert.Equal("solo_run_identity_missing", contest.GetStartupGap(localCup: false));
        // With an empty token the run exists but its identity is missing. Each gap filled below
        // uncovers the next: first the token, then the prize label, then none.
        LocalCupSessionData.SaveRun(5, 6, "", 30);
        Assert.True(contest.HasLocalCupRun);
        Assert.Equal("local_cup_identity_missing", contest.GetStartupGap(localCup: true));
        LocalCupSessionData.SaveRun(5, 6, "token", 30);
        Assert.Equal("local_cup_hud_missing_prize_pool_", contest.GetStartupGap(localCup: true));
        App.Settings.SetText("LocalCupPrizePoolLabel", "D 500");
        Assert.Equal(("", 30), (contest.GetStartupGap(localCup: true), contest.TurnLimit));
        // The status is recognised despite the spaces around it.
        App.Settings.SetText("LocalCupStatus", " SUBMITTED ");
        Assert.False(contest.HasLocalCupRun);
    }

    [Theory]
    [InlineData(64, "Avatar")]
    [InlineData(5000, "Avatars/avatar_3")]
    public void A_player_shows_a_picture_of_bearable_size_or_one_of_ours(int side, string shown)
    {
        var picture = Texture.Paint(side, 1, (_, _) => Color.White).ToPng();
        app.Backend.Answer = _ => new(200, picture, []);
        var reply = TestMatch.Reply(2);
        (reply.players[0].avatar_id, reply.players[0].avatar_url) = ("avatar_3", "https://pictures.test/a.png");
        var table = new MatchTable(new RepliedMatch(reply));
        table.Join(1);
        // Our own picture shows at once, and the download can replace it only after the app has
        // stepped.
        Assert.Equal("Avatars/avatar_3", table.Held.GetSeatAvatarSprite(1)?.Name);
        app.Step(2);
        Assert.Equal(shown, table.Held.GetSeatAvatarSprite(1)?.Name);
        // The seat was asked for its picture twice, yet only one request went out.
        Assert.Single(app.Backend.Requests);
        Assert.Null(table.Held.GetSeatAvatarSprite(2));
    }

    public void Dispose() => app.Dispose();
}
