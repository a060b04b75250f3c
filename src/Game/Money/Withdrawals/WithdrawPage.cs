namespace LudoMivel.Game;

/// <summary>
/// The withdraw page with its quote, review and confirmation, as the wallet screen drives it. It wires its own amount,
/// chips and destination when it is made. Not built yet.
/// </summary>
public sealed class WithdrawPage(LudoMivelAAAWalletV3Controller screen)
{
    /// <summary>A fee quote is on its way.</summary>
    public bool QuoteBusy => false;

    /// <summary>A confirmation session is being made.</summary>
    public bool SubmitBusy => false;

    public bool HasQuote => false;

    public void BeginWithdrawalReview() => screen.Review.ShowWithdrawalBlockedReason("", "", "", "", "");

    public void OpenHostedWithdrawalConfirmation() { }

    public void InvalidateWithdrawalQuote() { }

    public void RefreshWithdrawDraftSummary() { }

    public void RefreshWithdrawMethodPresentation() { }

    /// <summary>Without force it is called in every frame.</summary>
    public void MirrorWithdrawableBalance(bool force) { }

    /// <summary>At each new generation: forgets the quote, both busy flags and a review that waits.</summary>
    public void Reset() { }
}
