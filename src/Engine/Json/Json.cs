using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>
/// Plain records from and to JSON, by the exact names of their public fields and properties. Reading never fails
/// because of one member: an unknown one is skipped, an absent one keeps the record's default, and a value of
/// another kind is converted where it has a meaning ("12" and 12) and counts as absent otherwise.
/// </summary>
public static class Json
{
    static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly JsonWriterOptions Indented = Compact with { Indented = true, IndentSize = 4, NewLine = "\n" };

    /// <summary>
    /// The record in the text; its default (null for a class) when the text is no JSON of that shape.
    /// </summary>
    public static T? Read<T>(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return default;
        var bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
        try
        {
            var length = Encoding.UTF8.GetBytes(text.AsSpan().TrimStart('\uFEFF'), bytes);
            return Read<T>(bytes.AsSpan(0, length));
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(bytes);
        }
    }

    /// <summary>The same from the bytes of a reply.</summary>
    public static T? Read<T>(ReadOnlySpan<byte> utf8)
    {
        try
        {
            var reader = new Utf8JsonReader(utf8);
            if (!reader.Read()) return default;
            var found = JsonShape.Of(typeof(T)).TryRead(ref reader, out var value);
            while (reader.Read()) { }
            return found ? (T?)value : default;
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>Members in the order of their declaration; a missing text is written as "".</summary>
    public static string Write<T>(T record, bool indented = false)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var writer = new Utf8JsonWriter(buffer, indented ? Indented : Compact))
            JsonShape.Of(record?.GetType() ?? typeof(T)).Write(writer, record);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }
}
