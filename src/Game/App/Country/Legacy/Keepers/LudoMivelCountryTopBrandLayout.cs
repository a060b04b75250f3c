/*
 * Lays out the card from logoPosition, with the shadow 5 and the glow 22 below it, so the default
 * 725 puts them at 720 and 703.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The logo's card with the wordmark beside it.</summary>
public sealed class LudoMivelCountryTopBrandLayout : LogoCardKeeper
{
    [MayBeEmpty] public Box? sideWordmark;
    [MayBeEmpty] public Label? sideWordmarkText;
    public Vector2 logoPosition = new(-92, 725), sideTextPosition = new(120, 725), sideTextSize = new(330, 58);
    public float logoScale = 0.58f, glowScale = 0.44f, sideTextFontSize = 34;

    public override void AutoFind()
    {
        base.AutoFind();
        sideWordmark ??= FindRect("TopBrandSideWordmark");
        // Needs the box from the line before, since the label is read from its node.
        sideWordmarkText ??= sideWordmark?.Node.Get<Label>();
    }

    public override void Apply()
    {
        Center(logoCardGlass, logoPosition, scale: logoScale);
        Center(logoCardSoftShadow, logoPosition - new Vector2(0, 5), scale: shadowScale);
        Center(logoCardYellowGlow, logoPosition - new Vector2(0, 22), scale: glowScale);
        KeepDice(1);
        // The left pivot makes the position the text's left edge: from x 120 it runs to 450.
        Center(sideWordmark, sideTextPosition, sideTextSize, 1, Anchor.Left);
        Wordmark(sideWordmarkText, sideTextFontSize, TextAlign.Left);
    }
}
