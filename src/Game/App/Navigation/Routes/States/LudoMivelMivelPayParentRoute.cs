namespace LudoMivel.Game;

/// <summary>Where MivelPay was opened from; over the Wallet it draws higher.</summary>
public enum LudoMivelMivelPayParentRoute { Home, Wallet }
