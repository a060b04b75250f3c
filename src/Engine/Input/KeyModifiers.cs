namespace LudoMivel.Engine;

/// <summary>The keys that are held with another.</summary>
[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Control, or Command on a Mac: copies and pastes.</summary>
    Command = 2,

    /// <summary>Moves the caret by words: Control, or Option on a Mac.</summary>
    Word = 4,
}
