namespace LudoMivel.Game.Tests;

/// <summary>An app with its load hooks running, on an empty canvas or in a scene of the gallery.</summary>
public abstract class PanelKitTest : IDisposable
{
    protected readonly TestApp app = new();

    protected IEnumerable<string> Logged(LogLevel level) =>
        app.Log.Lines.Where(line => line.Level == level).Select(line => line.Text);

    /// <summary>A canvas that is awake, so that what a test builds on it wakes at once.</summary>
    protected static Node Canvas(string scene = "Trial")
    {
        App.Scenes.Register(new SceneEntry(scene, _ =>
        {
            Stage.Input();
            Stage.Canvas("Canvas");
        }));
        App.Start(LoadHooks.All, scene);
        return Named("Canvas");
    }

    protected static void OpenGallery(string scene)
    {
        App.Scenes.Register(GalleryList.All);
        App.Start(LoadHooks.All, scene);
        Hand.Wait(1);
    }

    protected static Node Named(string name) => Find.Any(name) ?? throw new InvalidOperationException($"No {name}");

    protected static string TextOf(string name) => Named(name).Get<Label>()!.Text;

    public void Dispose()
    {
        app.Dispose();
        GC.SuppressFinalize(this);
    }
}
