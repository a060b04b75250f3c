namespace LudoMivel.Game;

/// <summary>
/// Loads the open wallet again while it may be behind, and with it the payment methods that were lost with the line.
/// No poll knows of a payment from before the app's last start.
/// </summary>
[Needs(typeof(LudoMivelWalletPanelBackendBinder))]
public sealed class WalletFollowUp : Component
{
    const float Pause = 10;

    double dueAt;

    LudoMivelWalletPanelBackendBinder Binder => field ??= Get<LudoMivelWalletPanelBackendBinder>()!;

    LudoMivelAAAWalletV3Controller? Screen => field ??= Get<LudoMivelAAAWalletV3Controller>();

    bool LacksMethods => Screen is { DepositBackend.IsConfigUnreachable: true }
        or { WithdrawBackend.IsConfigUnreachable: true };

    protected override void OnUpdate()
    {
        var now = App.Clock.RealTime;
        var isWanted = Node.IsShown && (Binder.MayBeBehind || LacksMethods);
        if (isWanted && now < dueAt) return;
        dueAt = now + Pause;
        if (isWanted) Binder.RefreshForWalletScene(AskForLostMethods);
    }

    /// <summary>Once the balances have come, so that nothing on the page changes while the line is gone.</summary>
    void AskForLostMethods()
    {
        if (Binder.Problem != "" || Screen is not { IsFinancialOperationInProgress: false } screen) return;
        if (screen.DepositBackend is { IsConfigUnreachable: true } deposits) deposits.RefreshProviders(true);
        if (screen.WithdrawBackend is { IsConfigUnreachable: true } payouts) payouts.RefreshProviders(true);
    }
}
