namespace LudoMivel.Game.Legacy;

/// <inheritdoc/>
public sealed class LudoMivelWalletToastButtonStep2B : LudoMivelWalletToastButtonStep2;
