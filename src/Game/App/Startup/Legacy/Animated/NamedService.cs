namespace LudoMivel.Game.Legacy;

/// <summary>A service that the start knows by name, with whatever it tells of itself.</summary>
/// <param name="Progress">A share, or above 1 a percentage.</param>
public sealed record NamedService(
    string Name, Func<bool>? IsReady = null, Func<float>? Progress = null, Func<bool>? HasFailed = null,
    Func<string?>? Error = null)
{
    public static PerRun<List<NamedService>> All { get; } = new(() => [new(nameof(LudoMivelSession))]);
}
