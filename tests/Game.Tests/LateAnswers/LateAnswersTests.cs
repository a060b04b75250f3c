namespace LudoMivel.Game.Tests;

/// <summary>
/// What a tap asked for is given up when its page is left, and what a tap pays for is what stood there at the tap.
/// Each area has its rows in a file of its own.
/// </summary>
public sealed class LateAnswersTests : IDisposable
{
    static readonly Dictionary<string, LateAnswer> all =
        new LateAnswer[][] { LatePages.Rows, LateSearches.Rows, LateOrders.Rows, LateWithdrawals.Rows, LateAccount.Rows }
            .SelectMany(rows => rows).ToDictionary(row => row.Name);

    readonly WholeApp app = new(new() { HousePlayers = null });

    public static TheoryData<string> Names => new(all.Keys);

    public void Dispose() => app.Dispose();

    [Theory, MemberData(nameof(Names))]
    public void An_answer_that_comes_late_does_only_what_the_player_still_waits_for(string name)
    {
        var row = all[name];
        app.SignIn("Amie");
        row.Before?.Invoke(app);
        app.Open(SceneNames.Home);
        Hand.Wait(1);
        var taps = row.Taps.Split(" > ");
        foreach (var tap in taps[..^1]) Do(tap);
        app.Transport.Holds = request => request.Url.Contains(row.Held);
        Do(taps[^1]);
        Follow(row.Meanwhile);
        if (row.Lacks != "") Assert.False(Hand.Sees(row.Lacks), $"\"{row.Lacks}\" came before the answer");

        Assert.NotEqual(0, app.Transport.Release());
        Hand.Wait(3);
        Assert.True(Hand.SeesUncovered(row.Sees), $"\"{row.Sees}\" is not there, or covered");
        if (row.Lacks != "") Assert.False(Hand.Sees(row.Lacks), $"\"{row.Lacks}\" came all the same");
        Assert.Equal(row.Cash, app.Backend.Cash(app.Player.Id));

        Follow(row.Next);
        Hand.Wait(2);
        if (row.NextSees != "") Assert.True(Hand.SeesUncovered(row.NextSees), $"\"{row.NextSees}\" does not follow");
        if (row.NextCash is { } cash) Assert.Equal(cash, app.Backend.Cash(app.Player.Id));
        Assert.Empty(app.Errors);
    }

    static void Follow(string taps)
    {
        if (taps == "") return;
        foreach (var tap in taps.Split(" > ")) Do(tap);
    }

    static void Do(string tap)
    {
        if (tap.EndsWith(" s") && double.TryParse(tap[..^2], out var seconds)) Hand.Wait(seconds);
        else if (tap == "Back") Hand.Back();
        else if (tap.StartsWith("ludomivel://")) App.Device.Links.Follow(tap);
        // The way to it is the academy's last page.
        else if (tap == "HOME DUEL") LudoMivelAAAHomeController.Instance!.OpenDuel();
        else if (tap.IndexOf('=') is > 0 and var at) Hand.Fill(tap[..at], tap[(at + 1)..]);
        else
        {
            // What has a name may be scrolled out of sight: the hand scrolls to it.
            Hand.WaitUntil(() => Find.Active(tap) is { IsShown: true } || Hand.Sees(tap), what: $"\"{tap}\"");
            Hand.Tap(tap);
        }
        Hand.Wait(0.6);
    }
}
