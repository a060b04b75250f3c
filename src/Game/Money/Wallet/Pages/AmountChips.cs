using static LudoMivel.Game.AppVisualPalette;

namespace LudoMivel.Game;

/// <summary>Amount chips with raised faces, of which the one for the typed amount is gold.</summary>
public sealed class AmountChips
{
    string? lastAmount;

    public List<(Button Chip, Label? Label, HomeReferenceSurface Face)> All { get; } = [];

    /// <summary>A chip's name ends in what it stands for.</summary>
    public static string IdOf(Button chip) => chip.Node.Name[(chip.Node.Name.LastIndexOf('_') + 1)..];

    public void Paint(string? typed)
    {
        if (typed == lastAmount) return;
        var amount = WalletAmountInput.ParseOrZero(lastAmount = typed);
        foreach (var (chip, label, face) in All)
        {
            var isSelected = amount > 0 && WalletAmountInput.ParseOrZero(IdOf(chip)) == amount;
            (face.Top, face.Bottom, face.Rim) =
                isSelected ? (GoldTop, GoldBottom, GoldRim) : (NavyTop, NavyBottom, BlueRim);
            LabelInk.Ask(label, isSelected ? AppVisualPalette.Ink : Text, isNew: true);
        }
    }
}
