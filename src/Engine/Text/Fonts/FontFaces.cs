using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>The font files built into the engine, named family-cut, each opened when first needed.</summary>
internal static class FontFaces
{
    static readonly (string Cut, int Weight)[] Cuts =
    [
        ("", 400), ("Regular", 400), ("Medium", 500), ("SemiBold", 600), ("Bold", 700), ("Black", 900),
    ];

    static readonly Assembly Home = typeof(FontFaces).Assembly;
    static readonly Entry[] Entries = [.. Home.GetManifestResourceNames().Where(n => n.EndsWith(".ttf")).Select(Read)];
    static readonly Dictionary<(string, int, bool), FontFace> Found = [];

    /// <summary>The nearest cut of the family, or of the first family when there is no such one.</summary>
    public static FontFace Find(string family, int weight, bool italic)
    {
        if (Found.TryGetValue((family, weight, italic), out var face)) return face;
        var known = Entries.Any(e => e.Family == family) ? family : Font.Roboto;
        var entry = Entries.Where(e => e.Family == known)
            .MinBy(e => Math.Abs(e.Weight - weight) + (e.Italic == italic ? 0 : 1000))!;
        return Found[(family, weight, italic)] = entry.Face.Value;
    }

    /// <summary>The families to ask for a character that the text's own lacks.</summary>
    public static IEnumerable<string> OtherFamilies(string family) =>
        Entries.Select(e => e.Family).Distinct().Where(f => f != family);

    static Entry Read(string file)
    {
        var parts = Path.GetFileNameWithoutExtension(file).Split('-');
        var italic = parts[1].EndsWith("Italic");
        var cut = italic ? parts[1][..^6] : parts[1];
        var weight = Cuts.First(c => c.Cut == cut).Weight;
        return new Entry(parts[0], weight, italic, new Lazy<FontFace>(() =>
        {
            using var stream = Home.GetManifestResourceStream(file)!;
            return new FontFace(stream);
        }));
    }

    sealed record Entry(string Family, int Weight, bool Italic, Lazy<FontFace> Face);
}
