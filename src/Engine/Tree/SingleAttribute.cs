namespace LudoMivel.Engine;

/// <summary>At most one component of this class, derived ones included, on an object.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SingleAttribute : Attribute;
