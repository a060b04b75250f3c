namespace LudoMivel.Game;

/// <summary>Where the shop was opened from.</summary>
public enum LudoMivelMivelShopParentRoute { Home, Wallet, Offers, Notification }
