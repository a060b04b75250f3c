namespace LudoMivel.Gallery;

/// <summary>The kit would take an older screen's clear faces for light ones, and write on them in black.</summary>
sealed class OwnColours : Component, IScreenOwner
{
    // The kind whose captions the kit leaves wholly alone.
    public ScreenKind Screen => ScreenKind.Contest;
}
