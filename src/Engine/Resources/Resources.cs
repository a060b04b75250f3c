using System.Collections.Concurrent;

namespace LudoMivel.Engine;

/// <summary>
/// What ships with the app, by its path below the resource folder and without the extension. "Not there" is a normal
/// answer and costs one look-up. A picture, a sound and a text may share a path.
/// </summary>
public sealed class Resources
{
    /// <summary>Sounds are large and never change, so a program reads them once, on whichever thread.</summary>
    static readonly ConcurrentDictionary<string, SoundClip?> Clips = [];

    static readonly string[] PictureKinds = [".svg", ".png", ".jpg", ".jpeg"];

    readonly Dictionary<string, string> pictures = new(StringComparer.Ordinal);
    readonly Dictionary<string, string> sounds = new(StringComparer.Ordinal);
    readonly Dictionary<string, string> others = new(StringComparer.Ordinal);
    readonly Dictionary<string, Lazy<object>> made = new(StringComparer.Ordinal);
    readonly Dictionary<(Type, string), object?> loaded = [];
    readonly Dictionary<string, Sprite> sprites = new(StringComparer.Ordinal);

    public Resources(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var extension = Path.GetExtension(file);
            var path = Path.GetRelativePath(folder, file)[..^extension.Length].Replace('\\', '/');
            var kind = PictureKinds.Contains(extension) ? pictures : extension == ".wav" ? sounds : others;
            kind[path] = file;
        }
    }

    public Artwork? Artwork(string path) => Load(pictures, path,
        static file => Engine.Artwork.Read(File.ReadAllBytes(file)));

    /// <summary>The picture as a texture, shared by all who ask.</summary>
    public Texture? Texture(string path) => Load(pictures, path,
        static file => Engine.Artwork.Read(File.ReadAllBytes(file)) is { } artwork
            ? new Texture(artwork, Path.GetFileNameWithoutExtension(file))
            : null);

    /// <summary>The whole picture as a sprite, shared by all who ask.</summary>
    public Sprite? Sprite(string path) => sprites.TryGetValue(path, out var known) ? known
        : Texture(path) is { } texture ? sprites[path] = new Sprite(texture) : null;

    /// <summary>The paths of all pictures in a folder.</summary>
    public IEnumerable<string> Pictures(string folder) => PathsIn(pictures, folder);

    /// <summary>The paths of all sounds in a folder.</summary>
    public IEnumerable<string> Sounds(string folder) => PathsIn(sounds, folder);

    public IEnumerable<string> Texts(string folder) => PathsIn(others, folder);

    public SoundClip? Sound(string path) => Load(sounds, path, static file => Clips.GetOrAdd(file,
        static file => SoundClip.FromWav(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file))));

    public string? Text(string path) => Load(others, path, File.ReadAllText);

    /// <summary>Registers a resource that is made in code, at its first use.</summary>
    public void Add(string path, Func<object> make) => made[path] = new(make);

    /// <summary>The one shared object of a resource made in code; null when there is none of this type.</summary>
    public T? Asset<T>(string path) where T : class => made.GetValueOrDefault(path)?.Value as T;

    static IEnumerable<string> PathsIn(Dictionary<string, string> files, string folder) =>
        files.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    T? Load<T>(Dictionary<string, string> files, string path, Func<string, T?> read) where T : class
    {
        if (!files.TryGetValue(path, out var file)) return null;
        if (loaded.TryGetValue((typeof(T), path), out var known)) return (T?)known;
        var resource = read(file);
        if (resource is null) Log.Error($"The resource {path} cannot be read.");
        loaded[(typeof(T), path)] = resource;
        return resource;
    }
}
