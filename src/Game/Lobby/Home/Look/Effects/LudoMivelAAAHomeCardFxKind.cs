namespace LudoMivel.Game;

public enum LudoMivelAAAHomeCardFxKind { Wallet, GameCard }
