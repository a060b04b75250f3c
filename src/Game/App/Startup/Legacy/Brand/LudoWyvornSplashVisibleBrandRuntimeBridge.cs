namespace LudoMivel.Game.Legacy;

/// <summary>Once lit the player's edition in the splash's showcase row.</summary>
public sealed class LudoWyvornSplashVisibleBrandRuntimeBridge : SplashBrandHolder;
