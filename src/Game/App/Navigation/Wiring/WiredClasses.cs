namespace LudoMivel.Game;

/// <summary>
/// The components of other areas that home's wiring puts in place. They join by bearing their name, live or legacy;
/// a name without a class is passed over.
/// </summary>
public static class WiredClasses
{
    static readonly PerRun<Dictionary<string, Type?>> known = new(() => []);

    public static Type? Named(string name)
    {
        if (known.Value.TryGetValue(name, out var type)) return type;
        var game = typeof(WiredClasses).Assembly;
        type = game.GetType($"LudoMivel.Game.{name}") ?? game.GetType($"LudoMivel.Game.Legacy.{name}");
        return known.Value[name] = type?.IsSubclassOf(typeof(Component)) == true ? type : null;
    }

    /// <summary>For tests and galleries: another class, or none, under a name until the app ends.</summary>
    public static void Substitute(string name, Type? type) => known.Value[name] = type;

    public static Component? GetOrAdd(Node node, string name) =>
        Named(name) is { } type ? LudoMivelHomeSystem.GetOrAdd(node, type) : null;
}
