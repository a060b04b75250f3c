using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The pictures of the first splash; shown in "Legacy.Splash.Art".
public sealed partial class SplashParts
{
    public SplashArt Art = new();
}
