using static LudoMivel.Game.LudoMivelMivelShopFormatUtil;

namespace LudoMivel.Game;

/// <summary>The player's balances at the time of a reply.</summary>
public sealed record MivelShopWallets(string PlayBalance, string WithdrawableBalance, string WyvornCoins)
{
    /// <summary>The smallest deposit that the player can make; 0 while it is not known.</summary>
    public decimal LeastDeposit { get; init; }

    public decimal Cash => ParseDecimal(PlayBalance) + ParseDecimal(WithdrawableBalance);

    public static MivelShopWallets? Read(ReplyRow row, string coinsKey = "wyvorn_coins") =>
        !row.Exists ? null : new(row.Text("play_balance"), row.Text("withdrawable_balance"), row.Text(coinsKey))
        {
            LeastDeposit = row.Number("least_deposit"),
        };

    /// <summary>What may pay for a pack of this wallet type.</summary>
    public decimal WalletCombinedBalance(string? walletType) => walletType.Word() switch
    {
        "play_balance" => ParseDecimal(PlayBalance),
        "withdrawable_balance" => ParseDecimal(WithdrawableBalance),
        _ => Cash,
    };
}
