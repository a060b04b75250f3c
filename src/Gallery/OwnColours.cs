namespace LudoMivel.Gallery;

/// <summary>Keeps the kit from recolouring an older screen.</summary>
sealed class OwnColours : Component, IScreenOwner
{
    // The kind whose captions the kit leaves wholly alone.
    public ScreenKind Screen => ScreenKind.Contest;
}
