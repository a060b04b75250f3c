namespace LudoMivel.Game.Legacy;

/// <summary>A hook without effect that home's wiring puts on an older Global Combat panel; shown in "Legacy.Cup.Grid".</summary>
[Single]
public sealed class LudoMivelAAAGlobalCombatPanelInteractions : Component;
