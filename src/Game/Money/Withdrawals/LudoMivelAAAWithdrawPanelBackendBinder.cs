/*
 * Answers withdrawal calls without contacting a server: quoting and submitting go straight to
 * onError with one fixed message, and onSuccess is not called.
 */
namespace LudoMivel.Game;

/// <summary>The backend of withdrawals. Not built yet.</summary>
[Single]
public sealed class LudoMivelAAAWithdrawPanelBackendBinder : Component
{
    const string Unavailable = "This withdrawal cannot be submitted right now.";

    public event Action? WithdrawalMethodConfigChanged;

    public bool IsMethodConfigReady => true;
    public bool UnavailableDueToMissingAuth => false;
    public decimal WithdrawableBalance => 0;

    /// <summary>
    /// Subscribers run before this returns, so a caller must have stored whatever they read
    /// beforehand.
    /// </summary>
    public void RefreshProviders(bool forceRefresh) => WithdrawalMethodConfigChanged?.Invoke();

    public void QuoteWithdrawal(LudoMivelAAAWithdrawForm form, Action<LudoMivelAAAWithdrawForm>? onSuccess,
        Action<string>? onError) => onError?.Invoke(Unavailable);

    public void SubmitWithdrawal(LudoMivelAAAWithdrawForm form, Action<string>? onSuccess, Action<string>? onError) =>
        onError?.Invoke(Unavailable);
}
