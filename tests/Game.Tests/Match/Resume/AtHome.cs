namespace LudoMivel.Game.Tests;

/// <summary>A phone with the real home, login, practice and result scenes, and a plain board to arrive at.</summary>
public abstract class AtHome : IDisposable
{
    protected const string Login = "LoginScene";

    private protected readonly Phone phone = new();

    protected static string Scene => App.Scenes.Active!.Name;
    protected static GameplayReconnectBannerUI Banner => GameplayReconnectBannerUI.Instance!;
    protected static bool IsResuming => Find.First<GameplayResumeBootstrap>() is { ResumeInProgress: true };

    public void Dispose() => phone.Dispose();

    protected void Open(string scene = Phone.Home)
    {
        App.Scenes.Register(HomeScene.Entry, LoginScene.Entry, MrMivelPracticeScene.Entry, ResultScene.Entry);
        phone.Open(scene);
    }

    /// <summary>Null when no such text is on the screen.</summary>
    protected static string? TextAt(string name) => Find.Active(name)?.Get<Label>()?.Text;
}
