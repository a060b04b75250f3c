/*
 * Switches the three boxes on, then centres each on its own parent. The head is only moved and
 * scaled, keeping its size, while root and text also get a size. The label takes no hits, so taps
 * pass it by.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Mivel's head over the wordmark.</summary>
public sealed class LudoMivelTopBrandHeadNameKeeper : CountryKeeper
{
    [MayBeEmpty] public Box? root, mivelHead, nameTextRect;
    [MayBeEmpty] public Label? nameText;
    public Vector2 rootPosition = new(0, 735), rootSize = new(260, 150), mivelPosition = new(0, 30);
    public Vector2 textPosition = new(0, -45), textSize = new(260, 48);
    public float mivelScale = 0.36f, fontSize = 31;

    public override void Apply()
    {
        Show(root, mivelHead, nameTextRect);
        Center(root, rootPosition, rootSize, 1);
        Center(mivelHead, mivelPosition, scale: mivelScale);
        Center(nameTextRect, textPosition, textSize, 1);
        BoldWordmark(nameText, fontSize, TextAlign.Center);
        nameText?.TakesHits = false;
    }
}
