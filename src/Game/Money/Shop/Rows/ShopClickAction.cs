namespace LudoMivel.Game;

/// <summary>What a tap on a card of the shop does.</summary>
public enum ShopClickAction { BuyPack, DepositOffer, SelectPack, SelectOffer }
