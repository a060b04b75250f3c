namespace LudoMivel.Game;

/// <summary>The backend's answer to a copy that was sent or asked for.</summary>
/// <param name="terminal">The match is over: there is a result, and nothing to restore.</param>
public sealed record ClassicEliteReconnectBackendResponse(
    bool success, bool terminal, string code, string lease_token, int recovery_generation,
    ClassicEliteReconnectSnapshot? snapshot);
