namespace LudoMivel.Game;

/// <summary>A panel's controller that must be told when the wiring has added it, and by which lobby.</summary>
public interface IPanelInstaller
{
    void InstallFor(HomeLobby? home);
}
