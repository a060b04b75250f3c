using LudoMivel.Engine;
using LudoMivel.Gallery;
using LudoMivel.Game;

namespace LudoMivel.Desktop;

/// <summary>Writes a picture of a scene without a display, as fast as the machine computes its frames.</summary>
static class Photographer
{
    const int FramesPerSecond = 60;

    public static int Take(Options options)
    {
        var folder = options.Data is null ? Directory.CreateTempSubdirectory("ludomivel-shot") : null;
        try
        {
            App.Begin(new AppOptions
            {
                Clock = Clock.Held(DateTime.UtcNow),
                DataFolder = options.Data ?? folder!.FullName,
            });
            App.Clock.Zone = TimeZoneInfo.Local;
            var (width, height) = options.Size ?? Options.UsualSize;
            Phone.Fit(width, height, options.Notch);
            App.Scenes.Register([.. SceneList.All, .. GalleryList.All]);
            var scene = options.FirstScene;
            if (!App.Scenes.CanLoad(scene))
            {
                var known = string.Join(", ", App.Scenes.Entries.Select(s => s.Name));
                Console.Error.WriteLine($"There is no scene \"{scene}\". There are: {known}");
                return 1;
            }
            App.Start(LoadHooks.All, scene);
            for (var frame = 0; frame <= options.After * FramesPerSecond; frame++)
            {
                App.Clock.Advance(1.0 / FramesPerSecond);
                App.Frame.Step();
            }
            Snapshot.Save(options.Shot!, width);
            return 0;
        }
        finally
        {
            folder?.Delete(recursive: true);
        }
    }
}
