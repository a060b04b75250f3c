using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>Amie and Ba know each other; all four wait for the start of an Arena.</summary>
public sealed class ArenaStartTests : IDisposable
{
    readonly Road road = new(Road.Short(120), "Amie", "Ba", "Cee", "Dawda");
    readonly RoadPlayer[] friends, strangers;

    public ArenaStartTests()
    {
        friends = [road["Amie"], road["Ba"]];
        strangers = [road["Cee"], road["Dawda"]];
    }

    public void Dispose() => road.Dispose();

    /// <summary>Who says nothing cannot wait until the others have gone.</summary>
    [Fact]
    public void Two_friends_who_keep_silent_hold_the_start_back_for_no_longer_than_a_moment()
    {
        Silence(friends, true);
        Enter();
        road.PassUntil(() => Array.TrueForAll(strangers, player => player.IsInRunningMatch), 13, "the start");
    }

    [Theory, InlineData(0), InlineData(2)]
    public void Two_friends_cannot_end_it_before_the_others_are_back(double silence)
    {
        Silence(friends, true);
        Enter();
        road.Pass(silence);
        foreach (var player in strangers) player.Kill();
        Silence(friends, false);
        foreach (var player in friends) player.PlaysByItself = true;
        road.PassUntil(() => Array.TrueForAll(friends, player =>
            player.Ask(() => LudoMatchState.Instance!.GetMovesMade(GameplaySessionData.LocalSeatNo) > 0)), 60, "a move of each");
        foreach (var button in (string[])["SettingsButton", "QuitButton", "ConfirmQuitButton"]) friends[0].Tap(button);
        foreach (var player in strangers) player.PlaysByItself = true;
        foreach (var player in strangers) player.Open();
        road.PassUntil(() => Array.TrueForAll(strangers, player => player.IsInRunningMatch), 15, "the way back");
        road.Finish();
        Assert.True(strangers.All(player => road.SeatOf(player) is { Moves: > 3, Skips: < 3 }), string.Join('\n', road.Seats));
        road.AssertWalletsFollowMatches();
    }

    void Enter()
    {
        road.Match("arena", 100);
        road.PassUntil(() => road.LastMatch.State == MatchState.Live, 10, "all players' word");
    }

    /// <summary>Their apps say that they are ready, and do not hear that the match is live.</summary>
    static void Silence(RoadPlayer[] players, bool isOn)
    {
        foreach (var player in players)
            player.Http.FaultOf = path =>
                isOn && (path.Contains("player-ready") || path.Contains("gameplay-session")) ? HttpFault.LostReply : HttpFault.None;
    }
}
