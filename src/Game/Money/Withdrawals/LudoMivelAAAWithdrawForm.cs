namespace LudoMivel.Game;

/// <summary>One withdrawal, filled before its quote and completed by it. Its requests: Not built yet.</summary>
public sealed class LudoMivelAAAWithdrawForm
{
    public decimal amount, amountToReceive, withdrawalFee, totalDeducted;
    public string? currency, method, provider, accountName, accountNumber, accountId, feeSource;
    public bool hasEnoughBalance = true;

    public LudoMivelAAAPurchaseSummaryOverlay.SummaryRow[] ToSummaryRows() => [];
}
