namespace LudoMivel.Game;

/// <summary>What a caller wants from the backend, before it has an address, headers and a line.</summary>
/// <param name="Repeatable">A second attempt follows when the line failed.</param>
sealed record BackendRequest(string Method, string Path, HttpBody? Body = null, bool Repeatable = true)
{
    /// <summary>The same for both attempts, so that the backend carries a repeated order out once.</summary>
    public string? OnceKey { get; } = Repeatable && Body is not null ? Guid.NewGuid().ToString("N") : null;

    public string RetryNote => Body?.ContentType.Contains("form") == true
        ? " on form POST. Retrying once with a fresh request."
        : ". Disposing request and retrying once with fresh body/handlers.";
}
