namespace LudoMivel.Game.Legacy;

/// <summary>
/// Starts a sign-in and shows nothing. <see cref="LoginManager"/> replaced it; shown in "Legacy.Login.Bridge".
/// </summary>
public sealed class GoogleLoginButton : Component
{
    public void OnGoogleLoginClicked()
    {
        Log.Info("[GoogleLoginButton] Clicked.");
        if (GoogleAuthManager.Instance is { } manager) manager.ContinueWithGoogle();
        else Log.Error("[GoogleLoginButton] GoogleAuthManager not found in scene.");
    }
}
