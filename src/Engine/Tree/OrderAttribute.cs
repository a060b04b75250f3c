namespace LudoMivel.Engine;

/// <summary>Sorts a class of components when waking, enabling and updating: lower first, ties by creation.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
