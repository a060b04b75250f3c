namespace LudoMivel.Game.Tests.UiArea;

public sealed class DrawingsTests
{
    /// <summary>They are read only when they are first drawn, so nothing else would tell of a broken one.</summary>
    [Fact]
    public void Every_drawing_that_ships_can_be_drawn()
    {
        var files = Directory.EnumerateFiles(AppOptions.ResourceFolder, "*.svg", SearchOption.AllDirectories);
        foreach (var file in files)
        {
            using var image = Artwork.Read(File.ReadAllBytes(file))?.Rasterize(0.1f);
            Assert.True(image is not null, file);
        }
    }
}
