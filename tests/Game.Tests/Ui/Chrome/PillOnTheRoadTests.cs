/*
 * Follows the connection pill through a backend that stops and returns, and through home, a match
 * and its result on four screen shapes. In the second test the road moves time on, and whatever
 * touches the app of the player runs inside Do or Ask.
 */
namespace LudoMivel.Game.Tests.UiArea;

/// <summary>The pill in whole apps that began on the splash, against the real operator.</summary>
public sealed class PillOnTheRoadTests
{
    [Fact]
    public void It_tells_the_truth_while_the_operator_is_stopped_and_started()
    {
        using var app = new WholeApp();
        app.SignIn("Amie");
        app.Open();
        app.WaitForScene(SceneNames.Home, 30);
        // The second GOOD proves that the pill recovers, not just that it starts well.
        foreach (var (isDown, word) in new[] { (false, "GOOD"), (true, "LIMITED"), (false, "GOOD") })
        {
            app.Backend.IsDown = isDown;
            Hand.WaitUntil(() => Hand.Sees(word), 8.5, word);
            // The word must still stand long after it first appeared.
            Hand.Wait(20);
            Assert.True(Hand.Sees(word));
        }
    }

    /// <summary>
    /// Sizes are multiplied by 2.4 below, so 450 by 900 gives 1080 by 2160 pixels and a notch of 40
    /// takes 96 off the top.
    /// </summary>
    [Theory]
    [InlineData(360, 720, 0), InlineData(450, 900, 0), InlineData(450, 1000, 0), InlineData(450, 900, 40)]
    public void It_covers_nothing_on_home_the_board_or_the_results(int width, int height, int notch)
    {
        using var road = new Road(Road.Short(20), "Amie", "Ba");
        var amie = road["Amie"];
        amie.Open(SceneNames.Splash);
        amie.Do(() =>
        {
            App.Screen.Size = new Vector2(width, height) * 2.4f;
            App.Screen.SafeArea = new(Vector2.Zero, App.Screen.Size - new Vector2(0, notch * 2.4f));
        });
        road.PassUntil(() => amie.Scene == Road.Home, 30, "home");
        road.Pass(3);
        Assert.True(amie.Sees("GOOD"));
        // Comparing joined text with an empty string makes a failure name what is covered.
        Assert.Equal("", amie.Ask(() => string.Join('\n', PillRoom.Covered())));

        road.Match();
        road.Play();
        road.Pass(3);
        Assert.EndsWith(" MS", amie.Ask(() => Find.Any("LmConnStatusText")!.Get<Label>()!.Text));
        Assert.Equal("", amie.Ask(() => string.Join('\n', PillRoom.Covered())));

        // An empty result and "Processing" both mean that the results are not final yet.
        road.PassUntil(() => amie.ResultOf(road.LastMatch.Id) is not ("" or "Processing"), 200, "the result");
        road.Pass(3);
        Assert.Equal("", amie.Ask(() => string.Join('\n', PillRoom.Covered())));
    }
}
