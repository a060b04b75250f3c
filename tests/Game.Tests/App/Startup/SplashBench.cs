/*
 * Gives splash tests a phone whose backend is a table of replies, and a start that ends in empty
 * scenes. A test fills Replies, calls Open and then reads from Leaves which scene the splash
 * chose. The settings, stored values and replies that a start depends on must be in place before
 * the frames that use them.
 */
namespace LudoMivel.Game.Tests;

/// <summary>The splash alone: the test plays the backend, and the scenes that follow are empty.</summary>
public abstract class SplashBench : IDisposable
{
    protected const string Profile = "get_profile", Status = "check_device_status", Config = "get-launch-config";

    static readonly string[] Following =
        [SceneNames.Country, SceneNames.Language, SceneNames.Login, SceneNames.ProfileSetup, SceneNames.Home];

    /// <summary>
    /// Looks the reply up at the time of the request, so a test may still change the table after
    /// construction. An address that matches no key gets a 404, while a key with null stays silent.
    /// </summary>
    protected SplashBench() => Phone.Backend.Answer = request =>
        Replies.Keys.FirstOrDefault(request.Url.Contains) is { } known ? Replies[known] : new(404, "");

    protected TestApp Phone { get; } = new();

    /// <summary>By a piece of the address; null for silence.</summary>
    protected Dictionary<string, HttpReply?> Replies { get; } = [];

    protected static string Shown => App.Scenes.Active!.Name;

    public void Dispose()
    {
        Phone.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Open(SplashSettings? settings = null, SceneEntry? splash = null)
    {
        LudoMivelBackendConfig.Load().baseUrl = $"https://{Sites.LocalApi}/";
        App.Scenes.Register([
            new(SceneNames.Splash, scene =>
            {
                (splash ?? SplashScene.Entry).Build(scene);
                // The manager exists only once the entry has built the scene, so its settings
                // can't be handed over any earlier.
                Find.First<SplashManager>(inactive: true)!.Settings = settings ?? new();
            }),
            .. Following.Select(name => new SceneEntry(name, _ => { })),
        ]);
        App.Start(new([], [LudoMivelLegacyAuthSessionBridge.Install], [], []), SceneNames.Splash);
    }

    protected static string Leaves(double within = 2.2)
    {
        // The wait itself fails the test when the splash stays longer than allowed; the name
        // returned is that of the first scene after it.
        Hand.WaitUntil(() => Shown != SceneNames.Splash, within, "leaving the splash");
        return Shown;
    }
}
