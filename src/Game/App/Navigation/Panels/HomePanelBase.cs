namespace LudoMivel.Game;

/// <summary>For panels that care about only some moments of their life.</summary>
public abstract class HomePanelBase : Component, IHomePanelLifecycle
{
    public virtual void OnPanelCreated() { }

    public virtual void OnPanelOpened() { }

    public virtual void OnPanelClosed() { }

    public virtual void OnPanelDestroyed() { }
}
