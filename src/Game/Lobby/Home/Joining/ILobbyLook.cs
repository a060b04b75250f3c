namespace LudoMivel.Game;

/// <summary>A component below home's root that dresses the lobby.</summary>
public interface ILobbyLook
{
    /// <summary>In the third frame of the start.</summary>
    void Install() { }

    /// <summary>Whenever the lobby is shown again; the scroll position is the player's.</summary>
    void EnsureVisible() { }
}
