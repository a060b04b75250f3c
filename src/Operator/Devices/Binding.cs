namespace LudoMivel.Operator;

/// <summary>A device and the one account that plays on it.</summary>
public sealed record Binding(string Device, int PlayerId, DateTimeOffset BoundAt);
