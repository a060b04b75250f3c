namespace LudoMivel.Game;

/// <summary>Runs a Global Combat run on the board. Not built yet.</summary>
public sealed class GlobalCombatGameplayController : Component
{
    /// <summary>False when it has no screen for this, and the caller has to show one.</summary>
    public bool ShowConnectionRecovery(string reason) => false;
}
