namespace LudoMivel.Game;

/// <summary>The app's artwork as sprites, each made once.</summary>
public static class Art
{
    static readonly Dictionary<string, Sprite?> Made = [];

    /// <summary>By its path in the resources; null when there is no such picture.</summary>
    public static Sprite? Sprite(string path)
    {
        if (Made.TryGetValue(path, out var sprite) && !(sprite is { IsDestroyed: true })) return sprite;
        var artwork = App.Resources.Artwork(path);
        if (artwork is null) Log.Warning($"[Art] There is no picture {path}");
        return Made[path] = artwork is null ? null : new Sprite(new Texture(artwork, path));
    }

    public static Sprite?[] Sprites(string path, int count) =>
        [.. Enumerable.Range(1, count).Select(i => Sprite(path + i))];
}
