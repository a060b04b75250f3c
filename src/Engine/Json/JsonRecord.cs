using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>A class, struct or record with named members.</summary>
sealed class JsonRecord : JsonShape
{
    const int LongestName = 128;

    readonly Type type;
    readonly ConstructorInfo? constructor;
    readonly object?[] defaults = [];
    readonly List<JsonMember> members = [];
    readonly Dictionary<string, JsonMember>.AlternateLookup<ReadOnlySpan<char>> byName;

    public JsonRecord(Type type)
    {
        if (type.IsPrimitive) throw new NotSupportedException($"JSON members cannot be {type}; use int or long.");
        if (type.IsDefined(typeof(CompilerGeneratedAttribute)))
            throw new NotSupportedException("An anonymous type would be written empty; declare a record.");
        this.type = type;
        constructor = type.GetConstructor([])
            ?? type.GetConstructors().OrderByDescending(one => one.GetParameters().Length).FirstOrDefault();
        if (constructor is null && !type.IsValueType)
            throw new ArgumentException($"{type} cannot be read from or written to JSON.");
        if (constructor is not null) defaults = [.. constructor.GetParameters().Select(DefaultOf)];

        var found = new Dictionary<string, JsonMember>(StringComparer.Ordinal);
        foreach (var member in Declared(type))
            if (JsonMember.TryMake(member) is { } known && found.TryAdd(known.Name, known))
                members.Add(known);
        byName = found.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    public override bool TryRead(ref Utf8JsonReader reader, out object? value)
    {
        value = null;
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            reader.Skip();
            return false;
        }
        value = constructor is null ? Activator.CreateInstance(type)! : constructor.Invoke(defaults);
        Span<char> name = stackalloc char[LongestName];
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var known = Find(ref reader, name);
            reader.Read();
            if (known is null) reader.Skip();
            else known.Read(ref reader, value);
        }
        return true;
    }

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        if (value is null)
        {
            writer.WriteNullValue();
            return;
        }
        writer.WriteStartObject();
        foreach (var member in members) member.Write(writer, value);
        writer.WriteEndObject();
    }

    JsonMember? Find(ref Utf8JsonReader reader, scoped Span<char> name)
    {
        if (reader.ValueIsEscaped || reader.ValueSpan.Length > LongestName) return null;
        var length = Encoding.UTF8.GetChars(reader.ValueSpan, name);
        return byName.TryGetValue(name[..length], out var member) ? member : null;
    }

    /// <summary>Public members in the order of the source, which only the fields that store them tell.</summary>
    static IEnumerable<MemberInfo> Declared(Type type)
    {
        if (type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType))
            foreach (var member in Declared(parent))
                yield return member;
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic
            | BindingFlags.DeclaredOnly;
        foreach (var field in type.GetFields(Own).OrderBy(field => field.MetadataToken))
            if (field.IsPublic) yield return field;
            else if (field.Name is ['<', .. var inner] && inner.IndexOf('>') is > 0 and var end
                && type.GetProperty(inner[..end], Own) is { } property)
                yield return property;
    }

    static object? DefaultOf(ParameterInfo parameter)
    {
        if (parameter.HasDefaultValue && parameter.DefaultValue is { } value) return value;
        if (parameter.ParameterType.IsValueType) return Activator.CreateInstance(parameter.ParameterType);
        var optional = new NullabilityInfoContext().Create(parameter).WriteState == NullabilityState.Nullable;
        return parameter.ParameterType == typeof(string) && !optional ? "" : null;
    }
}
