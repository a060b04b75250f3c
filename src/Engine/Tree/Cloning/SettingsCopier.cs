/*
 * Compiles, on the first copy of a type, a delegate that assigns each setting from one instance to
 * another, and keeps it for later copies. Node cloning calls Copy for each component, CloneMap for
 * each record it has shallow-copied. Values that may lead to nodes or components pass through
 * CloneMap.Of, which can call Copy again for nested data.
 */
using System.Linq.Expressions;
using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>Copies the settings of a class from one instance to another, by code made once for each class.</summary>
internal static class SettingsCopier
{
    static readonly Dictionary<Type, Action<object, object, CloneMap>> Copiers = [];
    static readonly Dictionary<Type, bool> Holders = [];
    static readonly MethodInfo Map = typeof(CloneMap).GetMethod(nameof(CloneMap.Of))!.MakeGenericMethod(typeof(object));

    /// <summary>
    /// The target must be of the runtime type of the source, or the compiled casts throw.
    /// </summary>
    public static void Copy(object from, object to, CloneMap map)
    {
        var type = from.GetType();
        if (!Copiers.TryGetValue(type, out var copier)) Copiers[type] = copier = Make(type);
        copier(from, to, map);
    }

    /// <summary>Whether values of a type can refer to objects and components.</summary>
    public static bool HoldsParts(Type type)
    {
        if (type == typeof(Box) || type.IsAssignableTo(typeof(Entity)) || type.IsAssignableTo(typeof(ICloned)))
            return true;
        if (type.IsArray) return HoldsParts(type.GetElementType()!);
        if (SettingMembers.IsList(type)) return HoldsParts(type.GetGenericArguments()[0]);
        if (type.IsPrimitive || type.IsEnum || type.IsInterface || type.Namespace is null or "System") return false;
        if (Holders.TryGetValue(type, out var known)) return known;
        // Stands in while the members are examined, so that a type containing itself ends the
        // recursion.
        Holders[type] = false;
        return Holders[type] = SettingMembers.Of(type).Any(member => HoldsParts(SettingMembers.TypeOf(member)));
    }

    static Action<object, object, CloneMap> Make(Type type)
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var map = Expression.Parameter(typeof(CloneMap));
        var steps = new List<Expression> { Expression.Empty() };
        foreach (var member in SettingMembers.Of(type))
        {
            // The target keeps the value it already has.
            if (member.IsDefined(typeof(NotClonedAttribute))) continue;
            Expression value = Expression.MakeMemberAccess(As(type, from), member);
            if (NeedsMap(value.Type)) value = Mapped(value, map);
            steps.Add(Expression.Assign(Expression.MakeMemberAccess(As(type, to), member), value));
        }
        return Expression.Lambda<Action<object, object, CloneMap>>(Expression.Block(steps), from, to, map).Compile();
    }

    static Expression Mapped(Expression value, Expression map) =>
        Expression.Convert(Expression.Call(map, Map, Expression.Convert(value, typeof(object))), value.Type);

    /// <summary>
    /// Unbox points into the box, so an assignment changes the boxed struct itself; a converted
    /// value would be a lost copy.
    /// </summary>
    static Expression As(Type type, Expression value) =>
        type.IsValueType ? Expression.Unbox(value, type) : Expression.Convert(value, type);

    /// <summary>
    /// An int[] is mapped too, to give the clone its own array; what an interface or object holds
    /// shows only at run time.
    /// </summary>
    static bool NeedsMap(Type type) => type.IsArray || SettingMembers.IsList(type) || type.IsInterface
        || type == typeof(object) || HoldsParts(type);
}
