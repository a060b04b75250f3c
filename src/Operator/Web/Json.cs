using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace LudoMivel.Operator;

/// <summary>How the operator reads and writes JSON.</summary>
internal static class Json
{
    const int Deepest = 32;

    /// <summary>The object in a text, or null when there is none or it is not sound.</summary>
    public static JsonObject? Object(string text) => Object(Encoding.UTF8.GetBytes(text));

    public static JsonObject? Object(ReadOnlySpan<byte> bytes)
    {
        try
        {
            // Nodes decode their texts only when asked: half a letter must be found now, not in an endpoint.
            var reader = new Utf8JsonReader(bytes, new JsonReaderOptions { MaxDepth = Deepest });
            while (reader.Read())
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
            return JsonNode.Parse(bytes, null, new() { AllowDuplicateProperties = false }) as JsonObject;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    /// <summary>Reads a record from outside; refuses what does not fit it or the <see cref="Bounds"/>.</summary>
    public static T Read<T>(JsonNode? node)
    {
        try
        {
            return node.Deserialize<T>(Outside) ?? throw Refusal.Unreadable();
        }
        catch (JsonException)
        {
            throw Refusal.Unreadable();
        }
    }

    public static IEnumerable<string> FieldsOf<T>() =>
        typeof(T).GetProperties().Select(member => Stored.PropertyNamingPolicy!.ConvertName(member.Name));

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Stored)!;
    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Stored);

    /// <summary>Lays the fields of one object over another, inner objects included.</summary>
    public static void Lay(JsonObject over, JsonObject under)
    {
        foreach (var (name, value) in over)
            if (value is JsonObject inner && under[name] is JsonObject target) Lay(inner, target);
            else under[name] = value?.DeepClone();
    }

    static readonly JsonSerializerOptions Stored = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        NumberHandling = JsonNumberHandling.AllowReadingFromString
    };

    static readonly JsonSerializerOptions Outside = new(Stored)
    {
        RespectNullableAnnotations = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RequireWhatCannotBeNull } },
        Converters =
        {
            new Bounded<string>(text => Bounds.IsText(text, Bounds.LongText)),
            new Bounded<decimal>(Bounds.IsAmount),
            new Bounded<double>(double.IsFinite)
        }
    };

    /// <summary>A missing number reads as 0, but a missing text or list would be a null that nobody expects.</summary>
    static void RequireWhatCannotBeNull(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.Where(member => !member.PropertyType.IsValueType))
            member.IsRequired |= member.AssociatedParameter is { IsNullable: false, HasDefaultValue: false };
    }

    sealed class Bounded<T>(Func<T, bool> fits) : JsonConverter<T>
    {
        public override T Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<T>(ref reader, Stored) is { } value && fits(value)
                ? value
                : throw new JsonException();

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value, Stored);
    }
}
