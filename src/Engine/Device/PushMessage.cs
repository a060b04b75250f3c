namespace LudoMivel.Engine;

/// <summary>A message that was pushed to the device.</summary>
public sealed record PushMessage(string Title, string Body, IReadOnlyDictionary<string, string> Data)
{
    /// <summary>The service's own name for it, if it gives one.</summary>
    public string Id { get; init; } = "";
}
