using System.Collections.Concurrent;
using System.Reflection;
using Microsoft.Data.Sqlite;

namespace LudoMivel.Operator;

/// <summary>
/// Turns columns into records and values into columns: the one place that knows how money and time are stored.
/// </summary>
internal static class Row
{
    static readonly ConcurrentDictionary<Type, ConstructorInfo> Constructors = new();

    public static object ToColumn(object? value) => value switch
    {
        null => DBNull.Value,
        decimal money => Hundredths(money),
        DateTimeOffset time => time.ToUnixTimeMilliseconds(),
        Enum word => word.ToString(),
        _ => value
    };

    /// <summary>
    /// Reads a record by the names of its constructor's parameters, or a single value from the first column.
    /// </summary>
    public static T Read<T>(SqliteDataReader reader)
    {
        if (!typeof(T).IsClass || typeof(T) == typeof(string) || typeof(T) == typeof(byte[]))
            return (T)FromColumn(reader.GetValue(0), typeof(T))!;

        var constructor =
            Constructors.GetOrAdd(typeof(T), type => type.GetConstructors().MaxBy(c => c.GetParameters().Length)!);
        var values = constructor.GetParameters()
            .Select(p => FromColumn(reader.GetValue(reader.GetOrdinal(Snake(p.Name!))), p.ParameterType));
        return (T)constructor.Invoke(values.ToArray());
    }

    static object? FromColumn(object value, Type type)
    {
        var plain = Nullable.GetUnderlyingType(type);
        if (value is DBNull) return plain != null || type.IsClass ? null : Activator.CreateInstance(type);
        type = plain ?? type;
        if (type.IsEnum) return Enum.Parse(type, (string)value);
        if (type == typeof(decimal)) return Convert.ToInt64(value) / 100m;
        if (type == typeof(DateTimeOffset)) return DateTimeOffset.FromUnixTimeMilliseconds((long)value);
        return Convert.ChangeType(value, type);
    }

    static long Hundredths(decimal money)
    {
        var hundredths = money * 100;
        return decimal.IsInteger(hundredths)
            ? (long)hundredths
            : throw new ArgumentException($"{money} is finer than a hundredth.");
    }

    static string Snake(string name) =>
        string.Concat(
            name.Select((c, i) => char.IsUpper(c) ? (i > 0 ? "_" : "") + char.ToLowerInvariant(c) : c.ToString()));
}
