namespace LudoMivel.Game;

/// <summary>What the launcher does when the app is put away, comes back or ends.</summary>
public sealed class LauncherLifecycle(GameplaySessionLauncher launcher)
{
    public GameplaySessionLauncher Launcher => launcher;

    public void HandlePause(bool paused) { }
    public void HandleFocus(bool focused) { }
    public void HandleQuit() { }
}
