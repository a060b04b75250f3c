namespace LudoMivel.Game;

/// <summary>A pressed-depth tab, pager or chip that can stay chosen.</summary>
public abstract class SelectableDepthControl(DepthRules rules) : PressedDepthControl(rules), ISelectedLook
{
    /// <summary>Off, being chosen does not show.</summary>
    public bool UsePersistentSelectedState { get; set; }

    public bool IsSelected { get; protected set; }

    protected override DepthState RestingState =>
        UsePersistentSelectedState && IsSelected ? DepthState.Selected : DepthState.Normal;

    public void SetSelected(bool value)
    {
        IsSelected = value;
        ShowSelection();
    }

    protected virtual void ShowSelection() => GoTo(State);
}
