namespace LudoMivel.Game.Legacy;

/// <summary>
/// Older scenes still carry it, and it does nothing: <see cref="LudoMivelAAAProfilePanelBackendBinder"/> replaced it.
/// </summary>
public sealed class LudoMivelAAAProfileBackendBinder : Component
{
    public void LoadProfile() { }

    public void UpdateProfile() { }
}
