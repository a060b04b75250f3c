namespace LudoMivel.Game;

/// <summary>Covers the screen while the way back into a match is looked for.</summary>
public sealed class GameplayReconnectBannerUI : Component
{
    public static GameplayReconnectBannerUI? Instance => Find.First<GameplayReconnectBannerUI>(inactive: true);

    public void Show(string message) { }
    public void HideImmediate() { }
}
