namespace LudoMivel.Game;

/// <summary>Takes the sign-in's callback and leads the player on. Not built yet.</summary>
public sealed class LudoMivelGoogleAuthCallbackCoordinator : Component
{
    public static bool IsBusy => false;

    public static bool IsRoutingAuthoritative => false;
}
