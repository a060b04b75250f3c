namespace LudoMivel.Game;

/// <summary>Opens a page of MivelPay's site. Not built yet.</summary>
public static class LudoMivelWebMivelPayLauncher
{
    public static void Open(string page = "dashboard") =>
        HomeLobby.Current?.ShowToast(LudoMivelAAAHomeController.NotAvailable);
}
