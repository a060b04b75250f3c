namespace LudoMivel.Engine;

/// <summary>
/// How a pick ended: with a file, with an error to show, or with neither when the player changed their mind.
/// </summary>
public readonly record struct PhotoChoice(string? Path = null, string? Error = null)
{
    /// <summary>The system cannot ask the player; the app may.</summary>
    public bool HasNoDialog { get; init; }
}
