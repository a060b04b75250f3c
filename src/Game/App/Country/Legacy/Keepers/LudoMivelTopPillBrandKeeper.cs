/*
 * Centres the pill, the host, the instance and the wordmark, each on its own parent. The host's
 * scale is left alone here.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Mivel and the wordmark side by side in a pill.</summary>
public class LudoMivelTopPillBrandKeeper : CountryKeeper
{
    [MayBeEmpty] public Box? pillRoot, mivelHost, mivelInstance, wordmark;
    [MayBeEmpty] public Label? wordmarkText;
    public Vector2 anchoredPosition = new(0, 760), pillSize = new(300, 78);
    public Vector2 mivelHostPos = new(-102, 0), mivelHostSize = new(54);
    public Vector2 wordmarkPos = new(-24, 0), wordmarkSize = new(190, 46);
    public float wordmarkFontSize = 31, mivelScale = 0.33f;

    public override void Apply()
    {
        Center(pillRoot, anchoredPosition, pillSize, 1);
        Center(mivelHost, mivelHostPos, mivelHostSize);
        Center(mivelInstance, Vector2.Zero, scale: mivelScale);
        // With the left pivot, x -24 is where the wordmark begins, whatever its width.
        Center(wordmark, wordmarkPos, wordmarkSize, 1, Anchor.Left);
        BoldWordmark(wordmarkText, wordmarkFontSize, TextAlign.Left);
    }
}
