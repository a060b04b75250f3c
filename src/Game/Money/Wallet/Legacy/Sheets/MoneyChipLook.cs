namespace LudoMivel.Game.Legacy;

/// <summary>The colours of a chip on the older money sheets.</summary>
/// <param name="Ink">None leaves the texts as they are.</param>
sealed record MoneyChipLook(Color Fill, Color Border, Color? Ink)
{
    /// <summary>What cannot be read is white.</summary>
    public static MoneyChipLook Of(Button? chip) => new(Face(chip)?.Color ?? Color.White,
        chip?.Get<Outline>()?.Color ?? Color.White, chip.Caption()?.Color ?? Color.White);

    public void Paint(Button chip)
    {
        Face(chip)?.Color = Fill;
        chip.Get<Outline>()?.Color = Border;
        foreach (var text in chip.Node.AllBelow<Label>(inactive: true)) text.Color = Ink ?? text.Color;
    }

    static Picture? Face(Button? chip) => chip?.TargetGraphic as Picture ?? chip?.Get<Picture>();
}
