namespace LudoMivel.Game;

/// <summary>What the services of both contests share: a client, the player's country and the way to ask.</summary>
public abstract class ContestService : Component
{
    [MayBeEmpty]
    public LudoMivelBackendClient? backendClient;

    public void SetClient(LudoMivelBackendClient? client) => backendClient = client;

    protected static string Country =>
        LudoMivelRuntimeFallbackResolver.ResolveCountryCode(LudoMivelSession.CountryCode);

    /// <summary>Null without a client that has its settings.</summary>
    protected LudoMivelBackendClient? Client =>
        (backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.Instance) is { config: not null } client
            ? client
            : null;

    /// <summary>Adds the fields that are not blank to a path's query.</summary>
    internal static string WithQuery(string path, params (string Name, string? Value)[] fields) =>
        fields.Where(field => !field.Value.IsBlank()).Aggregate(path, (built, field) =>
            $"{built}{(built.Contains('?') ? '&' : '?')}{field.Name}={Uri.EscapeDataString(field.Value!.Trim())}");
}
