namespace LudoMivel.Game;

/// <summary>How a button's own state tint is kept from colouring a look.</summary>
[Flags]
public enum TintRule
{
    None = 0,

    /// <summary>No tint in any state but the disabled one.</summary>
    WhiteStates = 1,
    WhiteDisabled = 2,
    NoFade = 4,

    /// <summary>The button shows no state of its own at all.</summary>
    Off = 8,
    EveryFrame = 16,
}
