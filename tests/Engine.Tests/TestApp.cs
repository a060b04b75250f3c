namespace LudoMivel.Engine.Tests;

/// <summary>A fresh app on a clock the test turns, with a data folder of its own.</summary>
public sealed class TestApp : IDisposable
{
    readonly string folder = TestFolder.Create();

    public TestApp() => App.Begin(new AppOptions { Clock = Clock.Held(), DataFolder = folder });

    public LogRecorder Log { get; } = new();

    /// <summary>Turns the clock by one frame of a sixtieth of a second, or more.</summary>
    public void Step(int frames = 1, double seconds = 1 / 60.0)
    {
        for (var i = 0; i < frames; i++)
        {
            App.Clock.Advance(seconds);
            App.Frame.Step();
        }
    }

    /// <summary>Shows a scene and hands out its first root.</summary>
    public static Node Show(Action<Scene> build) => App.Scenes.Show("Test", build).Roots[0];

    public void Dispose()
    {
        Log.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
