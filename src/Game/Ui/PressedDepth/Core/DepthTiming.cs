namespace LudoMivel.Game;

/// <summary>When a control shows what the pointer did.</summary>
public enum DepthTiming
{
    Eased,
    AtOnce,

    /// <summary>With the lock's next pass, so never while the lock is off.</summary>
    NextPass,
}
