namespace LudoMivel.Game.Tests;

/// <summary>From the entry to the board, or back to the wallet.</summary>
public sealed class SearchTests
{
    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void Everybody_lands_on_the_board_with_the_same_match(string mode, params string[] names)
    {
        using var road = new Road(names);
        road.Match(mode, fee: 25);

        var match = $"{road.LastMatch.Id}";
        Assert.All(road.All, (player, at) => Assert.Equal((match, at + 1, 975m),
            (player.Ask(() => GameplaySessionData.MatchId), player.Ask(() => GameplaySessionData.LocalSeatNo),
                player.Cash)));
    }

    [Theory]
    [InlineData(0, "Amie", "arena", "Amie", "Ba", "Cee", "Dawda")]
    [InlineData(0, "Dawda", "arena", "Amie", "Ba", "Cee", "Dawda")]
    [InlineData(2, "Cee", "arena", "Amie", "Ba", "Cee", "Dawda")]
    [InlineData(0, "Amie", "duel", "Amie", "Ba")]
    [InlineData(2, "Ba", "duel", "Amie", "Ba")]
    public void Killed_between_live_and_the_first_turn_a_player_comes_back(double after, string killed, string mode,
        params string[] names)
    {
        using var road = new Road(names);
        foreach (var player in road.All) player.PlaysByItself = true;
        road.Match(mode);
        road.PassUntil(() => road.LastMatch.StartedAt != null, 10);
        road.Pass(after);
        road[killed].Kill();
        road.Pass(5);
        road[killed].Open();

        road.PassUntil(() => road.Seats.TrueForAll(seat => seat.Moves > 1), 60, "a move of everybody");
    }

    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void Ready_killed_and_back_while_another_is_still_awaited_a_player_plays(string mode, params string[] names)
    {
        using var road = new Road(names);
        foreach (var player in road.All) player.PlaysByItself = true;
        road["Ba"].Http.FaultOf = path => path.Contains("player-ready") ? HttpFault.ServerError : HttpFault.None;
        road.Match(mode);
        road.PassUntil(() => road.SeatOf(road["Amie"]).ReadyAt != null, 10);
        road["Amie"].Open();
        road.Pass(5);
        road["Ba"].Http.FaultOf = _ => HttpFault.None;

        road.PassUntil(() => road.Seats.TrueForAll(seat => seat.Moves > 1), 60, "a move of everybody");
    }

    [Fact]
    public void A_live_match_that_all_lose_before_its_first_turn_is_soon_refunded()
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        road.PassUntil(() => road.LastMatch.StartedAt != null, 10);
        foreach (var player in road.All) player.Kill();
        road.Relay.EndRoom(road.LastMatch.Room, "");
        foreach (var player in road.All) player.Open();

        road.PassUntil(() => road.IsOver, 20);
        Assert.All(road.All, player => Assert.Equal(1000, player.Cash));
    }

    [Fact]
    public void Killed_in_the_search_a_player_is_told_of_the_refund_once()
    {
        const string Told = "Your match did not start. Any entry fee you paid has been refunded.";
        using var road = new Road("Amie");
        road["Amie"].Search();
        road.Pass(2);
        road["Amie"].Open();
        road.Pass(1);
        Assert.Equal((true, 1000), (road["Amie"].Sees(Told), road["Amie"].Cash));

        road["Amie"].Open();
        road.Pass(1);
        Assert.False(road["Amie"].Sees(Told));
    }

    [Fact]
    public void Having_just_left_one_match_a_player_still_comes_back_into_the_next()
    {
        using var road = new Road("Amie", "Ba");
        road["Amie"].Open();
        road["Amie"].Do(() => GameplayHomeExitGuard.MarkIntentionalExit(30));
        road.Match();
        road.Play();
        road["Amie"].Open();

        road.PassUntil(() => road["Amie"].IsInRunningMatch, 10, "the way back");
    }

    [Fact]
    public void A_search_that_finds_nobody_is_refunded_after_twenty_seconds()
    {
        using var road = new Road("Amie", "Ba");
        foreach (var player in road.All) player.Search(fee: 500);
        road.Pass(19);
        Assert.Equal(500, road["Amie"].Cash);

        road.Pass(3);
        Assert.True(road["Amie"].Sees("No opponent found. Your entry fee has been refunded."));
        Assert.Equal(1000, road["Amie"].Cash);
        road.AssertBooksBalance();
    }

    [Theory]
    [InlineData(HttpFault.None, "Your entry fee has been refunded.")]
    [InlineData(HttpFault.ServerError, "The refund is not confirmed yet. Please check your wallet in a moment.")]
    [InlineData(HttpFault.LostReply, "The refund is not confirmed yet. Please check your wallet in a moment.")]
    void A_cancelled_search_is_refunded_whatever_the_line_does(HttpFault fault, string told)
    {
        using var road = new Road("Amie");
        var amie = road["Amie"];
        amie.Search();
        road.Pass(3);
        amie.Http.Fault = fault;
        amie.Tap("Cancel");
        road.Pass(40);

        Assert.True(amie.Sees($"Search cancelled. {told}"));
        Assert.Equal(1000, amie.Cash);
        road.AssertBooksBalance();
    }

    [Fact]
    public void A_join_whose_answer_is_lost_still_finds_its_match()
    {
        using var road = new Road("Amie", "Ba");
        road["Ba"].Http.FaultOf = path => path.EndsWith("join-queue.php") ? HttpFault.HalfReply : HttpFault.None;
        road.Match();
        Assert.Equal(990, road["Ba"].Cash);
    }

    [Fact]
    public void An_entry_beyond_the_wallet_is_refused_with_the_reason()
    {
        using var road = new Road("Amie");
        road.Backend.Host.Backend.Wallets.PayEntry(road.Backend.Host.Backend.Players.WithId(road["Amie"].Id), 99, 995);
        road["Amie"].Search();
        road.Pass(1);
        Assert.True(road["Amie"].Sees("Your balance is too low for this entry."));
    }
}
