namespace LudoMivel.Engine;

public enum ScrollbarMode
{
    Always,

    /// <summary>Only while there is more than fits.</summary>
    WhenNeeded,
}
