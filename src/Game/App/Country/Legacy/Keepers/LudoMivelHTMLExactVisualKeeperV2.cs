/*
 * Sets position, size and scale of each block from fixed numbers, so that nothing of an earlier
 * layout remains in them.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Places and sizes of the blocks as the second design had them.</summary>
public sealed class LudoMivelHTMLExactVisualKeeperV2 : CountryKeeper
{
    [MayBeEmpty] public Box? canvasRoot, content, hero, panel, continueButton, note, glow, blackFade;

    public override void Apply()
    {
        Stretch(canvasRoot);
        Center(content, Vector2.Zero, new(980, 1780), 1);
        Center(hero, new(0, 575), new(930, 240), 1);
        Center(panel, new(0, 80), new(900, 700), 1);
        Center(continueButton, new(0, -700), new(880, 108), 1);
        Center(note, new(0, -785), new(860, 46), 1);
        Center(glow, new(0, 455), new(520), 1);
        glow?.Node.Get<Picture>()?.Color = Color.Bytes(255, 209, 43, 40);
        ClearCover(blackFade);
        // Center sets a scale only for the boxes it places, so the two stretched ones get theirs
        // here.
        canvasRoot?.Scale = Vector2.One;
        blackFade?.Scale = Vector2.One;
    }
}
