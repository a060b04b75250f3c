namespace LudoMivel.Game;

/// <summary>
/// Loads the open wallet again while it may be behind. No poll knows of a payment from before the app's last start.
/// </summary>
[Needs(typeof(LudoMivelWalletPanelBackendBinder))]
public sealed class WalletFollowUp : Component
{
    const float Pause = 10;

    double dueAt;

    protected override void OnUpdate()
    {
        var (binder, now) = (Get<LudoMivelWalletPanelBackendBinder>()!, App.Clock.RealTime);
        var isWanted = binder.MayBeBehind && Node.IsShown;
        if (isWanted && now < dueAt) return;
        dueAt = now + Pause;
        if (isWanted) binder.RefreshForWalletScene(null);
    }
}
