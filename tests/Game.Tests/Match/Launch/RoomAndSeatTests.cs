/*
 * Writes session records to the settings, opens the board and checks which room, seat and user the
 * launcher makes of them. The order matters: Matched stores a complete match, single fields are
 * then overwritten, and Launch opens the board, where they are read. Free modes such as
 * practice_duel may fill gaps from other fields or from the signed-in user. A paid match with a
 * gap or contradiction is left for home instead.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The launcher joins the room, on the seat and as the user that the records name, or not at all.</summary>
public sealed class RoomAndSeatTests : IDisposable
{
    /// <summary>
    /// Prefix of the stored fields: with "MODE" it gives the key GAMEPLAY_SESSION_MODE.
    /// </summary>
    const string Stored = "GAMEPLAY_SESSION_";

    readonly Phone phone = new() { HasLauncher = true, Otherwise = _ => null };

    public void Dispose() => phone.Dispose();

    GameplaySessionLauncher Launch()
    {
        phone.Open(Phone.Board);
        var launcher = Find.First<GameplaySessionLauncher>()!;
        phone.Pass(1);
        return launcher;
    }

    /// <summary>
    /// Shows the order of the fallbacks: the trimmed session name, the room name, the match id
    /// behind LW_MATCH_, and last the match code behind LW_ROOM_.
    /// </summary>
    [Theory]
    [InlineData(" named ", "room", "88", "named")]
    [InlineData("", "room", "88", "room")]
    [InlineData("", "", "88", "LW_MATCH_88")]
    [InlineData("", "", "", "LW_ROOM_Q7")]
    public void An_older_record_finds_its_room_by_what_it_has(string session, string room, string id, string joined)
    {
        phone.Matched();
        (string Key, string Text)[] texts =
        [
            ("MODE", "practice_duel"), ("FUSION_SESSION_NAME", session), ("ROOM_NAME", room), ("MATCH_ID", id),
            ("MATCH_CODE", "Q7"),
        ];
        foreach (var (key, text) in texts) App.Settings.SetText(Stored + key, text);
        Assert.Equal((joined, true), (Launch().CurrentRoomName, LudoMatchState.Instance is not null));
    }

    [Fact]
    public void A_paid_match_without_its_room_is_played_in_no_other()
    {
        phone.Matched();
        // A blank session name counts as missing. The room name beside it would do for a practice
        // match, but a paid one must not use it, or the players could end up in different rooms.
        App.Settings.SetText(Stored + "FUSION_SESSION_NAME", " ");
        App.Settings.SetText(Stored + "ROOM_NAME", "room");
        phone.Open(Phone.Board);
        phone.PassUntil(() => App.Scenes.Active?.Name == Phone.Home, 3);
        Assert.False(GameplaySessionData.HasData);
    }

    [Fact]
    public void A_paid_match_that_names_two_seats_for_the_player_is_not_joined()
    {
        phone.Matched();
        // Changes the local seat alone, so it now contradicts the seat that the rest of the record
        // gives the player.
        GameplaySessionData.OverrideLocalSeatNo(2, "test");
        phone.Open(Phone.Board);
        // No runner may exist at all: the contradiction has to be found before a room is joined,
        // not after.
        Assert.Null(Find.First<RoomRunner>());
        Assert.StartsWith("Could not confirm match start.", App.Settings.GetText("LW_LEFT_MATCH_NOTICE_MESSAGE"));
        phone.PassUntil(() => App.Scenes.Active?.Name == Phone.Home, 3);
    }

    /// <summary>
    /// The stored id is trimmed and read as a number, so " 0042 " becomes 42. Negative, unreadable
    /// and empty ids give a paid match no user, while practice takes the signed-in user 101.
    /// </summary>
    [Theory]
    [InlineData("duel", " 0042 ", "lm_user_42")]
    [InlineData("duel", "-5", "")]
    [InlineData("duel", "abc", "")]
    [InlineData("duel", "", "")]
    [InlineData("practice_duel", "", "lm_user_101")]
    public void Only_a_free_match_falls_back_on_who_is_signed_in(string mode, string stored, string user)
    {
        phone.Matched();
        App.Settings.SetText(Stored + "MODE", mode);
        App.Settings.SetText(Stored + "LOCAL_USER_ID", stored);
        Assert.Equal(user, GameplaySessionLauncher.BuildStableNetworkUserId());
    }

    [Fact]
    public void Seats_that_the_backend_counts_from_zero_are_taken_one_further()
    {
        // Seats 1 and 0 become 2 and 1. The local player, stored with seat 1, must therefore sit
        // on seat 2, and his name must move with him.
        var match = TestMatch.Reply(2, mode: "practice_duel");
        (match.players[0].seat_no, match.players[1].seat_no, match.local_user_id) = (1, 0, "101");
        GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true, data = match });
        phone.Facts = new StoredMatch();
        Assert.Equal("Connected - Ready - Seat 2", Launch().Status);
        Assert.Equal("Name 1", phone.Match.GetSeatDisplayName(2));
    }

    /// <summary>
    /// A marker counts for the match it names: 77 spares the current match its ready call, 76 does
    /// not.
    /// </summary>
    [Theory]
    [InlineData("77", true)]
    [InlineData("76", false)]
    public void A_match_marked_as_running_needs_no_confirmation(string marked, bool isLive)
    {
        phone.Matched();
        LiveMarkers.PersistLiveReconnectMarkers(marked);
        Launch();
        Assert.Equal(isLive, GameplaySessionLauncher.IsBackendLiveConfirmedForCurrentMatch(" 77 "));
        Assert.Equal(isLive, phone.Sent("matchmaking/player-ready.php") is []);
        // A marker for another match is ignored but not erased.
        Assert.True(LiveMarkers.IsLive(marked));
    }

    /// <summary>
    /// The trimmed reference names the room; if it is empty, the run id 7 does.
    /// </summary>
    [Theory]
    [InlineData(" gc-77 ", "GlobalCombat_gc-77")]
    [InlineData("", "GlobalCombat_Run_7")]
    public void A_solo_run_begins_without_relay_or_backend(string reference, string room)
    {
        App.Settings.SetInt("GC_HAS_DATA", 1);
        App.Settings.SetInt("GC_RUN_ID", 7);
        App.Settings.SetText("GC_RUN_REF", reference);
        var launcher = Launch();
        Assert.Equal((room, "Connected - Ready - Seat 1"), (launcher.CurrentRoomName, launcher.Status));
        Assert.DoesNotContain(phone.Requests, request => request.Url.Contains("matchmaking"));
    }

    [Fact]
    public void Without_a_network_ready_is_said_in_pairs()
    {
        var times = new List<double>();
        phone.Answer("matchmaking/player-ready.php", _ =>
        {
            // Notes the time before throwing, so that failed attempts are counted too.
            times.Add(App.Clock.RealTime);
            throw new HttpRequestException("No connection");
        });
        phone.Matched();
        Launch();
        phone.Pass(1);
        // Three gaps need at least four attempts. Short, long, short means two attempts close
        // together, a longer pause, then two more, as at 0, 0.2, 0.8 and 1 second.
        Assert.Collection(times.Zip(times.Skip(1), (one, next) => next - one).Take(3),
            gap => Assert.InRange(gap, 0.15, 0.3), gap => Assert.InRange(gap, 0.5, 0.7),
            gap => Assert.InRange(gap, 0.15, 0.3));
    }
}
