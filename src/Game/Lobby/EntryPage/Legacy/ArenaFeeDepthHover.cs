namespace LudoMivel.Game.Legacy;

/// <summary>The depth of a fee button on the older Arena page.</summary>
[Single]
public sealed class ArenaFeeDepthHover : FeeDepthHover;
