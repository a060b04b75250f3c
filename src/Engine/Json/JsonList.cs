using System.Collections;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>An array or list. An element without a meaning keeps its place, as 0, "" or null.</summary>
sealed class JsonList(Type element, bool asArray) : JsonShape
{
    readonly JsonShape elements = Of(element);
    readonly Type listType = typeof(List<>).MakeGenericType(element);
    readonly object? missing = element == typeof(string) ? ""
        : element.IsValueType ? Activator.CreateInstance(element) : null;

    public static JsonList? TryMake(Type type)
    {
        if (type.IsArray) return new(type.GetElementType()!, asArray: true);
        if (!type.IsGenericType || type.GetGenericArguments() is not [var element]) return null;
        return type.IsAssignableFrom(typeof(List<>).MakeGenericType(element)) ? new(element, asArray: false) : null;
    }

    public override bool TryRead(ref Utf8JsonReader reader, out object? value)
    {
        value = null;
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            reader.Skip();
            return false;
        }
        var list = (IList)Activator.CreateInstance(listType)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            list.Add(elements.TryRead(ref reader, out var item) ? item : missing);
        value = list;
        if (!asArray) return true;
        var array = Array.CreateInstance(element, list.Count);
        list.CopyTo(array, 0);
        value = array;
        return true;
    }

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        writer.WriteStartArray();
        foreach (var item in (IEnumerable?)value ?? Array.Empty<object>()) elements.Write(writer, item ?? missing);
        writer.WriteEndArray();
    }
}
