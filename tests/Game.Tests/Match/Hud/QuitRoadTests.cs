namespace LudoMivel.Game.Tests;

/// <summary>Quits of whole apps, with their launchers, against the operator.</summary>
public sealed class QuitRoadTests
{
    [Theory]
    [InlineData("Amie", "Ba")]
    [InlineData("Ba", "Amie")]
    public void Who_quits_a_duel_goes_home_and_the_other_is_paid(string quitter, string other)
    {
        using var road = new Road("Amie", "Ba");
        road.Match();
        road.PassUntil(() => road[quitter].Sees("Starting Match"), 20, "the countdown");
        road.Play();
        road.Pass(5);
        Quit(road[quitter]);
        road.PassUntil(() => road[quitter].Scene == Road.Home, 5, "home");
        road.PassUntil(() => road.IsOver, 20, "the settlement");
        road.Pass(5);

        Assert.Equal(Road.Home, road[quitter].Scene);
        Assert.True(road[quitter].Cash == 990 && road[other].Cash > 1000);
        Assert.False(road[quitter].Ask(() => LudoMivelAAAResultPanelPresenter.IsVisible));
        Assert.True(road[other].Ask(() => LudoMivelAAAResultPanelPresenter.IsVisible));
        Assert.Empty(road.All.SelectMany(player => player.Errors));
        road.AssertBooksBalance();
    }

    [Theory]
    [InlineData("duel", "Amie", "Ba")]
    [InlineData("arena", "Amie", "Ba", "Cee", "Dawda")]
    public void A_quit_that_the_backend_missed_waits_for_a_second_tap(string mode, params string[] names)
    {
        using var road = new Road(names);
        road.Match(mode);
        road.Play();
        road.Pass(5);
        var amie = road["Amie"];
        amie.Http.Fault = HttpFault.ServerError;
        Quit(amie);
        road.Pass(10);
        amie.Tap("StayButton");
        amie.Tap("BackButton");
        Assert.True(amie.Sees(
            "Could not finalize the exit with the backend. Check the connection and tap Quit again."));

        amie.Http.Fault = HttpFault.None;
        amie.Tap("ConfirmQuitButton");
        road.PassUntil(() => amie.Scene == Road.Home, 5, "home");
        road.Pass(5);
        if (mode == "duel") Assert.True(road.IsOver && road["Ba"].Cash > 1000);
        else Assert.Equal([false, true, true, true], road.All.Select(player => player.IsInRunningMatch));
    }

    static void Quit(RoadPlayer player)
    {
        foreach (var button in (string[])["SettingsButton", "QuitButton", "ConfirmQuitButton"]) player.Tap(button);
    }
}
