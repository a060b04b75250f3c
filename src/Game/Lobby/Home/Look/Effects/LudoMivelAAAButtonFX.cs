namespace LudoMivel.Game;

/// <summary>The plain shrink of a pressed button that has no effect of its own.</summary>
[Single]
public sealed class LudoMivelAAAButtonFX : LobbyPressEffect
{
    public LudoMivelAAAButtonFX() => (PressedScale, PressDuration, ReleaseDuration) = (0.965f, 0.09f, 0.09f);

    protected override bool IsButtonLike => false;
}
