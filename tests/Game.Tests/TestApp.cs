namespace LudoMivel.Game.Tests;

/// <summary>
/// A fresh app on a clock the test turns, with a data folder of its own and a backend the test plays.
/// </summary>
public sealed class TestApp : IDisposable
{
    readonly string folder = TestFolder.Create();

    public TestApp(bool secretsBlocked = false) => Restart(secretsBlocked);

    /// <summary>Where it keeps what outlives it.</summary>
    public string Folder => folder;

    public HttpStandIn Backend { get; } = new();

    public LogRecorder Log { get; } = new();

    /// <summary>Ends the app and starts it again on what it left on the disk.</summary>
    public void Restart(bool secretsBlocked = false)
    {
        App.Begin(new AppOptions
        {
            Clock = Clock.Held(), DataFolder = folder, Transport = Backend, SecretsBlocked = secretsBlocked,
        });
        LudoMivelBackendConfig.Load().baseUrl = "https://backend.test/api";
    }

    /// <summary>Turns the clock by one frame of a sixtieth of a second, or more.</summary>
    public void Step(int frames = 1, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < frames; i++)
        {
            App.Clock.Advance(seconds);
            App.Frame.Step();
        }
    }

    public void Dispose()
    {
        Log.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
