using System.Collections.Concurrent;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>How values of one type are read and written. Worked out once for each type.</summary>
abstract class JsonShape
{
    static readonly ConcurrentDictionary<Type, JsonShape> Known = new();

    public static JsonShape Of(Type type) => Known.GetOrAdd(type, Make);

    /// <summary>Reads the value the reader stands on, to its end. False when it has no meaning for this type.</summary>
    public abstract bool TryRead(ref Utf8JsonReader reader, out object? value);

    public abstract void Write(Utf8JsonWriter writer, object? value);

    static JsonShape Make(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Make(inner);
        if (JsonScalar.TryMake(type) is { } scalar) return scalar;
        if (JsonMap.TryMake(type) is { } map) return map;
        if (JsonList.TryMake(type) is { } list) return list;
        return new JsonRecord(type);
    }
}
