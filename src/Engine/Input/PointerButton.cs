namespace LudoMivel.Engine;

/// <summary>A button of the mouse.</summary>
public enum PointerButton
{
    /// <summary>A finger, or the mouse's main button.</summary>
    Primary,
    Secondary,
    Middle,
}
