/*
 * Runs a view's opening and closing as coroutines: PlayOpen switches the node on and slides it
 * from HiddenPosition to zero, and PlayClose slides it back and ends in FinishClose.
 */
namespace LudoMivel.Game;

/// <summary>What a manager opens and closes by its id: a panel or a drawer.</summary>
public abstract class ManagedView : Component
{
    internal string ViewId { get; set; } = "";

    protected abstract Vector2 HiddenPosition { get; }

    public virtual void OnBeforeOpen(object? payload) { }

    public virtual void OnOpened() { }

    public virtual void OnBeforeClose() { }

    /// <summary>It is hidden by now.</summary>
    public virtual void OnClosed() { }

    public virtual IEnumerator PlayOpen()
    {
        Node.Active = true;
        Box.Position = HiddenPosition;
        yield return Slide(HiddenPosition, Vector2.Zero);
        OnOpened();
    }

    public virtual IEnumerator PlayClose()
    {
        OnBeforeClose();
        yield return Slide(Vector2.Zero, HiddenPosition);
        FinishClose();
    }

    /// <summary>
    /// ViewManager also calls it when a closing slide was cut short, so it sets the end position
    /// itself.
    /// </summary>
    internal void FinishClose()
    {
        Box.Position = HiddenPosition;
        Node.Active = false;
        OnClosed();
    }

    protected abstract IEnumerator Slide(Vector2 from, Vector2 to);
}
