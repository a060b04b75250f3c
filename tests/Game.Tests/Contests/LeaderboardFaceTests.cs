/*
 * Checks for three contests that a rival sees the name and photo a player has now, not those from
 * the time of the run. Both runs are made directly at the operator, Ba's profile is changed
 * afterwards, and Amie then taps her way to the leaderboard.
 */
using LudoMivel.Operator;
using SkiaSharp;

namespace LudoMivel.Game.Tests.ContestsArea;

public sealed class LeaderboardFaceTests
{
    [Theory]
    [InlineData("local_cup", "1. Ba C", "MoreGamesButton DalasiCardButton CupV5LeaderboardButton")]
    [InlineData("global_combat", "1. Ba C", "MoreGamesButton GlobalCombatCardButton CombatV5LeaderboardButton")]
    [InlineData("mivel_cup", "Ba C", "ReferenceMivelCup MivelCupLeaders")]
    public void A_name_and_a_photo_that_changed_after_the_run_show_to_a_rival(string contest, string row, string way)
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        var (ba, entries) = (app.Get<Players>().Named("Ba", "GM"), app.Get<ContestEntries>());
        var round = app.Get<ContestCalendar>().Current(Operator.Contest.Named(contest), ba);
        foreach (var player in (Player[])[ba, app.Player]) entries.Start(entries.Join(round, player), player);
        // A lower id gives a higher score, such as 1999 for id 1 and 1998 for id 2. Ba joined
        // first and so leads.
        app.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score=2000-id");
        app.Get<Desk>().Answer(ba, "auth/profile/update_name.php", new() { ["display_name"] = "Ba C" });
        app.Backend.Host.Backend.Give(ba, AccountArea.ProfileScreenTests.Png());

        app.Open(SceneNames.Home);
        foreach (var button in way.Split(' '))
        {
            Hand.Wait(0.5);
            // The button's prefix names the box to scroll on: CupV5LeaderboardButton gives
            // CupModeHero.
            if (button.Contains("V5")) Hand.Scroll(button.Replace("V5LeaderboardButton", "ModeHero"), -20);
            Hand.Wait(0.5);
            Hand.Tap(button);
        }
        Hand.WaitFor(row);
        Hand.Wait(1);

        using var screen = SKBitmap.Decode(Snapshot.Take(270).ToPng());
        // The photo is recognised by its coral pixels, as the name alone would not prove it.
        Assert.InRange(screen.Pixels.Count(pixel => pixel == SKColors.Coral), 100, 1000);
    }
}
