namespace LudoMivel.Game;

/// <summary>Asks once, and then signs the player out on this device.</summary>
[Single]
public sealed class LudoMivelAAASettingsLogoutFlow() : ConfirmFlow("SettingsLogoutConfirmPanel")
{
    public void Begin() => Overlay?.ShowOnTop();

    protected override void Bind(Node overlay) => overlay.Find("Card/Buttons/LogoutButton").Wire(ConfirmLogout);

    void ConfirmLogout()
    {
        HideOverlay();
        SettingsWords.SignOut();
    }
}
