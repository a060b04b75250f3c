namespace LudoMivel.Game;

/// <summary>An amount chip of a money page.</summary>
public sealed class MoneyChip(Button button, Label label, ProfileCardSurface face)
{
    readonly bool isMax = AmountChips.IdOf(button).SameAs(AmountEntry.Max);
    string? read;
    decimal value;

    /// <summary>It stands for what it says, not for what it is called.</summary>
    /// <param name="most">What "max" stands for, if that is known.</param>
    public void Follow(decimal typed, decimal? most)
    {
        if (label.Text != read) value = WalletAmountInput.ParseOrZero(read = label.Text);
        face.Gold = typed > 0 && typed == (isMax ? most ?? value : value);
        LabelInk.Ask(label, face.Gold ? Color.Black : ActivityPrototypeLayout.White);
    }
}
