namespace LudoMivel.Game.Tests.UiArea;

public sealed class DrawingsTests
{
    /// <summary>They are read only when they are first drawn, so nothing else would tell of a broken one.</summary>
    [Fact]
    public void Every_drawing_that_ships_can_be_drawn()
    {
        var folder = new AppOptions().ResourceFolder;
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg", SearchOption.AllDirectories))
        {
            using var image = Artwork.Read(File.ReadAllBytes(file))?.Rasterize(0.1f);
            Assert.True(image is not null, file);
        }
    }
}
