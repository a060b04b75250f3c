namespace LudoMivel.Game;

/// <summary>Where a player lands who was signed out.</summary>
public static class LoginScene
{
    public static readonly SceneEntry Entry = new(AuthService.LOGIN_SCENE, _ => WelcomePage.Build("LoginCanvas",
        "You are signed out", "Matches for money need an account.\nPractice is open to everybody."));
}
