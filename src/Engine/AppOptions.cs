namespace LudoMivel.Engine;

/// <summary>What the program or a test gives the app to run with.</summary>
public sealed record AppOptions
{
    public Clock Clock { get; init; } = new();
}
