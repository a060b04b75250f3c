namespace LudoMivel.Game;

/// <summary>The buttons and cards of the wallet.</summary>
[Single]
public sealed class LudoMivelWalletControl3D() : PressedDepthControl(DepthPalette.Card);
