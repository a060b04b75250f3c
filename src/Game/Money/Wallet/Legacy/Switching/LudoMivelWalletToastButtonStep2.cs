namespace LudoMivel.Game.Legacy;

/// <summary>The action of a wallet button that led nowhere yet; shown in "Legacy.Wallet.Steps".</summary>
public class LudoMivelWalletToastButtonStep2 : Component
{
    public string message = "Wallet action clicked.";

    public void ShowToast() => Log.Info($"[LudoMivel Wallet UI] {message}");
}
