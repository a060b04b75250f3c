namespace LudoMivel.Game.Tests.MatchArea;

public class StartTests
{
    [Theory]
    [InlineData(2, new[] { 1, 2 }, LudoMatchState.MATCH_MODE_DUEL, 1)]
    [InlineData(2, new[] { 2 }, 0, 0)]
    [InlineData(3, new[] { 1, 2 }, LudoMatchState.MATCH_MODE_DUEL, 1)]
    [InlineData(4, new[] { 1, 3 }, LudoMatchState.MATCH_MODE_ARENA, 1)]
    [InlineData(4, new[] { 3, 2, 4 }, LudoMatchState.MATCH_MODE_ARENA, 4)]
    [InlineData(4, new[] { 3 }, 0, 0)]
    public void A_match_starts_with_enough_players_and_the_first_of_them(
        int places, int[] present, int mode, int starter)
    {
        var reply = TestMatch.Reply(places, matchSeconds: 200, turnSeconds: 9, mode: places == 3 ? "practice" : null);
        var facts = new RepliedMatch(reply) { IsLive = true };
        var table = new MatchTable(facts);
        foreach (var seat in present) table.Join(seat).IsAsleep = true;
        table.Run(4);
        Assert.Equal((starter > 0 ? 1 : 0, starter), (table.Held.MatchStarted, table.Held.CurrentTurnSeat));
        if (starter == 0) return;
        Assert.Equal(mode, table.Held.MatchMode);
        Assert.InRange(table.Held.GetTurnTimeLeftSeconds(), 8, 9);
        Assert.InRange(table.Held.GetMatchTimeLeftSeconds(), 199, 200);
        Assert.False(table.Held.IsSeatReady(starter));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(5, 5)]
    [InlineData(25, 10)]
    public void The_countdown_waits_for_the_backend_and_then_for_nobody_twice(int asked, int seconds)
    {
        var reply = TestMatch.Reply(2);
        reply.countdown_seconds = asked;
        var facts = new RepliedMatch(reply);
        var table = new MatchTable(facts);
        var ada = table.Join(1);
        var ben = table.Join(2);
        table.Run(3);
        Assert.False(ada.Match.IsCountdownRunning);

        facts.IsLive = true;
        table.Run(0.1);
        Assert.Equal((seconds, seconds),
            (ben.Match.CountdownDurationSeconds, ben.Match.GetCountdownSecondsRemaining()));
        ben.Room.Close();
        table.Run(seconds);
        Assert.Equal((0, 0), (ada.Match.MatchStarted, ada.Match.GetCountdownSecondsRemaining()));
        table.Join(2);
        table.Run(0.2);
        Assert.Equal(1, ada.Match.MatchStarted);
    }
}
