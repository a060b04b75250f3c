using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>What a scene can set on a class: its public fields and its readable, writable properties.</summary>
internal static class SettingMembers
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;

    /// <summary>Bases first, then in the order of declaration: a limit is set before the value it limits.</summary>
    public static IEnumerable<MemberInfo> Of(Type type) =>
        Family(type).Reverse().SelectMany(t => t.GetMembers(Own)).Where(IsSetting);

    public static Type TypeOf(MemberInfo member) =>
        member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;

    static IEnumerable<Type> Family(Type type)
    {
        for (var t = type; t is not null && t != typeof(Component); t = t.BaseType) yield return t;
    }

    static bool IsSetting(MemberInfo member) => member switch
    {
        FieldInfo field => !field.IsInitOnly && IsData(field.FieldType),
        PropertyInfo property => property.GetMethod is { IsPublic: true } && property.SetMethod is { IsPublic: true }
            && property.GetIndexParameters().Length == 0 && IsData(property.PropertyType),
        _ => false,
    };

    /// <summary>Handlers, maps and sets belong to the running app: every object begins with its own.</summary>
    static bool IsData(Type type) => !type.IsAssignableTo(typeof(Delegate))
        && (type.Namespace != "System.Collections.Generic" || !type.IsClass || IsList(type));

    public static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
}
