namespace LudoMivel.Game.Tests;

static class WholeAppGallery
{
    /// <summary>Opens the app with the gallery's scenes beside its own. One that still runs is killed first.</summary>
    public static void OpenGallery(this WholeApp app, string scene)
    {
        if (App.Scenes.Entries.Count > 0) app.Restart();
        App.Scenes.Register(GalleryList.All);
        app.Open(scene);
    }
}
