/*
 * Plays one whole match between two simulated players while the result request fails for one of
 * them, and follows that player into a support ticket. The fault is lifted once the form is
 * filled, so the result arrives behind it. The test then backs out to the result page and waits
 * for its countdown to lead home.
 */
namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>A player writes to support from "Result pending" while the result comes.</summary>
public sealed class ResultAndSupportTests
{
    [Fact]
    public void The_result_waits_until_the_player_is_back_from_support()
    {
        using var road = new Road(Road.Short(30), "Amie", "Ba");
        var amie = road["Amie"];
        amie.Http.FaultOf = path => path.Contains("result") ? HttpFault.ServerError : HttpFault.None;
        road.Match();
        road.Play();
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) == "Processing", 60, "the pending result");
        amie.Tap("Support");
        road.Pass(2);
        amie.Tap("Open a ticket");
        amie.Do(() => Hand.Fill("SupportOpenTicketSubjectInput", "My result"));
        amie.Http.FaultOf = _ => HttpFault.None;
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) is "Victory" or "Defeat", 20, "the result");
        // Longer than the 20 second countdown: if that ran behind the ticket, the player would be
        // home before the draft is checked.
        road.Pass(30);
        Assert.True(amie.Sees("SupportOpenTicketSubjectInput") && amie.Sees("My result"));

        // The number of screens to back out of is left open, up to three. The full 20s proves that
        // the countdown had not started.
        for (var back = 0; back < 3 && !amie.Sees("Home · 20s"); back++)
        {
            amie.Do(() => Hand.Back());
            road.Pass(0.5);
        }
        Assert.True(amie.Sees("Home · 20s"), road.Story());
        road.PassUntil(() => amie.Scene == Road.Home, 25, "home");
        road.Pass(5);
        Assert.True(amie.IsAtRest);
    }
}
