namespace LudoMivel.Game;

/// <summary>What the kit does to whatever it finds, unless a screen does it itself.</summary>
public enum Styling
{
    /// <summary>Fitting to the safe area, and heights by the phone's shape.</summary>
    Metrics,
    Header,
    Font,

    /// <summary>The bold, larger type of a call to action.</summary>
    ActionCaption,
    PressedDepth,
    ButtonEffect,
    Scrolling,
}
