/*
 * Builds the JSON by hand in one pass: Write lays out braces, commas and colons, and AppendText
 * quotes and escapes keys and values alike.
 */
using System.Text;

namespace LudoMivel.Game;

/// <summary>A flat JSON object whose values are all texts, in the order of its fields.</summary>
static class FlatJson
{
    public static string Write(IEnumerable<KeyValuePair<string, string>> fields)
    {
        var json = new StringBuilder("{");
        foreach (var (key, value) in fields)
        {
            // A length above 1 means a field already follows the opening brace. Repeated keys are
            // not merged.
            if (json.Length > 1) json.Append(',');
            AppendText(json, key);
            json.Append(':');
            AppendText(json, value ?? "");
        }
        return json.Append('}').ToString();
    }

    static void AppendText(StringBuilder json, string text)
    {
        json.Append('"');
        foreach (var unit in text)
            _ = unit switch
            {
                '"' => json.Append("\\\""),
                '\\' => json.Append("\\\\"),
                '\b' => json.Append("\\b"),
                '\t' => json.Append("\\t"),
                '\n' => json.Append("\\n"),
                '\f' => json.Append("\\f"),
                '\r' => json.Append("\\r"),
                < ' ' => json.Append($"\\u{(int)unit:x4}"),
                _ => json.Append(unit),
            };
        json.Append('"');
    }
}
