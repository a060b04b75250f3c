namespace LudoMivel.Game.Legacy;

/// <summary>Marks a shop that is meant to be started by itself; shown in "Legacy.Shop.Standalone".</summary>
[Single]
public sealed class LudoMivelMivelShopStandalonePlayPreview : Component;
