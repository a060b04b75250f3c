namespace LudoMivel.Game;

/// <summary>What home asks of a screen without knowing its form.</summary>
public enum PanelAction
{
    PreviewShopPurchase, PreviewShopOffer, PreviewShopTopUp, PreviewWithdraw, PreviewAirtime, PreviewGiftCard,
    PreviewDeposit, SubmitTransferReference, ConfirmTransferPaid, SubmitCardPayment, StopDepositPolling,
    ContinueDeposit, RequestWithdrawal, SearchHistory, MarkAllRead, SendChatMessage, PlayLocalCup,
}
