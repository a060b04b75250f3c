namespace LudoMivel.Engine;

/// <summary>When a scrollbar is shown.</summary>
public enum ScrollbarMode
{
    Always,

    /// <summary>Only while there is more than fits.</summary>
    WhenNeeded,
}
