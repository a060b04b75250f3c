namespace LudoMivel.Game.Tests;

/// <summary>Keeps Global Combat's older panel laid out.</summary>
[Single]
public sealed class LudoMivelAAAGlobalCombatPanelLayoutDriver() : CupPanelLayoutDriver(CupKind.GlobalCombat);
