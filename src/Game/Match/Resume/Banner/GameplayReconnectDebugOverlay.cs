namespace LudoMivel.Game;

/// <summary>Offered to scenes, to mark the place of a read-out of the reconnect; shows nothing.</summary>
public sealed class GameplayReconnectDebugOverlay : Component;
