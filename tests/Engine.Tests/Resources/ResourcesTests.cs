/*
 * Checks how Resources finds files below a folder by a path without extension, and how it hands
 * out objects made by code. The kind asked for decides which file is meant, so one path can name a
 * drawing and a text at once. What is not there comes back as null; only a file that is there but
 * can't be read is worth an error in the log.
 */
using SkiaSharp;

namespace LudoMivel.Engine.Tests;

public sealed class ResourcesTests : IDisposable
{
    readonly TempFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Paths_need_no_extension_and_a_miss_is_normal()
    {
        Directory.CreateDirectory(folder.File("UI/Avatars"));
        File.WriteAllText(folder.File("UI/Avatars/a.svg"),
            """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10" width="20" height="10">
              <rect x="10" width="10" height="10" fill="#f00"/>
            </svg>
            """);
        File.WriteAllText(folder.File("UI/Avatars/a.txt"), "text");
        File.WriteAllText(folder.File("broken.svg"), "<svg");
        // Recording starts before the first lookup, so that the empty log further down covers all
        // the lookups that merely miss.
        using var log = new LogRecorder();
        var resources = new Resources(folder.Path);

        var artwork = resources.Artwork("UI/Avatars/a")!;
        // The second lookup has to return the same object, not read the file again into a new one.
        Assert.Same(artwork, resources.Artwork("UI/Avatars/a"));
        Assert.Equal((20, 10), (artwork.Width, artwork.Height));
        using var image = SKBitmap.FromImage(artwork.Rasterize(2));
        Assert.Equal((40, 20), (image.Width, image.Height));
        // The red half starts at x = 10 of 20, which is pixel 20 at twice the size. Pixel 19 is
        // the last one that stays empty.
        Assert.Equal((SKColors.Empty, SKColors.Red), (image.GetPixel(19, 5), image.GetPixel(20, 5)));

        Assert.Equal("text", resources.Text("UI/Avatars/a"));
        Assert.Null(resources.Sound("UI/Avatars/a"));
        Assert.Null(resources.Artwork("../secrets"));
        Assert.Empty(log.Lines);
        Assert.Null(resources.Artwork("broken"));
        Assert.True(log.Has(LogLevel.Error, "broken"));
    }

    [Fact]
    public void An_asset_of_code_is_made_once()
    {
        var resources = new Resources(folder.Path);
        resources.Add("LudoMivel/Config", () => new List<int>());
        Assert.Same(resources.Asset<List<int>>("LudoMivel/Config"), resources.Asset<List<int>>("LudoMivel/Config"));
        // The path is known but holds another type, which counts as a miss and does not throw.
        Assert.Null(resources.Asset<string>("LudoMivel/Config"));
        Assert.Null(resources.Asset<string>("LudoMivel/Other"));
    }
}
