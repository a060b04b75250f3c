namespace LudoMivel.Game;

/// <summary>Runs a Local Cup run on the board. Not built yet.</summary>
public sealed class LocalCupSoloGameplayController : Component
{
    /// <summary>False when it has no screen for this, and the caller has to show one.</summary>
    public bool ShowConnectionRecovery(string reason) => false;

    public void DismissLivePlayOverlay() { }
}
