/*
 * Sets the canvas order and scaling, then stretches the root and background and centres the blocks
 * at fixed heights. The background goes first among its siblings and the cover last, which keeps
 * the blocks between them where they share a parent. Blocks centred without a size or scale keep
 * their own.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>Canvas, background and blocks as the design had them.</summary>
public sealed class LudoMivelHTMLExactCanvasKeeper : CountryKeeper
{
    [MayBeEmpty] public Canvas? canvas;
    [MayBeEmpty] public CanvasScaler? scaler;
    [MayBeEmpty] public Box? htmlCanvasRoot, content, topBar, hero, countryPanel, continueButton, noteText;
    [MayBeEmpty] public Box? blackFade, background, glowOrb;
    [MayBeEmpty] public Picture? backgroundImage, glowImage;

    public override void Apply()
    {
        Overlay(canvas, scaler, order: 60);
        Stretch(htmlCanvasRoot);
        Stretch(background);
        background?.Node.MoveFirst();
        backgroundImage?.Color = Color.Bytes(5, 5, 5);
        Center(glowOrb, new(0, 545), new(610), 1);
        glowImage?.Color = Color.Bytes(255, 209, 43, 46);
        Center(content, Vector2.Zero, new(980, 1780));
        Center(topBar, new(0, 780));
        Center(hero, new(0, 560));
        Center(countryPanel, new(0, 90));
        Center(continueButton, new(0, -690));
        Center(noteText, new(0, -775));
        ClearCover(blackFade);
    }
}
