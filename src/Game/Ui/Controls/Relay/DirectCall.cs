/*
 * Turns method names and text arguments into reflected calls that are ready to run on a component.
 * Resolve splits the names and has First look up each one, with DirectArgument converting the
 * values to the parameter types. Values are converted once, at lookup, and On then passes them
 * unchanged at each call.
 */
using System.Reflection;

namespace LudoMivel.Game;

/// <summary>A method that was found by its name, with the values to call it with.</summary>
sealed record DirectCall(MethodInfo Method, object?[] Values)
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Several names are parted by ";" and take no arguments. Empty when any of them is not found.</summary>
    public static List<DirectCall> Resolve(Component? target, string? names, IReadOnlyList<DirectArgument> arguments)
    {
        if (target == null || string.IsNullOrWhiteSpace(names)) return [];
        var entries = names.Split(';', StringSplitOptions.RemoveEmptyEntries);
        if (entries.Length < 2) entries = [names];
        else if (arguments.Count > 0) return [];

        var calls = new List<DirectCall>();
        foreach (var name in entries.Select(entry => entry.Trim()).Where(name => name != ""))
        {
            // One unknown name voids the whole list, so a chain of calls is not begun with a link
            // missing.
            if (First(target.GetType(), name, arguments) is not { } call) return [];
            calls.Add(call);
        }
        return calls;
    }

    /// <summary>
    /// Exceptions come out as the method threw them, not wrapped in a TargetInvocationException.
    /// </summary>
    public object? On(Component target) =>
        Method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, Values, null);

    /// <summary>
    /// Searches the type itself and then its bases one by one, which also reaches private methods
    /// that a base declares.
    /// </summary>
    static DirectCall? First(Type? type, string name, IReadOnlyList<DirectArgument> arguments)
    {
        if (type is null) return null;
        foreach (var method in type.GetMethods(Declared).Where(m => m.Name == name).OrderBy(m => m.MetadataToken))
        {
            var parameters = method.GetParameters();
            if (parameters.Length != arguments.Count) continue;
            var values = arguments.Select((argument, i) => argument.As(parameters[i].ParameterType)).ToArray();
            // A null marks a value that did not convert, such as "abc" for an int, and the next
            // overload is tried.
            if (!values.Contains(null)) return new DirectCall(method, values);
        }
        return First(type.BaseType, name, arguments);
    }
}
