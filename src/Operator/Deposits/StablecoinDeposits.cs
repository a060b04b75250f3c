using System.Security.Cryptography;

namespace LudoMivel.Operator;

/// <summary>Deposits in USDT or USDC: a price in dollars, then an address of the deposit's own.</summary>
public sealed class StablecoinDeposits(
    Database database, Deposits deposits, PaymentMethods methods, CheckoutPage checkout) : IArea
{
    const int Decimals = 6;
    static readonly string[] Assets = ["USDT", "USDC"], Chains = ["polygon", "bsc", "ethereum"];

    public void Map(Desk desk)
    {
        desk.Post("wallet/stablecoin/bitnob/quote-deposit.php", Quote);
        desk.Post("wallet/stablecoin/bitnob/create-deposit.php", Create);
    }

    object Quote(Ask ask)
    {
        var amount = ask.Amount("amount");
        methods.Allow(ask.Player, DepositMethod.Stablecoin, amount);
        var stablecoins = Assets.Select(symbol => new { symbol, decimals = Decimals });
        return new
        {
            usd_amount = Wallets.Exact(Dollars(ask.Player, amount)),
            chains = Chains.Select(chain => new { chain, stablecoins }),
            recommended = new { chain = Chains[0], asset = Assets[0], decimals = Decimals },
        };
    }

    /// <summary>The same key again is the same deposit, behind a fresh link.</summary>
    object Create(Ask ask)
    {
        var (amount, key) = (ask.Amount("amount"), ask.Needed("client_request_id"));
        var (asset, chain) = (ask.OneOf("asset", Assets), ask.OneOf("chain", Chains));
        var order = database.One<StablecoinOrder>(
                $"SELECT * FROM stablecoin_order WHERE player_id={ask.Player.Id} AND request_key={key}")
            ?? Place(ask.Player, key, amount, asset, chain);
        var deposit = deposits.WithId(order.DepositId);
        if ((deposit.Amount, order.Asset, order.Chain) != (amount, asset, chain))
            throw new Refusal(409, "IDEMPOTENCY_KEY_REUSED", "This key was used for another request.");
        return new
        {
            reference = deposit.Reference,
            deposit_id = deposit.Id,
            checkout_url = checkout.Address(ask, deposit),
            address = order.Address,
            asset,
            chain,
            amount_stablecoin = Wallets.Exact(order.Dollars),
        };
    }

    StablecoinOrder Place(Player player, string key, decimal amount, string asset, string chain)
    {
        var deposit = deposits.Begin(player, DepositMethod.Stablecoin, amount);
        // No chain accepts an address like this, so real coins cannot be lost to it.
        var address = "0xTEST" + RandomNumberGenerator.GetHexString(24, lowercase: true);
        database.Run($"""
            INSERT INTO stablecoin_order
            VALUES({deposit.Id}, {player.Id}, {key}, {asset}, {chain}, {Dollars(player, amount)}, {address})
            """);
        return StablecoinOrder.Of(database, deposit)!;
    }

    decimal Dollars(Player player, decimal amount) =>
        Math.Round(amount / methods.DollarRate(player), 2, MidpointRounding.ToPositiveInfinity);
}
