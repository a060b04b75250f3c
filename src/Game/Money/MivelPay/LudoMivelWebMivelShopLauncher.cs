namespace LudoMivel.Game;

/// <summary>Opens the web shop on one of its pages. Not built yet.</summary>
public static class LudoMivelWebMivelShopLauncher
{
    public static bool Enabled => true;

    public static void Open(string page = "dashboard") =>
        HomeLobby.Current?.ShowToast(LudoMivelAAAHomeController.NotAvailable);
}
