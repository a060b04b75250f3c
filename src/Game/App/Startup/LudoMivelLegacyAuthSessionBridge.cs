namespace LudoMivel.Game;

/// <summary>Brings the session up to date from the sign-in keys of older builds. Not built yet.</summary>
public static class LudoMivelLegacyAuthSessionBridge
{
    public static void SyncNow() { }
}
