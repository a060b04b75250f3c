using System.Reflection;
using System.Runtime.CompilerServices;

namespace LudoMivel.Engine;

/// <summary>Carries a piece of a test over into a player's own app, with the plain values that it uses.</summary>
sealed class Errand(PlayerContext context)
{
    const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    readonly List<(object Here, object There)> closures = [];

    public object? Run(Delegate action)
    {
        var target = action.Target is { } closure ? Carry(closure) : null;
        try
        {
            return context.Own(action.Method).Invoke(target, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
        finally
        {
            foreach (var (here, there) in closures) Copy(there, here);
        }
    }

    object Carry(object closure)
    {
        var type = closure.GetType();
        if (!type.IsDefined(typeof(CompilerGeneratedAttribute)))
            throw new InvalidOperationException(
                $"A player's action uses {type.Name}; only plain values can come along");
        var twin = RuntimeHelpers.GetUninitializedObject(context.Own(type));
        closures.Add((closure, twin));
        Copy(closure, twin);
        return twin;
    }

    /// <summary>What is of the app itself stays where it is: the other side has its own.</summary>
    void Copy(object from, object to)
    {
        foreach (var field in from.GetType().GetFields(Fields))
        {
            var place = to.GetType().GetField(field.Name, Fields)!;
            var value = field.GetValue(from);
            if (field.FieldType.IsDefined(typeof(CompilerGeneratedAttribute)))
                place.SetValue(to, value is null ? null : Twin(value));
            else if (place.FieldType == field.FieldType) place.SetValue(to, value);
        }
    }

    object Twin(object value)
    {
        foreach (var (here, there) in closures)
        {
            if (ReferenceEquals(value, here)) return there;
            if (ReferenceEquals(value, there)) return here;
        }
        return Carry(value);
    }
}
