namespace LudoMivel.Engine;

/// <summary>Adds the named component to the same object first when it is missing there.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(Type component) : Attribute
{
    public Type Component { get; } = component;
}
