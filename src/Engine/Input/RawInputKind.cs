namespace LudoMivel.Engine;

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
