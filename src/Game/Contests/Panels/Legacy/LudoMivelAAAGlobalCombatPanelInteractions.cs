namespace LudoMivel.Game.Legacy;

/// <summary>A hook that an older Global Combat panel may still carry; its controller has the buttons.</summary>
[Single]
public sealed class LudoMivelAAAGlobalCombatPanelInteractions : Component;
