namespace LudoMivel.Game;

/// <summary>Hands the end of a Local Cup run from the board to the submit service. Not built yet.</summary>
public sealed class LudoMivelLocalCupGameplaySessionBridge : Component
{
    public void AutoWire() { }
    public void LoadState() { }
}
