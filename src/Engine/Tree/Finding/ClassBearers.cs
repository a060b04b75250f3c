namespace LudoMivel.Engine;

/// <summary>The components of one class and of those derived from it.</summary>
internal sealed class ClassBearers(Type type) : Bearers
{
    public Type Class { get; } = type;

    public string ClassName { get; } = type.Name;

    public override Node NodeOf(Entity bearer) => ((Component)bearer).Node;

    public override bool Include(Node node)
    {
        foreach (var component in node.ComponentList)
            foreach (var member in component.Kind.Family)
                if (ReferenceEquals(member, Class)) return true;
        return false;
    }
}
