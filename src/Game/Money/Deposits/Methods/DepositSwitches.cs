namespace LudoMivel.Game;

/// <summary>Which ways to pay are open.</summary>
sealed record DepositSwitches(bool Mobile, bool Bank, bool Card, bool Stablecoin)
{
    public static readonly DepositSwitches Gambia = new(true, true, true, false);
    public static readonly DepositSwitches CardOnly = new(false, false, true, false);

    public bool this[string method] => method switch
    {
        DepositMethods.Stablecoin => Stablecoin,
        DepositMethods.Bank => Bank,
        DepositMethods.Card => Card,
        _ => Mobile,
    };
}
