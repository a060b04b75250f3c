/*
 * Replaces the inherited measures in the constructor, so the base's Apply uses them unless the
 * scene sets others. Its own Apply then adds visibility, the host's scale and a label without
 * hits.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>A smaller pill, which it also keeps on show.</summary>
public sealed class LudoMivelTopPillBrandKeeperV2 : LudoMivelTopPillBrandKeeper
{
    public LudoMivelTopPillBrandKeeperV2()
    {
        (pillSize, mivelHostPos, mivelHostSize, mivelScale) = (new(285, 70), new(-96, 0), new(50), 0.3f);
        (wordmarkPos, wordmarkSize, wordmarkFontSize) = (new(-23, 0), new(185, 44), 29);
    }

    public override void Apply()
    {
        base.Apply();
        Show(pillRoot, mivelHost, mivelInstance, wordmark);
        mivelHost?.Scale = Vector2.One;
        wordmarkText?.TakesHits = false;
    }
}
