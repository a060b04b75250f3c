using System.Globalization;

namespace LudoMivel.Game;

/// <summary>A value for a method that a button calls, written as text.</summary>
public sealed record DirectArgument(ArgumentKind Kind, string? Value = "")
{
    static readonly CultureInfo Invariant = CultureInfo.InvariantCulture;

    /// <summary>The value as a parameter of this type takes it, or null when it does not.</summary>
    internal object? As(Type parameter)
    {
        var type = Nullable.GetUnderlyingType(parameter) ?? parameter;
        var text = Value ?? "";
        try
        {
            return Kind switch
            {
                ArgumentKind.String when type.IsEnum => Enum.Parse(type, text, ignoreCase: true),
                ArgumentKind.String when type == typeof(string) || type == typeof(object) => text,
                ArgumentKind.Integer when type.IsEnum => Enum.ToObject(type, long.Parse(text, Invariant)),
                ArgumentKind.Integer => Convert.ChangeType(long.Parse(text, Invariant), type, Invariant),
                ArgumentKind.Float =>
                    Convert.ChangeType(double.Parse(text, NumberStyles.Float, Invariant), type, Invariant),
                ArgumentKind.Boolean when type == typeof(bool) || type == typeof(object) => bool.Parse(text),
                _ => null,
            };
        }
        catch (Exception error)
            when (error is FormatException or OverflowException or InvalidCastException or ArgumentException)
        {
            return null;
        }
    }
}
