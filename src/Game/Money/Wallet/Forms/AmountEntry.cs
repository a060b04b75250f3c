using System.Globalization;

namespace LudoMivel.Game;

/// <summary>An amount field and its row of chips, which follow one another.</summary>
/// <param name="prefix">What the names of the field and of the chips begin with.</param>
/// <param name="most">What the chip "max" stands for.</param>
sealed class AmountEntry(Node panel, string prefix, string[] ids, Func<decimal> most)
{
    public const string Max = "max";

    public InputField? Input { get; } = panel.Maybe<InputField>(prefix + "Input");

    public decimal Amount => WalletAmountInput.ParseOrZero(Input?.Text);

    public IEnumerable<(string Id, Button Chip)> Chips =>
        from id in ids
        let chip = panel.Maybe<Button>($"{prefix}Chip_{id}")
        where chip is not null
        select (id, chip);

    public void Select(string id)
    {
        if (Input is { Interactable: true }) Input.Text = id == Max ? Plain(most()) : id;
    }

    public void Paint()
    {
        var active = MatchAmountChipId(Amount);
        foreach (var (id, chip) in Chips) ApplyAmountChipVisual(chip, id == active);
    }

    /// <summary>A fixed chip goes before "max".</summary>
    string MatchAmountChipId(decimal amount) =>
        ids.Contains(Plain(amount)) ? Plain(amount) : amount > 0 && amount == most() ? Max : "";

    static void ApplyAmountChipVisual(Button chip, bool isActive)
    {
        foreach (var text in chip.Node.AllBelow<Label>(inactive: true))
            LudoMivelAAAWalletProductionHardening.ForceTextColor(text, isActive ? Color.Black : Color.White);
        chip.Get<LudoMivelWalletAmountChip3D>()?.SetSelected(isActive);
    }

    static string Plain(decimal amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);
}
