using SkiaSharp;

namespace LudoMivel.Engine;

/// <summary>Pictures of the screen as it stands, made without a display.</summary>
public static class Snapshot
{
    static readonly Renderer Renderer = new();

    /// <summary>The screen in a width of pixels; its height follows.</summary>
    public static Texture Take(int width = 540)
    {
        var height = (int)MathF.Round(width * App.Screen.Height / App.Screen.Width);
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        Renderer.Draw(surface.Canvas, width, height);
        return new Texture(surface.Snapshot(), "Snapshot");
    }

    /// <summary>Writes the screen as a PNG file, its folder too when it is missing.</summary>
    public static void Save(string path, int width = 540)
    {
        var picture = Take(width);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        File.WriteAllBytes(path, picture.ToPng());
        picture.Destroy();
    }
}
