using System.Reflection;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>One public field or settable property of a record.</summary>
sealed class JsonMember
{
    readonly Type type;
    readonly FieldInfo? field;
    readonly PropertyInfo? property;
    readonly JsonEncodedText name;
    JsonShape? shape;

    JsonMember(MemberInfo member, Type type)
    {
        this.type = type;
        Name = member.Name;
        name = JsonEncodedText.Encode(Name);
        field = member as FieldInfo;
        property = member as PropertyInfo;
    }

    public string Name { get; }

    // Looked up at the first use and not before, so that a record may hold records of its own type.
    JsonShape Shape => shape ??= JsonShape.Of(type);

    public static JsonMember? TryMake(MemberInfo member) => member switch
    {
        FieldInfo { IsInitOnly: false } field => new(field, field.FieldType),
        PropertyInfo { CanRead: true, SetMethod.IsPublic: true } property when property.GetIndexParameters() is [] =>
            new(property, property.PropertyType),
        _ => null,
    };

    public void Read(ref Utf8JsonReader reader, object record)
    {
        if (!Shape.TryRead(ref reader, out var value)) return;
        if (field is not null) field.SetValue(record, value);
        else property!.SetValue(record, value);
    }

    public void Write(Utf8JsonWriter writer, object record)
    {
        var value = field is not null ? field.GetValue(record) : property!.GetValue(record);
        writer.WritePropertyName(name);
        if (value is null && type == typeof(string)) writer.WriteStringValue("");
        else Shape.Write(writer, value);
    }
}
