namespace LudoMivel.Game;

/// <summary>Stands in for the hosted service. It is ready at once, and nobody issues tokens for it.</summary>
sealed class LocalHostedAuth : IHostedAuthService
{
    public string ProjectId => LudoMivelBackendConfig.Load().hostedAuthProject;

    public Task<bool> CheckDependencies() => Task.FromResult(true);

    public Task<(string Uid, string DisplayName)> SignInWithCustomToken(string token) =>
        Task.FromException<(string, string)>(new NotSupportedException("The local service knows no custom tokens."));

    public void SignOut() { }
}
