namespace LudoMivel.Game.Tests;

/// <summary>The sheet from a tap in Classic until the board takes over, against the operator.</summary>
public sealed class MatchFlowRoadTests
{
    [Theory]
    [InlineData("duel", "en", "D 45", "5 mins", 2)]
    [InlineData("arena", "fr", "D 90", "10 mins", 4)]
    public void It_stays_up_through_every_stage_and_is_gone_when_play_begins(string mode, string language,
        string prize, string duration, int seats)
    {
        using var app = new WholeApp();
        app.SignIn("Awa", language: language);
        app.Open(SceneNames.Home);
        ClassicHand.Choose(mode, 25);
        var untranslated = French.Missing().ToList();
        Hand.Tap(ClassicHand.Action);
        Hand.WaitFor("MatchFlowHelpButton");
        var page = Find.First<MatchflowReferenceView>()!;
        List<string> told = [];
        var k = 0; //TMP
        while (LudoMatchState.Instance is not { IsValid: true, MatchStarted: 1 } && App.Clock.RealTime < 60)
        {
            Assert.True(page.IsActiveAndEnabled);
            Hand.Wait(0.15);
            if (page == null) break;
            Assert.Equal(("D 25", prize, duration),
                (page.EntryDetails.Text, page.Prototype.Prize.Text, page.Prototype.DurationText.Text));
            if (!told.Contains(page.Status.Text)) Snapshot.Save($"/tmp/mf/{mode}{k++}.png"); //TMP
            if (!told.Contains(page.Status.Text)) told.Add(page.Status.Text);
            Assert.Empty(French.Missing().Except(untranslated));
            if (page.Prototype.Countdown.Node.Active)
                Assert.Equal(seats, page.Seats.Take(seats).Select(seat => seat.Name.Text).Distinct().Count());
        }
        Hand.Wait(0.2);
        Assert.Equal((SceneNames.Gameplay, null), (app.Scene, Find.Any("MatchFlowPanel")));
        Assert.StartsWith("Searching", told[0]);
        Assert.Equal("Starting Match", told[^1]);
        Assert.Empty(app.Errors);
    }
}
