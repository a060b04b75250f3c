namespace LudoMivel.Game.Legacy;

/// <inheritdoc/>
public sealed class LudoMivelWalletPanelUIControllerStep2B() : WalletPanelSwitcher("Target panel missing.");
