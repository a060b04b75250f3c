namespace LudoMivel.Engine;

/// <summary>A scene may leave this reference empty; any other empty one is a mistake that tests look for.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MayBeEmptyAttribute : Attribute;
