/*
 * Takes one or two players through a Classic match on a shared Road, from choosing the fee to the
 * told result and the settled wallets. The rows cover two players in a duel, one against the
 * house, and an arena whose remaining seats the house fills.
 */
namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>From home by taps alone through a Classic match to its result, and back.</summary>
public sealed class ClassicRoadTests
{
    [Theory]
    [InlineData("duel", false, "Amie", "Ba")]
    [InlineData("duel", true, "Amie")]
    [InlineData("arena", true, "Amie", "Ba")]
    public void A_match_is_found_played_and_paid(string mode, bool house, params string[] names)
    {
        using var road = new Road(Road.Short(30, house), names) { Step = 0.25 };
        foreach (var player in road.All) player.Choose(mode, 25);
        foreach (var player in road.All) player.TapFindMatch();
        road.PassUntil(() => road.All.All(player => player.Scene == Road.Board), 20, "the board");
        // The entry of 25 must be taken from each player's 1000 by the time the board shows,
        // before anything is played.
        Assert.All(road.All, player => Assert.Equal(975, player.Cash));
        road.Play();
        road.Finish(atMost: 60);

        Assert.Equal(mode == "duel" ? 2 : 4, road.Seats.Count);
        Assert.All(road.All, road.AssertToldResult);
        Assert.Empty(road.All.SelectMany(player => player.Errors));
        road.AssertWalletsFollowMatches();

        // Home sits out a late tap on the result.
        road.Pass(1);
        // A player who is back home must be able to enter again, here with another fee.
        road["Amie"].Choose(mode, 10);
        Assert.True(road["Amie"].Sees(mode == "duel" ? "Find Duel Match" : "Find Arena Match"));
    }
}
