namespace LudoMivel.Game;

/// <summary>A button of the hero gives a little, at an even pace.</summary>
[Single]
public sealed class LudoMivelAAAHomeHeroActionPressFx : LobbyPressEffect
{
    public LudoMivelAAAHomeHeroActionPressFx() => ReleaseDuration = HomeDesign.PressSeconds;

    protected override bool IsButtonLike => false;

    protected override float Curve(float share) => share;
}
