using System.Collections;
using System.Runtime.CompilerServices;

namespace LudoMivel.Engine;

/// <summary>Which part of a copy stands for which part of the original.</summary>
public sealed class CloneMap
{
    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>What the copy refers to where the original refers to this: the counterpart of a part of the original,
    /// a copy of a list or of a record that names such parts, else the same.</summary>
    public T? Of<T>(T? value) where T : class => (T?)Copy(value);

    internal void Add(object original, object copy) => copies.Add(original, copy);

    object? Copy(object? value) => value switch
    {
        null or string => value,
        Entity => copies.GetValueOrDefault(value, value),
        Box box => ((Node)copies.GetValueOrDefault(box.Node, box.Node)).Box,
        _ => copies.GetValueOrDefault(value) ?? CopyData(value),
    };

    object CopyData(object value)
    {
        if (value is ICloned cloned) return Keep(value, cloned.CloneFor(this));
        if (value is Array array) return Keep(value, CopyItems((IList)array.Clone()));
        var type = value.GetType();
        if (SettingMembers.IsList(type)) return Keep(value, CopyItems((IList)Activator.CreateInstance(type, value)!));
        if (!SettingsCopier.HoldsParts(type)) return value;
        var copy = Keep(value, ShallowCopy(value));
        SettingsCopier.Copy(value, copy, this);
        return copy;
    }

    IList CopyItems(IList items)
    {
        var type = items.GetType();
        if (!SettingsCopier.HoldsParts(type)) return items;
        for (var i = 0; i < items.Count; i++) items[i] = Copy(items[i]);
        return items;
    }

    object Keep(object original, object copy) => copies[original] = copy;

    [UnsafeAccessor(UnsafeAccessorKind.Method, Name = "MemberwiseClone")]
    static extern object ShallowCopy(object value);
}
