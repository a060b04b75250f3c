using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Amie and Ba know each other. All four have said to be ready for an Arena.</summary>
public sealed class ArenaStartTests : IDisposable
{
    static readonly string[] Quit = ["SettingsButton", "QuitButton", "ConfirmQuitButton"];

    readonly Road road = new(Road.Short(120), "Amie", "Ba", "Cee", "Dawda");
    readonly RoadPlayer[] friends, strangers;

    public ArenaStartTests()
    {
        friends = [road["Amie"], road["Ba"]];
        strangers = [road["Cee"], road["Dawda"]];
    }

    public void Dispose() => road.Dispose();

    [Fact]
    public void Who_says_nothing_holds_it_back_only_for_a_moment()
    {
        Enter(silent: true);
        road.PassUntil(() => Array.TrueForAll(strangers, player => player.IsInRunningMatch), 13, "the start");
    }

    /// <summary>A room that everybody has left is forgotten, and with it who was there.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Two_friends_cannot_end_it_before_the_others_are_back(bool isInFreshRoom)
    {
        Enter(silent: true);
        foreach (var player in strangers) player.Kill();
        foreach (var player in friends)
        {
            player.Http.FaultOf = _ => HttpFault.None;
            player.PlaysByItself = true;
            if (isInFreshRoom) player.Kill();
        }
        if (isInFreshRoom) foreach (var player in friends) player.Open();
        road.PassUntil(() => Array.TrueForAll(friends, player => Moves(player) > 0), 60,
            "a move of each friend");
        foreach (var button in Quit) friends[0].Tap(button);
        foreach (var player in strangers)
        {
            player.PlaysByItself = true;
            player.Open();
        }
        road.Finish();
        Assert.All(strangers, player => Assert.True(road.SeatOf(player) is { Moves: > 3, Skips: < 3 }, road.Story()));
        road.AssertWalletsFollowMatches();
    }

    [Theory, InlineData(8), InlineData(1000)]
    public void Who_drops_out_in_the_countdown_spoils_it_for_nobody(double away)
    {
        Enter();
        road.PassUntil(() => friends[0].Ask(() => LudoMatchState.Instance!.IsCountdownRunning), 10, "the countdown");
        var dropped = strangers[0];
        dropped.Kill();
        foreach (var player in road.All) player.PlaysByItself = true;
        road.PassUntil(() => friends[0].IsInRunningMatch, 5, "the start");
        road.Pass(Math.Min(away, 100));
        if (away < 100) dropped.Open();
        road.Finish();
        Assert.All(road.Seats, seat => Assert.Equal(seat.PlayerId == dropped.Id && away > 100, seat.Skips == 3));
        Assert.All(road.Seats, seat => Assert.Equal(0, seat.Refund));
        road.AssertWalletsFollowMatches();
    }

    /// <param name="silent">The friends' apps do not hear that the match is live.</param>
    void Enter(bool silent = false)
    {
        if (silent)
            foreach (var player in friends)
                player.Http.FaultOf = path => path.Contains("player-ready") || path.Contains("gameplay-session")
                    ? HttpFault.LostReply
                    : HttpFault.None;
        road.Match("arena", 100);
        road.PassUntil(() => road.LastMatch.State == MatchState.Live, 10, "all players' word");
    }

    static int Moves(RoadPlayer player) => !player.IsInRunningMatch ? 0
        : player.Ask(() => LudoMatchState.Instance!.GetMovesMade(GameplaySessionData.LocalSeatNo));
}
