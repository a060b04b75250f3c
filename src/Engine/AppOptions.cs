namespace LudoMivel.Engine;

/// <summary>What the program or a test gives the app to run with.</summary>
public sealed record AppOptions
{
    public Clock Clock { get; init; } = Clock.Real();

    /// <summary>Where the player's settings, secrets and caches lie.</summary>
    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "LudoMivel");
}
