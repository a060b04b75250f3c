namespace LudoMivel.Engine;

public enum PointerButton
{
    /// <summary>A finger, or the mouse's main button.</summary>
    Primary,
    Secondary,
    Middle,
}
