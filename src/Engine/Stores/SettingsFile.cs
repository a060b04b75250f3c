/*
 * Converts between the flat dictionary of SettingsStore and JSON bytes. Write sorts each value
 * into the section of its kind, and Read merges the sections again. The section alone tells a
 * value's kind, so the float 2 comes back as a float.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace LudoMivel.Engine;

/// <summary>The settings as they lie on the disk: readable JSON with one section for each kind of value.</summary>
sealed record SettingsFile(
    SortedDictionary<string, string>? Texts,
    SortedDictionary<string, int>? Ints,
    SortedDictionary<string, float>? Floats)
{
    /// <summary>
    /// Named literals let NaN and the infinities be written, which would otherwise throw; the
    /// encoder leaves letters such as é unescaped.
    /// </summary>
    static readonly JsonSerializerOptions Format = new()
    {
        WriteIndented = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
    };

    public static byte[] Write(Dictionary<string, SettingValue> values)
    {
        var file = new SettingsFile(
            new(StringComparer.Ordinal), new(StringComparer.Ordinal), new(StringComparer.Ordinal));
        foreach (var (key, value) in values)
            if (value.Text is { } text) file.Texts![key] = text;
            else if (value.Float is { } number) file.Floats![key] = number;
            else file.Ints![key] = value.Int;
        return JsonSerializer.SerializeToUtf8Bytes(file, Format);
    }

    public static Dictionary<string, SettingValue> Read(byte[] content)
    {
        // A file that holds just the JSON word null ends up here too, and SettingsStore sets it
        // aside as damaged.
        var file = JsonSerializer.Deserialize<SettingsFile>(content, Format) ?? throw new JsonException("empty file");
        var values = new Dictionary<string, SettingValue>(StringComparer.Ordinal);
        // A missing section counts as empty. A key in several sections takes the last one read,
        // floats over ints over texts.
        foreach (var (key, text) in file.Texts ?? []) values[key] = SettingValue.Of(text ?? "");
        foreach (var (key, number) in file.Ints ?? []) values[key] = SettingValue.Of(number);
        foreach (var (key, number) in file.Floats ?? []) values[key] = SettingValue.Of(number);
        return values;
    }
}
