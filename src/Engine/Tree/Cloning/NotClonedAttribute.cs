namespace LudoMivel.Engine;

/// <summary>Run-time state that a clone starts without, or a property that only restates other settings.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotClonedAttribute : Attribute;
