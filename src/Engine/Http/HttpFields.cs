using System.Collections;

namespace LudoMivel.Engine;

/// <summary>Headers in the order they were set; their names match in any letter case.</summary>
public sealed class HttpFields : IEnumerable<KeyValuePair<string, string>>
{
    readonly List<KeyValuePair<string, string>> fields = [];

    public string? this[string name]
    {
        get => fields.Find(field => Same(field.Key, name)).Value;
        set
        {
            var at = fields.FindIndex(field => Same(field.Key, name));
            if (value is null)
            {
                if (at >= 0) fields.RemoveAt(at);
            }
            else if (at >= 0) fields[at] = new(name, value);
            else fields.Add(new(name, value));
        }
    }

    public List<KeyValuePair<string, string>>.Enumerator GetEnumerator() => fields.GetEnumerator();

    IEnumerator<KeyValuePair<string, string>> IEnumerable<KeyValuePair<string, string>>.GetEnumerator() =>
        GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    static bool Same(string one, string other) => one.Equals(other, StringComparison.OrdinalIgnoreCase);
}
