/*
 * Cuts a player off from the backend in a contest run, by a lost connection or an ended session,
 * and checks where the player ends up. RunRoad supplies the player, the run and the passing of
 * time, and the fault is set on the player's own HTTP side.
 */
using LudoMivel.Operator;

namespace LudoMivel.Game.Tests;

/// <summary>A quit that the backend has not heard of leaves nobody on a board without a way on.</summary>
public sealed class StrandedRunTests
{
    [Theory, InlineData("local_cup", 0), InlineData("global_combat", 0)]
    [InlineData("local_cup", 3), InlineData("global_combat", 3)]
    public void A_run_that_was_lost_offline_is_played_again_or_left(string mode, int moves)
    {
        using var solo = new RunRoad(mode);
        var (road, amie) = (solo.Road, solo.Amie);
        solo.Start(plays: moves > 0);
        solo.PlayUntilConfirmed(moves);
        amie.PlaysByItself = false;
        amie.Http.Fault = HttpFault.NoConnection;
        road.PassUntil(() => amie.Scene == Road.Home, 60, "home");
        road.Pass(100);
        amie.Http.Fault = HttpFault.None;

        // Gives up after 20 taps, 0.6 apart, and stops as soon as home is left.
        for (var taps = 0; taps < 20 && amie.Scene == Road.Home; taps++, road.Pass(0.6)) solo.TapOn();
        road.Pass(15);

        var isPlayable = solo.IsPlaying && solo.Run.State == RunState.Active;
        // The && binds tighter than the ||: with 0 moves only a playable run passes, with 3 moves
        // home or a result will do too.
        Assert.True(isPlayable || moves > 0 && (amie.Scene == Road.Home || solo.Result is not null), road.Story(30));
    }

    [Fact]
    public void A_quit_after_the_session_has_ended_leads_to_the_sign_in()
    {
        using var solo = new RunRoad("global_combat");
        solo.Start(plays: false);
        solo.Amie.Http.Fault = HttpFault.Unauthorized;

        solo.Amie.Tap("BackButton");
        solo.Road.Pass(0.5);
        solo.Amie.Tap("ConfirmQuitButton");

        solo.Road.PassUntil(() => solo.Amie.Scene == SceneNames.Login, 5, "the sign-in");
    }
}
