namespace LudoMivel.Engine;

/// <summary>The keys that mean something to the app. Letters to write come as text, not as keys.</summary>
public enum Key
{
    None,

    /// <summary>The phone's Back.</summary>
    Escape,
    Enter,
    Tab,
    Space,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    A,
    C,
    V,
    X,
}
