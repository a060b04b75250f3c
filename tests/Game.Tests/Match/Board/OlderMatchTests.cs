using LudoMivel.Game.Legacy.Wyvorn;

namespace LudoMivel.Game.Tests.MatchArea;

/// <summary>The match's screen from before the shell, as the gallery opens it.</summary>
public sealed class OlderMatchTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void It_names_the_match_counts_it_in_shows_the_line_and_is_left_by_its_menu()
    {
        app.SignIn("Awa");
        app.OpenGallery("Legacy.Match");
        Hand.Wait(0.5);
        Assert.Equal("DUEL WAITING K7Q2 D90.00", Head);
        Hand.WaitFor("START 2");
        Hand.WaitFor($"{MatchClocks.DuelMinutes - 1:00}:58");
        Hand.WaitUntil(() => HudOnScreen.Text("RoundTrip").EndsWith(" ms"));

        Hand.Tap("SettingsButton");
        Hand.Tap("Vibration");
        Assert.Equal("OFF", Find.Any("Vibration")!.FindBelow("Value")!.Get<Label>()!.Text);
        Hand.Tap("QuitButton");
        Assert.True(Hand.Sees("Quit this match? This will count as 3 skipped turns and return Home."));
        Hand.Back();
        Hand.Back();
        Assert.False(Hand.Sees("Vibration"));
        Hand.Back();
        Hand.Tap("ConfirmQuitButton");
        app.WaitForScene(SceneNames.Home);
        Hand.WaitFor("Match left");
        Hand.Tap("OKAY");
        Hand.Wait(5);
        Assert.Equal(SceneNames.Home, app.Scene);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void The_older_covers_open_and_close()
    {
        app.OpenGallery("Legacy.Match.Loading");
        Hand.WaitFor("Preparing Match");
        Hand.WaitUntil(() => !Hand.Sees("Preparing Match"));
        app.OpenGallery("Legacy.Match.Sync");
        Hand.WaitFor("Cancelling in 29s if sync does not complete.");
        Hand.Tap("CancelButton");
        Hand.WaitFor("SYNC FAILED");
        Hand.WaitUntil(() => Find.First<GameplaySyncTimeoutController>(inactive: true) is null);
        Assert.Empty(app.Errors);
    }

    static string Head => string.Join(' ',
        Find.Any("01_TopHUD")!.AllBelow<Label>().Select(label => label.Text));
}
