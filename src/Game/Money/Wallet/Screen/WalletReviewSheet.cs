namespace LudoMivel.Game;

/// <summary>The one sheet of the wallet: a review before money moves, its progress, or why it cannot.</summary>
public sealed class WalletReviewSheet
{
    public const string Processing = "PROCESSING", Waiting = "WAITING", TryAgain = "TRY AGAIN", Understood = "OK";

    readonly LudoMivelAAAWalletV3Controller screen;
    readonly Node? overlay;
    readonly Button? edit, confirm, close;
    Info info;

    internal WalletReviewSheet(LudoMivelAAAWalletV3Controller screen)
    {
        this.screen = screen;
        overlay = screen.Node.MaybeBelow("WalletV3ReviewOverlay");
        (edit, confirm, close) = (Named("EditButton"), Named("ConfirmButton"), Named("CloseButton"));
        edit.Wire(CloseReviewFromButton);
        Named("Scrim").Wire(CloseReviewFromButton);
        confirm.Wire(ConfirmReview);
        close.Wire(DismissReviewOverlay);

        Button? Named(string name) => screen.Node.Maybe<Button>("WalletV3Review" + name);
    }

    enum Info { None, WithdrawalBlocked, Stablecoin }

    public ReviewKind Kind { get; private set; }

    public bool IsShown => overlay is { Active: true };

    public bool ShowsStablecoinInfo => info == Info.Stablecoin;

    DepositFlow Deposit => screen.Deposit;

    WithdrawalFlow Withdrawal => screen.Withdrawal;

    public void ShowReview(ReviewKind kind, ReviewTexts texts)
    {
        Deposit.IsOnlyWaiting = false;
        Show(kind, Info.None, texts);
    }

    public void ShowStablecoinInfo(ReviewTexts texts) => Show(ReviewKind.None, Info.Stablecoin, texts);

    public void ShowWithdrawalBlockedReason(string? title, string? message, string? method, string? destination,
        string? amount) => Show(ReviewKind.None, Info.WithdrawalBlocked, new(title.Or("Withdrawal Unavailable"),
        message.Or("This withdrawal cannot be submitted right now."), method.Or("Withdrawal"), destination.Or("-"),
        amount.Or("-"), "-", "Not submitted", "OK"));

    public void SetReviewProgress(string message, string confirmLabel)
    {
        var isWaiting = confirmLabel.SameAs(Waiting);
        Say(message);
        if (Kind == ReviewKind.Deposit) Deposit.IsOnlyWaiting = isWaiting;
        edit?.Interactable = !confirmLabel.SameAs(Processing);
        // What is on its way cannot be edited, and a dark button does not look locked.
        edit?.Node.Active = !isWaiting;
        close?.Node.Active = true;
        close?.Interactable = isWaiting || !Deposit.IsBusy;
        if (isWaiting) screen.DepositPage.AllowBack();
        confirm.Caption()?.Text = confirmLabel;
        confirm?.Interactable = confirmLabel is TryAgain or Understood;
    }

    public void AllowConfirm(bool isFree) => confirm?.Interactable = isFree;

    public void Say(string subtitle) => screen.Node.WriteAll(("WalletV3ReviewSubtitle", subtitle));

    /// <summary>Takes the sheet away and leaves its state: a deposit waits on behind it.</summary>
    public void Hide() => overlay?.Active = false;

    public void CloseReviewFromButton()
    {
        if (!screen.TryBlockSceneClose()) CloseReview(force: false);
    }

    public void CloseReview(bool force)
    {
        if (!force && (Deposit.IsBusy || Withdrawal.SubmitBusy)) return;
        Hide();
        if (Kind == ReviewKind.Withdrawal) Withdrawal.InvalidateWithdrawalQuote();
        (Kind, info, Deposit.IsOnlyWaiting) = (ReviewKind.None, Info.None, false);
        screen.RefreshAuthAndControls();
    }

    public void DismissReviewOverlay()
    {
        if (Deposit.IsOnlyWaiting && Kind == ReviewKind.Deposit)
        {
            Deposit.LetGo();
            screen.Toast(LudoMivelAAAWalletV3Controller.ContinuesInBackground);
        }
        else CloseReviewFromButton();
    }

    public void ConfirmReview()
    {
        var busy = $"depositBusy={Deposit.IsBusy} quoteBusy={Withdrawal.QuoteBusy} submitBusy={Withdrawal.SubmitBusy} "
            + $"accountBusy={screen.Accounts is { IsOperationInProgress: true }}";
        Log.Info($"[WalletReviewConfirm] CLICK review={Kind} quoted={Withdrawal.HasQuote} {busy}");
        if (!IsShown) return;
        if (info != Info.None) CloseReview(force: true);
        else if (screen.IsFinancialOperationInProgress)
        {
            Log.Warning($"[WalletReviewConfirm] BLOCKED {busy}");
            screen.Toast("Please wait for the current wallet action to finish.");
        }
        else if (Kind == ReviewKind.Deposit) Deposit.SubmitDepositFromReview();
        else if (Kind == ReviewKind.Withdrawal && Withdrawal.HasQuote) Withdrawal.OpenHostedWithdrawalConfirmation();
    }

    void Show(ReviewKind kind, Info shownInfo, ReviewTexts texts)
    {
        HomeLobby.Current?.EndWaitingToast();
        (Kind, info) = (kind, shownInfo);
        screen.Node.WriteAll(
            ("WalletV3ReviewTitle", texts.Title),
            ("WalletV3ReviewSubtitle", texts.Subtitle),
            ("WalletV3ReviewMethodValue", texts.Method),
            ("WalletV3ReviewDestinationValue", texts.Destination),
            ("WalletV3ReviewAmountValue", texts.Amount),
            ("WalletV3ReviewFeeValue", texts.Fee),
            ("WalletV3ReviewNetValue", texts.Net));
        confirm.Caption()?.Text = texts.ConfirmLabel;
        edit?.Node.Active = info == Info.None;
        close?.Node.Active = true;
        foreach (var button in (Button?[])[edit, confirm, close]) button?.Interactable = true;
        overlay?.Active = true;
    }
}
