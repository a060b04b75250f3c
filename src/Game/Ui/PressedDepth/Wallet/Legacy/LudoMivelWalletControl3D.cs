namespace LudoMivel.Game.Legacy;

/// <summary>The buttons and cards of the wallet.</summary>
[Single]
public sealed class LudoMivelWalletControl3D() : PressedDepthControl(DepthPalette.Card);
