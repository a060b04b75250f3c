/*
 * Follows one match clock through a change of holder and a restore from a snapshot. The single
 * test builds on itself: every expected reading is the one before it, less the seconds that
 * counted since.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public class MatchClockTests
{
    readonly RepliedMatch facts = TestMatch.Facts(2, matchSeconds: 60);

    [Fact]
    public void It_stands_after_four_seconds_of_a_turn_whoever_holds_the_match()
    {
        var table = new MatchTable(facts);
        table.Join(1).IsAsleep = true;
        var other = table.Join(2);
        // Sleeping peers still register and report ready, so the match starts but nobody rolls.
        other.IsAsleep = true;
        table.RunUntil(() => other.Match.MatchStarted == 1, atMost: 5);
        table.Run(3);
        Assert.Equal((57, false), Clock(other));
        // Six seconds of the turn are gone, but only four counted: 60 - 4 = 56.
        table.Run(3);
        Assert.Equal((56, true), Clock(other));

        table.DropHolder();
        table.Run(1);
        Assert.Equal((56, true), Clock(other));

        facts.IsResumed = true;
        var saved = other.Match.CaptureClassicEliteReconnectSnapshot();
        var fresh = new MatchTable(facts);
        var back = fresh.Join(2);
        back.IsAsleep = true;
        Assert.True(back.Match.ApplyClassicEliteReconnectSnapshot(saved));
        fresh.Run(1);
        Assert.Equal((56, true), Clock(back));

        // The turn runs out, and the next one takes its share.
        fresh.RunUntil(() => back.Match.CurrentTurnSeat == 2, atMost: 6);
        // A new turn counts afresh: 56 - 2 = 54 here, then it stands at 56 - 4 = 52.
        fresh.Run(2);
        Assert.Equal((54, false), Clock(back));
        fresh.Run(5);
        Assert.Equal((52, true), Clock(back));
    }

    static (int, bool) Clock(MatchPeer peer) =>
        (peer.Match.GetMatchTimeLeftSeconds(), peer.Match.IsMatchClockStanding);
}
