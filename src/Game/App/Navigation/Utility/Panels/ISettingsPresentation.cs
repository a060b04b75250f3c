namespace LudoMivel.Game;

/// <summary>What brings the settings sheet onto the screen.</summary>
public interface ISettingsPresentation
{
    Node Node { get; }

    void ShowSheet();
}
