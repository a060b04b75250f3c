using LudoMivel.Engine;
using LudoMivel.Game;

namespace LudoMivel.Bench;

/// <summary>Home while nobody touches it, once it has loaded its hidden scenes: the front page and the cards.</summary>
static class HomeBench
{
    const int FramesToPreload = 1800, FramesToSeeAllSlides = 3600, Measured = 1800;

    const string Wallet = """{"success":true,"play_balance":1000,"withdrawable_balance":250,"wyvorn_coins":40}""";

    public static void Run()
    {
        var backend = new HttpStandIn
        {
            Answer = request => new(200, $"{request.Url}".Contains("get-wallet") ? Wallet : """{"success":true}"""),
        };
        using var stage = new Stage(backend);
        AuthService.SaveAuthCredentials("bench", "1", "", needsProfileSetup: false, "");
        App.Scenes.Register(SceneList.All);
        App.Start(LoadHooks.All, SceneNames.Home);
        ChromeScene.Carry();
        foreach (var route in Routes.PreloadOrder) route.Preloads = true;
        Cost.Once(stage.Frame, FramesToPreload);
        Console.WriteLine($"home: {string.Join(", ", App.Scenes.All.Select(scene => scene.Name))}");
        Measure(stage, backend, "front page");
        Find.First<LobbyPages>()!.ShowCards();
        Cost.Once(stage.Frame, FramesToSeeAllSlides);
        Measure(stage, backend, "cards");
    }

    /// <summary>A frame that sends a request or reads its reply cannot help allocating, and is counted apart.</summary>
    static void Measure(Stage stage, HttpStandIn backend, string page)
    {
        var (frames, askedAt) = (new List<(Cost Cost, bool Talks)>(Measured), -2);
        for (var frame = 0; frame < Measured; frame++)
        {
            var asked = backend.Requests.Count;
            var cost = Cost.Once(stage.Frame);
            if (backend.Requests.Count > asked) askedAt = frame;
            frames.Add((cost, frame - askedAt <= 1));
        }
        Console.WriteLine($"home, {page}: {frames.Average(frame => frame.Cost.Milliseconds):0.000} ms a frame (2 are "
            + $"allowed); idle: {Tell(talks: false)}; with the backend: {Tell(talks: true)}");

        string Tell(bool talks) => $"{frames.Where(frame => frame.Talks == talks).Sum(frame => frame.Cost.Bytes)} "
            + $"bytes in {frames.Count(frame => frame.Talks == talks)} frames";
    }
}
