namespace LudoMivel.Game;

/// <summary>The service that knows the player beside the backend.</summary>
public interface IHostedAuth
{
    void SignOut();
}
