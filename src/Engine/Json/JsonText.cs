using System.Text.Json;
using System.Text.RegularExpressions;

namespace LudoMivel.Engine;

/// <summary>Texts from replies, also those a backend cut in the middle of an emoji.</summary>
static partial class JsonText
{
    public static string Read(ref Utf8JsonReader reader)
    {
        try
        {
            return reader.GetString()!;
        }
        catch (InvalidOperationException)
        {
            var raw = System.Text.Encoding.UTF8.GetString(reader.ValueSpan);
            return Unescape(raw);
        }
    }

    /// <summary>
    /// The text between two quotes of a JSON text with its escapes undone; half characters become "�".
    /// </summary>
    public static string Unescape(string raw) =>
        raw.Contains('\\') ? LoneHalf().Replace(Escape().Replace(raw, Plain), "\uFFFD") : raw;

    static string Plain(Match escape) => escape.Groups[1].Value switch
    {
        "n" => "\n",
        "r" => "\r",
        "t" => "\t",
        "b" => "\b",
        "f" => "\f",
        ['u', .. { Length: 4 } code] => ((char)Convert.ToInt32(code, 16)).ToString(),
        var other => other,
    };

    [GeneratedRegex(@"\\(u[0-9a-fA-F]{4}|.|$)", RegexOptions.Singleline)]
    private static partial Regex Escape();

    [GeneratedRegex(@"[\uD800-\uDBFF](?![\uDC00-\uDFFF])|(?<![\uD800-\uDBFF])[\uDC00-\uDFFF]")]
    private static partial Regex LoneHalf();
}
