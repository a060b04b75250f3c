namespace LudoMivel.Game.Legacy;

/// <summary>
/// Offered to older scenes that carry it; it does nothing, since <see cref="LudoMivelAAAProfilePanelBackendBinder"/>
/// replaced it.
/// </summary>
public sealed class LudoMivelAAAProfileBackendBinder : Component
{
    public void LoadProfile() { }

    public void UpdateProfile() { }
}
