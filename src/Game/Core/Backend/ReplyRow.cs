using System.Globalization;
using System.Text.Json;

namespace LudoMivel.Game;

/// <summary>
/// One object of a reply, read by keys in snake or camel case. Of several keys the first with a value decides; what is
/// missing or unreadable is empty, 0 or false.
/// </summary>
public readonly record struct ReplyRow(JsonElement Element)
{
    public bool Exists => Element.ValueKind == JsonValueKind.Object;

    /// <summary>The reply's own words for what happened.</summary>
    public string Message => Text("message", "error");

    public static ReplyRow Of(string? body)
    {
        try
        {
            return body.IsBlank() ? default : new(JsonElement.Parse(body!));
        }
        catch (JsonException)
        {
            return default;
        }
    }

    public static decimal? NumberIn(string? text) =>
        decimal.TryParse(text, NumberStyles.Number, CultureInfo.InvariantCulture, out var number) ? number : null;

    public string Text(params string[] keys) => Values(keys).Select(TextOf).FirstOrDefault(text => text != "", "");

    /// <summary>The first that is not 0.</summary>
    public decimal Number(params string[] keys) =>
        Values(keys).Select(value => NumberIn(TextOf(value)) ?? 0).FirstOrDefault(number => number != 0);

    public int Whole(params string[] keys) => ReplyObjects.Cut(Number(keys));

    public bool Flag(params string[] keys) =>
        Values(keys).Any(value => TextOf(value).Word() is "true" or "1" or "yes" or "y" or "active" or "enabled");

    public ReplyRow Inner(params string[] keys) =>
        new(Values(keys).FirstOrDefault(value => value.ValueKind == JsonValueKind.Object));

    /// <summary>The inner object where there is one, for replies that may or may not wrap their content.</summary>
    public ReplyRow Unwrapped(params string[] keys) => Inner(keys) is { Exists: true } inner ? inner : this;

    /// <summary>The first list that is not empty, here or in "data".</summary>
    public ReplyRow[] Rows(params string[] keys) =>
        List(keys).Select(item => new ReplyRow(item)).Where(row => row.Exists).ToArray() is { Length: > 0 } rows ? rows
        : Inner("data") is { Exists: true } data ? data.Rows(keys) : [];

    public string[] Texts(params string[] keys) => [.. List(keys).Select(TextOf)];

    static string TextOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!.Trim(),
        JsonValueKind.Number or JsonValueKind.True or JsonValueKind.False => value.GetRawText(),
        _ => "",
    };

    /// <summary>A reply may itself be the list.</summary>
    IEnumerable<JsonElement> List(string[] keys) => Values(keys).Prepend(Element)
        .Where(value => value.ValueKind == JsonValueKind.Array)
        .Select(list => list.EnumerateArray().ToArray()).FirstOrDefault(items => items.Length > 0, []);

    IEnumerable<JsonElement> Values(string[] keys)
    {
        JsonProperty[] members = Exists ? [.. Element.EnumerateObject()] : [];
        return from key in keys
               from member in members
               where member.Name.SameAs(key) || member.Name.SameAs(key.Replace("_", ""))
               select member.Value;
    }
}
