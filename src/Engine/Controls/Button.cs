namespace LudoMivel.Engine;

/// <summary>Raises a notice when it is tapped.</summary>
public sealed class Button : Control, IPointerClick, ISubmit
{
    /// <summary>Code may raise it too, whether the object is active or not.</summary>
    public Listeners Clicked { get; set; } = new();

    public void OnPointerClick(PointerEvent pointer) => OnSubmit();

    public void OnSubmit()
    {
        if (IsUsable) Clicked.Raise();
    }
}
