using System.Reflection;

namespace LudoMivel.Operator;

/// <summary>Makes each class once, and before it whatever its constructor names.</summary>
/// <param name="given">What exists already. Of two that fit, the first is taken.</param>
sealed class Workshop(object[] given) : IDisposable
{
    readonly List<object> made = [];
    readonly Lock gate = new();

    public object Get(Type type)
    {
        lock (gate) return Get(type, []);
    }

    /// <summary>Ends what it made, each before what it needed.</summary>
    public void Dispose()
    {
        foreach (var part in made.OfType<IDisposable>().Reverse()) part.Dispose();
    }

    object Get(Type type, Type[] waiting)
    {
        if (given.Concat(made).FirstOrDefault(type.IsInstanceOfType) is { } known) return known;

        Type[] chain = [.. waiting, type];
        if (waiting.Contains(type)) throw Impossible(chain, "let one of them take the Backend and ask it later");
        if (type.Assembly == typeof(object).Assembly || type.GetConstructors() is not [var constructor])
            throw Impossible(chain, "only a class with one public constructor can be made");

        var parameters = constructor.GetParameters().Select(p => Get(p.ParameterType, chain));
        var part = constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [.. parameters], null);
        made.Add(part);
        return part;
    }

    static InvalidOperationException Impossible(Type[] chain, string advice) =>
        new($"{string.Join(" needs ", chain.Select(type => type.Name))}: {advice}.");
}
