namespace LudoMivel.Game.Legacy;

/// <summary>Once wrote the edition into the first splash.</summary>
public sealed class LudoWyvornExistingSplashDynamicBrandBridge : SplashBrandHolder;
