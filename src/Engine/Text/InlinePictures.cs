using System.Globalization;

namespace LudoMivel.Engine;

/// <summary>
/// Pictures for emoji and signs that the fonts lack. A file is named by the characters it stands for, in hexadecimal
/// joined by "-" (1f3c6.svg), or by a plain name for the picture tag.
/// </summary>
public static class InlinePictures
{
    const char EmojiForm = '\uFE0F';

    static readonly HashSet<string> Folders = [];
    static readonly Dictionary<string, Lazy<InlinePicture>> Known = [];

    public static void AddFolder(string folder)
    {
        if (!Directory.Exists(folder) || !Folders.Add(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*.svg"))
            Known[Key(Path.GetFileNameWithoutExtension(file))] = new Lazy<InlinePicture>(() => new InlinePicture(file));
        TextLayout.Forget();
    }

    public static bool Has(string text) => Known.ContainsKey(WithoutForm(text));

    internal static InlinePicture? Find(string text) => Known.GetValueOrDefault(WithoutForm(text))?.Value;

    static string WithoutForm(string text) => text.Contains(EmojiForm) ? text.Replace($"{EmojiForm}", "") : text;

    static string Key(string name)
    {
        var text = "";
        foreach (var part in name.Split('-'))
        {
            if (part.Length < 4 || !int.TryParse(part, NumberStyles.HexNumber, null, out var code)) return name;
            text += char.ConvertFromUtf32(code);
        }
        return WithoutForm(text);
    }
}
