namespace LudoMivel.Game;

/// <summary>The objects that a scene hands to its <see cref="SplashManager"/>; each may be missing.</summary>
public sealed partial class SplashParts
{
    public FadeGroup? LoadingGroup;
    public Picture? LoadingBarBg, LoadingBarFill;
    public Label? LoadingText, LoadingPercentText, VersionText;
    public LudoMivelSplashLoadingDots? LoadingDots;
}
