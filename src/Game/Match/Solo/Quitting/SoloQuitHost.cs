namespace LudoMivel.Game;

/// <summary>Runs the settlements that nobody waits for, whatever scene is open.</summary>
sealed class SoloQuitHost : Component;
