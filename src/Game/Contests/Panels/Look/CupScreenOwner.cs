namespace LudoMivel.Game;

/// <summary>Keeps the kit's passes off a contest's panel, which brings its own type, colours and motion.</summary>
[Single]
public sealed class CupScreenOwner : Component, IScreenOwner
{
    public ScreenKind Screen => ScreenKind.Contest;
}
