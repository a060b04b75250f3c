namespace LudoMivel.Engine;

/// <summary>What the window reports of pointers and keys.</summary>
public enum RawInputKind
{
    Move,
    Press,
    Release,
    Leave,
    Wheel,

    /// <summary>Also each time a held key repeats.</summary>
    KeyDown,
    KeyUp,
    Letters,
}
