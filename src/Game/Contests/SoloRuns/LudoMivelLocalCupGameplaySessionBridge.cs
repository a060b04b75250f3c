namespace LudoMivel.Game;

/// <summary>Hands the end of a Local Cup run from the board to the submit service.</summary>
public sealed class LudoMivelLocalCupGameplaySessionBridge : Component
{
    public void AutoWire() { }
    public void LoadState() { }
}
