namespace LudoMivel.Game;

/// <summary>An amount chip of a money page.</summary>
public sealed class MoneyChip(Button button, Label label, ProfileCardSurface face)
{
    readonly string id = AmountChips.IdOf(button);
    string? read;
    decimal value;

    /// <param name="byLabel">Its amount is what it says, not what it is called.</param>
    /// <param name="most">What "max" stands for, if that is known.</param>
    public void Follow(decimal typed, bool byLabel, decimal? most)
    {
        var source = byLabel ? label.Text : id;
        if (source != read) value = WalletAmountInput.ParseOrZero(read = source);
        face.Gold = typed > 0 && typed == (id.SameAs(AmountEntry.Max) ? most ?? value : value);
        LabelInk.Ask(label, face.Gold ? Color.Black : ActivityPrototypeLayout.White);
    }
}
