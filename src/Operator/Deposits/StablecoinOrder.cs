namespace LudoMivel.Operator;

/// <summary>What a stablecoin deposit waits for, and where.</summary>
public sealed record StablecoinOrder(int DepositId, string Asset, string Chain, decimal Dollars, string Address)
{
    public static StablecoinOrder? Of(Database database, Deposit deposit) =>
        database.One<StablecoinOrder>($"SELECT * FROM stablecoin_order WHERE deposit_id={deposit.Id}");
}
