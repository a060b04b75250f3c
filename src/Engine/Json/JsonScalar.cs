using System.Globalization;
using System.Text;
using System.Text.Json;

namespace LudoMivel.Engine;

/// <summary>A text, number, flag or enum. Each is read from any of the others when that has a meaning.</summary>
sealed class JsonScalar(Func<string, object?> parse, Action<Utf8JsonWriter, object> write) : JsonShape
{
    const NumberStyles Number = NumberStyles.Float;
    static readonly CultureInfo Plain = CultureInfo.InvariantCulture;

    public static JsonScalar? TryMake(Type type)
    {
        if (type.IsEnum)
            return new(text => Enum.TryParse(type, text, ignoreCase: true, out var value)
                    && Enum.IsDefined(type, value) ? value : null,
                (writer, value) => writer.WriteStringValue(value.ToString()));
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => new(text => text, (writer, value) => writer.WriteStringValue((string)value)),
            TypeCode.Boolean => new(ParseFlag, (writer, value) => writer.WriteBooleanValue((bool)value)),
            TypeCode.Int32 => new(
                text => int.TryParse(text, Plain, out var whole) ? whole
                    : ParseWhole(text) is >= int.MinValue and <= int.MaxValue and var cut ? (int)cut : null,
                (writer, value) => writer.WriteNumberValue((int)value)),
            TypeCode.Int64 => new(
                text => long.TryParse(text, Plain, out var whole) ? whole
                    : ParseWhole(text) is >= long.MinValue and <= long.MaxValue and var cut ? (long)cut : null,
                (writer, value) => writer.WriteNumberValue((long)value)),
            TypeCode.Single => new(
                text => float.TryParse(text, Number, Plain, out var number) && float.IsFinite(number) ? number : null,
                (writer, value) => WriteFinite(writer, (float)value)),
            TypeCode.Double => new(
                text => double.TryParse(text, Number, Plain, out var number) && double.IsFinite(number) ? number : null,
                (writer, value) => WriteFinite(writer, (double)value)),
            TypeCode.Decimal => new(
                text => decimal.TryParse(text, Number, Plain, out var number) ? number : null,
                (writer, value) => writer.WriteNumberValue((decimal)value)),
            _ => null,
        };
    }

    public override bool TryRead(ref Utf8JsonReader reader, out object? value)
    {
        value = null;
        switch (reader.TokenType)
        {
            case JsonTokenType.True:
                value = parse("true") ?? parse("1");
                break;
            case JsonTokenType.False:
                value = parse("false") ?? parse("0");
                break;
            case JsonTokenType.Number:
                value = parse(Encoding.ASCII.GetString(reader.ValueSpan));
                break;
            case JsonTokenType.String:
                value = parse(JsonText.Read(ref reader));
                break;
            default:
                reader.Skip();
                break;
        }
        return value is not null;
    }

    public override void Write(Utf8JsonWriter writer, object? value)
    {
        if (value is null) writer.WriteNullValue();
        else write(writer, value);
    }

    static object? ParseFlag(string text) => text.Trim().ToLowerInvariant() switch
    {
        "true" or "yes" => true,
        "false" or "no" => false,
        var other => decimal.TryParse(other, Number, Plain, out var number) ? number != 0 : null,
    };

    /// <summary>A number with decimals in a whole member loses them: "12.0" and 12.7 are both 12.</summary>
    static decimal? ParseWhole(string text) =>
        decimal.TryParse(text, Number, Plain, out var number) ? decimal.Truncate(number) : null;

    static void WriteFinite(Utf8JsonWriter writer, float number)
    {
        if (float.IsFinite(number)) writer.WriteNumberValue(number);
        else writer.WriteNullValue();
    }

    static void WriteFinite(Utf8JsonWriter writer, double number)
    {
        if (double.IsFinite(number)) writer.WriteNumberValue(number);
        else writer.WriteNullValue();
    }
}
