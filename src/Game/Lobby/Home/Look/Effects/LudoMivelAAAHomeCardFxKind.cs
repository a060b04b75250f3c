namespace LudoMivel.Game;

/// <summary>Which effect a card of home has.</summary>
public enum LudoMivelAAAHomeCardFxKind { Wallet, GameCard }
