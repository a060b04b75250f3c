namespace LudoMivel.Game.Legacy;

/// <summary>Keeps Global Combat's older panel laid out.</summary>
[Single]
public sealed class LudoMivelAAAGlobalCombatPanelLayoutDriver() : CupPanelLayoutDriver(CupKind.GlobalCombat);
