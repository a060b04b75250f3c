using LudoMivel.Engine;
using LudoMivel.Game;

namespace LudoMivel.Bench;

/// <summary>Home while nobody touches it, once it has loaded its hidden scenes: the front page and the cards.</summary>
static class HomeBench
{
    const int FramesToPreload = 1800, Measured = 1800;

    const string Wallet = """{"success":true,"play_balance":1000,"withdrawable_balance":250,"wyvorn_coins":40}""";

    public static void Run()
    {
        using var stage = new Stage(new HttpStandIn
        {
            Answer = request => new(200, $"{request.Url}".Contains("get-wallet") ? Wallet : """{"success":true}"""),
        });
        AuthService.SaveAuthCredentials("bench", "1", "", needsProfileSetup: false, "");
        App.Scenes.Register(SceneList.All);
        App.Start(LoadHooks.All, SceneNames.Home);
        foreach (var route in Routes.PreloadOrder) route.Preloads = true;
        Cost.Once(stage.Frame, FramesToPreload);
        Console.WriteLine($"home: {string.Join(", ", App.Scenes.All.Select(scene => scene.Name))}");
        Measure(stage, "front page");
        Find.First<LobbyPages>()!.ShowCards();
        Cost.Once(stage.Frame, 600);
        Measure(stage, "cards");
    }

    /// <summary>Asking the backend again and turning a slide allocate, so the frames that do are counted.</summary>
    static void Measure(Stage stage, string page)
    {
        var frames = Enumerable.Range(0, Measured).Select(_ => Cost.Once(stage.Frame)).ToArray();
        Console.WriteLine($"home, {page}: {frames.Average(frame => frame.Milliseconds):0.000} ms a frame (2 are "
            + $"allowed); {frames.Count(frame => frame.Bytes > 0)} of {Measured} frames allocate, "
            + $"{frames.Sum(frame => frame.Bytes)} bytes in all");
    }
}
