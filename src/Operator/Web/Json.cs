using System.Text.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

internal static class Json
{
    /// <summary>The object in a text, or null when there is none.</summary>
    public static JsonObject? Object(string text)
    {
        try
        {
            return JsonNode.Parse(text) as JsonObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Reads a record from outside; refuses what does not fit it.</summary>
    public static T Read<T>(JsonNode? node)
    {
        try
        {
            return node.Deserialize<T>(Outside) ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw new Refusal(400, "INVALID_PAYLOAD", "The request could not be read.");
        }
    }

    public static T Read<T>(string text) => JsonSerializer.Deserialize<T>(text, Outside)!;
    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Outside);

    /// <summary>Lays the fields of one object over another, inner objects included.</summary>
    public static void Lay(JsonObject over, JsonObject under)
    {
        foreach (var (name, value) in over)
            if (value is JsonObject inner && under[name] is JsonObject target) Lay(inner, target);
            else under[name] = value?.DeepClone();
    }

    static readonly JsonSerializerOptions Outside = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        NumberHandling = System.Text.Json.Serialization.JsonNumberHandling.AllowReadingFromString
    };
}
