namespace LudoMivel.Game.Legacy;

/// <summary>The depth of a fee button on the older Duel page.</summary>
[Single]
public sealed class DuelFeeDepthHover : FeeDepthHover;
