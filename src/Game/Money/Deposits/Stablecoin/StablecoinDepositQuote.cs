namespace LudoMivel.Game;

/// <summary>What a deposit costs in dollars, and on which networks it can be paid.</summary>
public sealed class StablecoinDepositQuote
{
    public bool success;
    public string usd_amount = "";
    public StablecoinChainOption[] chains = [];
    public StablecoinPair? recommended;

    public sealed record StablecoinChainOption(string? chain, StablecoinAssetOption[]? stablecoins);

    public sealed record StablecoinAssetOption(string? symbol, int decimals);

    /// <summary>The recommended pair, whatever its asset; else the first in USDT or USDC.</summary>
    public StablecoinPair? TrySelectStablecoinPair() => recommended?.Tidy() is { IsWhole: true } pair
        ? pair
        : (from option in chains
           from coin in option.stablecoins ?? []
           select new StablecoinPair(option.chain, coin.symbol, coin.decimals).Tidy())
        .FirstOrDefault(offered => offered is { IsWhole: true, asset: "USDT" or "USDC" });
}
