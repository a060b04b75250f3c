/*
 * Carries three colours from one chip to others: Of reads them from an authored chip, and PutOn
 * paints them on a chip that is to look the same.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The colours of a chip of the sample panel, read from one that was authored so.</summary>
sealed record ChipLook(Color Fill, Color Border, Color Text)
{
    /// <summary>
    /// Each colour falls back by itself, so a chip without an outline still gives its fill and
    /// text.
    /// </summary>
    public static ChipLook Of(Node? chip, ChipLook otherwise) => new(chip?.Get<Picture>()?.Color ?? otherwise.Fill,
        chip?.Get<Outline>()?.Color ?? otherwise.Border,
            chip?.GetBelow<Label>(inactive: true)?.Color ?? otherwise.Text);

    public void PutOn(Node? chip)
    {
        if (chip == null) return;
        chip.Get<Picture>()?.Color = Fill;
        chip.Get<Outline>()?.Color = Border;
        // With a "Title" in "TextCol" only that is coloured, and a subtitle beside it keeps its
        // own colour; otherwise each label of the chip is.
        foreach (var text in (chip.MaybeChild("TextCol")?.MaybeChild("Title") ?? chip).AllBelow<Label>(inactive: true))
            text.Color = Text;
        LudoMivelAAAPanelPrototypeFxEnsure.EnsureOnButton(chip.Get<Button>());
        chip.Get<LudoMivelAAAPanelInteractiveFX>()?.RefreshBaseMotion();
    }
}
