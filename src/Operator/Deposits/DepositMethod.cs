namespace LudoMivel.Operator;

/// <summary>One way to pay in one market.</summary>
/// <param name="ClearingSeconds">From the payment to its arrival.</param>
public sealed record DepositMethod(
    string Market, string Name, bool IsOpen, decimal Least, decimal Most, decimal FeePercent, int ClearingSeconds)
{
    public const string MobileMoney = "mobile_money", BankTransfer = "bank_transfer", Card = "card";
    public const string Stablecoin = "stablecoin";

    public decimal FeeOf(decimal amount) => Math.Round(amount * FeePercent / 100, 2, MidpointRounding.AwayFromZero);

    public static string Title(string name, Tongue tongue) => name switch
    {
        MobileMoney => "Mobile Money",
        BankTransfer => tongue.Say("Bank Transfer", "Virement bancaire"),
        Card => tongue.Say("Card", "Carte"),
        _ => "Stablecoin",
    };
}
