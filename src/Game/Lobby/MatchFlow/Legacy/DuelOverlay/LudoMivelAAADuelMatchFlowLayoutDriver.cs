namespace LudoMivel.Game.Legacy;

/// <summary>Marks a Duel overlay that has its look.</summary>
[Single]
public sealed class LudoMivelAAADuelMatchFlowLayoutDriver : Component;
