/*
 * Finds references in a scene that are unset or point to something destroyed. In goes from the
 * roots through nodes and components, IsReference picks members by their declared type, and Empty
 * reads each value by reflection and tests it with IsMissing. Nothing is kept between calls, so
 * each one searches the scene anew.
 */
using System.Collections;
using System.Reflection;

namespace LudoMivel.Engine;

/// <summary>A reference that a scene should have set: the path of its object, the component and the field.</summary>
public readonly record struct EmptyReference(string Object, string Component, string Field)
{
    public override string ToString() => $"{Object}: {Component}.{Field}";

    internal static List<EmptyReference> In(Scene scene) =>
    [
        .. from root in scene.Roots
           from node in root.SelfAndBelow()
           from component in node.Components
           from member in SettingMembers.Of(component.GetType())
           where IsReference(SettingMembers.TypeOf(member)) && !member.IsDefined(typeof(MayBeEmptyAttribute))
           from field in Empty(member, component)
           select new EmptyReference(node.FullPath, component.GetType().Name, field),
    ];

    /// <summary>
    /// Arrays and lists are unwrapped down to their element type, so Box[] counts as Box does.
    /// </summary>
    static bool IsReference(Type type) => type.IsArray ? IsReference(type.GetElementType()!)
        : SettingMembers.IsList(type) ? IsReference(type.GetGenericArguments()[0])
        : type.IsAssignableTo(typeof(Entity)) || type == typeof(Box);

    static IEnumerable<string> Empty(MemberInfo member, Component component)
    {
        var value = member is FieldInfo field ? field.GetValue(component) : ((PropertyInfo)member).GetValue(component);
        // A list without items gives the bare member name; one holding a, null, b gives only
        // "Name[1]".
        if (value is not IList { Count: > 0 } items) return IsMissing(value) ? [member.Name] : [];
        return Enumerable.Range(0, items.Count).Where(i => IsMissing(items[i])).Select(i => $"{member.Name}[{i}]");
    }

    /// <summary>
    /// A member's own list gets here only when it has no items, hence IList counts as missing.
    /// Destroyed objects are not null, so their flag is asked.
    /// </summary>
    static bool IsMissing(object? value) => value is null or IList or Entity { IsDestroyed: true }
        or Box { Node.IsDestroyed: true };
}
