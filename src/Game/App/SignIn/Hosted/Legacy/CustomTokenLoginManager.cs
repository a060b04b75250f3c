namespace LudoMivel.Game.Legacy;

/// <summary>Signs in to the hosted service with a token that is set on it. No shipped scene carries it.</summary>
public sealed class CustomTokenLoginManager : Component
{
    [MayBeEmpty]
    public Button? googleLoginButton;

    public string nextSceneName = SceneNames.Home, hostedAuthCustomToken = "";

    public void SignInWithCustomToken()
    {
        if (HostedAuthInit.AppInstance is not { } service) Log.Warning("The hosted service is not ready yet.");
        else if (hostedAuthCustomToken.IsBlank()) Log.Error("The custom token is empty.");
        else Run(SignIn(service));
    }

    public void SignOut()
    {
        AuthService.TryHostedAuthSignOut();
        AuthService.ClearAuthState();
    }

    protected override void OnStart()
    {
        if (AuthService.HasStoredSession) App.Scenes.Load(nextSceneName);
    }

    IEnumerator SignIn(IHostedAuthService service)
    {
        googleLoginButton?.Interactable = false;
        var user = service.SignInWithCustomToken(hostedAuthCustomToken);
        while (!user.IsCompleted) yield return null;
        googleLoginButton?.Interactable = true;
        if (user.IsCanceled) Log.Error("Custom token sign-in was canceled.");
        else if (user.IsFaulted) Log.Error($"Custom token sign-in failed: {user.Exception.InnerException}");
        // The hosted service's word alone signs nobody in.
        else if (AuthService.GetAuthToken() == "" || AuthService.GetUserId() == "")
            Log.Error("Custom token sign-in failed: there is no backend session.");
        else Enter(user.Result.Uid, user.Result.DisplayName);
    }

    void Enter(string uid, string name)
    {
        App.Settings.SetInt("IS_LOGGED_IN", 1);
        App.Settings.SetText("PLAYER_LOGIN_TYPE", "Google");
        App.Settings.SetText("PLAYER_ID", uid);
        App.Settings.SetText("PLAYER_NAME", name);
        App.Settings.Delete("PLAYER_EMAIL");
        App.Settings.Save();
        App.Scenes.Load(nextSceneName);
    }
}
