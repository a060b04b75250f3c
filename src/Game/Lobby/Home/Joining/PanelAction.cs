namespace LudoMivel.Game;

/// <summary>What home asks of a screen without knowing its form.</summary>
public enum PanelAction
{
    PreviewShopPurchase, PreviewShopOffer, PreviewShopTopUp, PreviewAirtime, PreviewGiftCard,
    ContinueDeposit, RequestWithdrawal, MarkAllRead, PlayLocalCup,
}
