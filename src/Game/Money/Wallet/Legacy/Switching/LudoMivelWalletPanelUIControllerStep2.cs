namespace LudoMivel.Game.Legacy;

/// <inheritdoc/>
public sealed class LudoMivelWalletPanelUIControllerStep2() : WalletPanelSwitcher("Target panel reference missing.");
