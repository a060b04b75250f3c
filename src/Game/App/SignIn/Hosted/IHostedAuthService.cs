namespace LudoMivel.Game;

/// <summary>The client of the hosted authentication service. A sign-in by the sign-in site does not need it.</summary>
public interface IHostedAuthService : IHostedAuth
{
    /// <summary>The project that it is set up for.</summary>
    string ProjectId { get; }

    /// <summary>Whether the device has what the client needs.</summary>
    Task<bool> CheckDependencies();

    Task<(string Uid, string DisplayName)> SignInWithCustomToken(string token);
}
