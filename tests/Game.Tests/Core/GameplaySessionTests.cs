using System.Globalization;
using static System.FormattableString;

namespace LudoMivel.Game.Tests.CoreArea;

public sealed class GameplaySessionTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_paid_match_is_kept_as_sent_over_a_restart()
    {
        var reply = Replies.Paid(4);
        reply.data!.settlement =
            new() { submit_result_url = "https://backend.test/settle", settlement_token = "s3cret" };
        reply.data.players[0].seat_no = reply.data.local_seat_no = 3;
        reply.data.players[2].seat_no = 1;
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(reply));
        Assert.Equal("11", GameplaySessionData.GetLocalPlayer()?.user_id);

        app.Restart();
        Assert.True(GameplaySessionData.HasData && GameplaySessionData.UsesBackendAuthoritativeClassicEliteContract);
        Assert.Equal(("900", "room-900", 3, 4), (GameplaySessionData.MatchId, GameplaySessionData.NetworkSessionName,
            GameplaySessionData.LocalSeatNo, GameplaySessionData.MaxPlayers));
        Assert.Equal("s3cret", GameplaySessionData.SettlementToken);
        Assert.DoesNotContain(App.Settings.Keys, key => App.Settings.GetText(key) == "s3cret");
        Assert.Empty(GameplaySessionData.Players);

        GameplaySessionData.Clear();
        Assert.False(GameplaySessionData.HasData);
        Assert.Equal("", GameplaySessionData.SettlementToken);
        Assert.DoesNotContain(App.Settings.Keys, key => key.StartsWith("GAMEPLAY_SESSION_"));
    }

    [Fact]
    public void A_refused_match_leaves_the_old_one()
    {
        GameplaySessionData.LoadFromMatchmakingResponse(Replies.Paid());
        var broken = Replies.Paid();
        (broken.data!.match_id, broken.data.players[1].seat_no) = ("901", 1);
        Assert.False(GameplaySessionData.LoadFromMatchmakingResponse(broken));
        Assert.False(GameplaySessionData.LoadFromMatchmakingResponse(new() { success = true }));
        Assert.False(GameplaySessionData.LoadFromMatchmakingResponse(null));
        Assert.Equal("900", GameplaySessionData.MatchId);
        Assert.True(app.Log.Has(LogLevel.Error, "reason=duplicate_seat_1"));
    }

    // Each player as "seat/hint"; the local one comes first.
    [Theory]
    [InlineData("0/0 1/0", 0, 2, 1, "1 2")]
    [InlineData("1/0 0/0", 0, 2, 2, "2 1")]
    [InlineData("0/1 0/0", 0, 2, 2, "2 1")]
    [InlineData("1/0 2/1", 5, 2, 1, "1 2")]
    [InlineData("2/0 1/0", 0, 0, 2, "2 1")]
    [InlineData("0/0 2/0", 0, 2, 1, "0 2")]
    [InlineData("3/0 0/0 1/0 2/0", 0, 4, 4, "4 1 2 3")]
    [InlineData("0/-1", 2, 2, 2, "0")]
    [InlineData("", 9, 2, 4, "")]
    [InlineData("", 0, 2, 0, "")]
    public void Seats_of_free_matches_count_from_one(string sent, int localSeat, int seats, int local, string stored)
    {
        var reply = Replies.Free([.. sent.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(player => player.Split('/')).Select(pair => (int.Parse(pair[0]), int.Parse(pair[1], CultureInfo.InvariantCulture)))]);
        (reply.data!.local_seat_no, reply.data.max_players) = (localSeat, seats);
        Assert.True(GameplaySessionData.LoadFromMatchmakingResponse(reply));
        Assert.Equal(local, GameplaySessionData.LocalSeatNo);
        Assert.Equal(stored, string.Join(' ', GameplaySessionData.Players.Select(player => player.seat_no)));
    }

    [Theory]
    [InlineData("1,250.5", 0, 1250.5)]
    [InlineData("soon", 50, 50)]
    [InlineData("", -50, 0)]
    [InlineData("-3", 50, 0)]
    [InlineData("2.345", 0, 2.35)]
    public void Money_is_exact(string amount, int whole, double exact)
    {
        var reply = Replies.Paid();
        (reply.data!.entry_fee_amount, reply.data.entry_fee) = (amount, whole);
        GameplaySessionData.LoadFromMatchmakingResponse(reply);
        Assert.Equal((decimal)exact, GameplaySessionData.EntryFeeAmount);
        Assert.Equal(Invariant($"{exact:0.00}"), App.Settings.GetText("GAMEPLAY_SESSION_ENTRY_FEE_AMOUNT"));
    }

    [Theory]
    [InlineData("arena", 2, 0, 0, 12, 600)]
    [InlineData("practice_duel", 4, 0, 0, 12, 600)]
    [InlineData("practice_duel", 2, 0, 0, 12, 300)]
    [InlineData("arena", 4, 9, 60, 9, 60)]
    public void Clocks_have_defaults(string mode, int seats, int turn, int match, int storedTurn, int storedMatch)
    {
        GameplaySessionData.LoadFromMatchmakingResponse(new()
        {
            success = true,
            data = new() { mode = mode, max_players = seats, turn_time_seconds = turn, match_time_seconds = match },
        });
        Assert.Equal((storedTurn, storedMatch),
            (GameplaySessionData.TurnTimeSeconds, GameplaySessionData.MatchTimeSeconds));
    }

    [Theory]
    [InlineData(true, "shared", true, "shared 10.0.0.1 7000")]
    [InlineData(false, "", true, "dedicated 10.0.0.1 7000")]
    [InlineData(true, "", false, "shared  0")]
    [InlineData(false, "", false, "  0")]
    public void The_line_comes_from_the_transport_else_the_allocation(
        bool shared, string mode, bool allocated, string line)
    {
        var reply = Replies.Free();
        reply.data!.shared_mode = shared;
        reply.data.transport = mode == "" ? null : new() { mode = mode };
        reply.data.edgegap = allocated ? new() { ip = "10.0.0.1", port = 7000 } : null;
        GameplaySessionData.LoadFromMatchmakingResponse(reply);
        Assert.Equal(line, $"{App.Settings.GetText("GAMEPLAY_SESSION_TRANSPORT_MODE")} "
            + $"{App.Settings.GetText("GAMEPLAY_SESSION_SERVER_IP")} "
            + $"{App.Settings.GetInt("GAMEPLAY_SESSION_SERVER_PORT")}");
    }

    [Fact]
    public void The_platform_takes_its_share_of_the_shown_pool_only()
    {
        var reply = Replies.Paid();
        (reply.data!.prize_pool, reply.data.platform_fee) = (1000, 10);
        GameplaySessionData.LoadFromMatchmakingResponse(reply);
        Assert.Equal((900, 1000m), (GameplaySessionData.DisplayPrizePool, GameplaySessionData.DisplayPrizePoolAmount));
        GameplaySessionData.OverrideLocalSeatNo(0, "none");
        GameplaySessionData.OverrideLocalSeatNo(7, "kit");
        Assert.Equal(4, GameplaySessionData.LocalSeatNo);
    }
}
