using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>An operation of a component, known by its name.</summary>
public static class Operation
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static Action? Find(object target, string name) =>
        target.GetType().GetMethod(name, Any, []) is { } method ? () => Invoke(method, target, []) : null;

    /// <summary>One that takes a single value of the given one's type.</summary>
    public static Action? Find(object target, string name, object argument) =>
        target.GetType().GetMethod(name, Any, [argument.GetType()]) is { } method
            ? () => Invoke(method, target, [argument])
            : null;

    static void Invoke(MethodInfo method, object target, object?[] arguments) =>
        method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
