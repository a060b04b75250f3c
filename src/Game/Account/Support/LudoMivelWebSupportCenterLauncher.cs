namespace LudoMivel.Game;

/// <summary>Opens the support centre. Its ways to the tickets: Not built yet.</summary>
public static class LudoMivelWebSupportCenterLauncher
{
    public static void OpenHome() => NativeSupportRoute.Open();
}
