namespace LudoMivel.Game;

/// <summary>Starts the sign-in on its page. Not built yet.</summary>
public sealed class GoogleAuthManager : Component
{
    public static GoogleAuthManager? Instance => null;

    public bool IsBusy => false;

    public void ForceClearBusyFlagsIfSafe() { }
}
