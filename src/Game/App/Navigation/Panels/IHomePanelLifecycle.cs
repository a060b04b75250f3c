namespace LudoMivel.Game;

/// <summary>A component anywhere in a panel that wants to hear of the panel's life.</summary>
public interface IHomePanelLifecycle
{
    /// <summary>Once, before it is first shown.</summary>
    void OnPanelCreated();

    /// <summary>A frame after it was shown.</summary>
    void OnPanelOpened();

    /// <summary>Two frames after it was hidden.</summary>
    void OnPanelClosed();

    void OnPanelDestroyed();
}
