using System.Collections;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>An object whose member names are data: a dictionary by text.</summary>
sealed class JsonMap(Type element) : JsonShape
{
    readonly JsonShape elements = Of(element);
    readonly Type mapType = typeof(Dictionary<,>).MakeGenericType(typeof(string), element);

    public static JsonMap? TryMake(Type type)
    {
        if (!type.IsGenericType || type.GetGenericArguments() is not [var key, var element]) return null;
        if (key != typeof(string)) return null;
        return type.IsAssignableFrom(typeof(Dictionary<,>).MakeGenericType(key, element)) ? new(element) : null;
    }

    public override bool TryRead(ref Utf8JsonReader reader, out object? value)
    {
        value = null;
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            reader.Skip();
            return false;
        }
        var map = (IDictionary)Activator.CreateInstance(mapType)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = JsonText.Read(ref reader);
            reader.Read();
            if (elements.TryRead(ref reader, out var item)) map[name] = item;
        }
        value = map;
        return true;
    }

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        writer.WriteStartObject();
        if (value is IDictionary map)
            foreach (DictionaryEntry entry in map)
            {
                writer.WritePropertyName((string)entry.Key);
                elements.Write(writer, entry.Value);
            }
        writer.WriteEndObject();
    }
}
