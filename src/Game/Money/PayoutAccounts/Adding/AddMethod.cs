namespace LudoMivel.Game;

/// <summary>A kind of account that the chooser offers.</summary>
/// <param name="Form">None for a card, which is only ever typed on its provider's page.</param>
sealed record AddMethod(string Label, AccountSheetMode? Form)
{
    public static readonly AddMethod
        Stablecoin = new("Stablecoin", AccountSheetMode.Stablecoin),
        Mobile = new("Mobile Money", AccountSheetMode.Mobile),
        Bank = new("Bank Account", AccountSheetMode.Bank),
        Card = new("Card Payout", null);
}
