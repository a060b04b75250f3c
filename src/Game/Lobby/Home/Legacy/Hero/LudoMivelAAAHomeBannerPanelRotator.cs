namespace LudoMivel.Game.Legacy;

/// <summary>
/// Turned four banner panels until <see cref="LudoMivelAAAHomeLobbyActionBinder"/> replaced it. It removes itself, and
/// so is only found on an object that never was active.
/// </summary>
[Single]
public sealed class LudoMivelAAAHomeBannerPanelRotator : Component
{
    /// <summary>It never has panels, and this is the key of none.</summary>
    public string GetCurrentActionKey() => "daily";

    protected override void OnWake()
    {
        Enabled = false;
        Destroy();
    }
}
