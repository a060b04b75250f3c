using LudoMivel.Game.Legacy;

namespace LudoMivel.Game;

// The splashes before today's; shown in "Legacy.Splash.*".
public sealed partial class SplashManager
{
    /// <summary>An art that plays by itself, and has its own times.</summary>
    internal LudoMivelSplashAAASequence? OlderSequence => Find.First<LudoMivelSplashAAASequence>(inactive: true);

    ArtLook OlderLook() => new(this);
}
