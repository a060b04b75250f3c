namespace LudoMivel.Game;

/// <summary>Marks the place of a read-out of the reconnect; shows nothing.</summary>
public sealed class GameplayReconnectDebugOverlay : Component;
