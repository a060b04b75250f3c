/*
 * Puts five blocks at their offsets from their parents' middles, leaving size and scale as they
 * are. The cover is then switched on and moved last among its siblings, so that it lies over the
 * blocks.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The places of the page's blocks, and the black cover over them.</summary>
public sealed class LudoMivelCountryProductionKeeper : CountryKeeper
{
    [MayBeEmpty] public Box? miniLogoRoot, heroGroup, countryPanel, continueButton, bottomNote, blackFade;
    public Vector2 miniLogoPosition = new(0, 760), heroPosition = new(0, 560), panelPosition = new(0, 95);
    public Vector2 continuePosition = new(0, -672), notePosition = new(0, -745);

    public override void Apply()
    {
        Center(miniLogoRoot, miniLogoPosition);
        Center(heroGroup, heroPosition);
        Center(countryPanel, panelPosition);
        Center(continueButton, continuePosition);
        Center(bottomNote, notePosition);
        Show(blackFade);
        blackFade?.Node.MoveLast();
    }
}
