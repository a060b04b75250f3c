using System.Globalization;

namespace LudoMivel.Operator;

/// <summary>What a player owns: play money pays entries first, prizes arrive in the withdrawable balance.</summary>
public sealed class Wallets(Ledger ledger)
{
    public void Map(Desk desk) => desk.Get("wallet/get-wallet.php", ask => Wallet(ask.Player));

    public decimal Cash(Player player) =>
        ledger.Balance(Account.Play(player)) + ledger.Balance(Account.Withdrawable(player));

    /// <summary>Puts money from outside into a wallet; a key that was used before adds nothing.</summary>
    public void Deposit(Player player, decimal amount, string key) =>
        ledger.Book(key, $"Deposit of {player.Name}", new(Account.Bank(player.Currency), -amount),
            new(Account.Play(player), amount));

    /// <summary>Sets an entry's fee aside.</summary>
    public void PayEntry(Player player, int entryId, decimal fee)
    {
        var fromPlay = player.IsHouse ? fee : Math.Min(fee, ledger.Balance(Account.Play(player)));
        ledger.Book($"entry {entryId}", $"Entry of {player.Name}",
            new(Account.Play(player), -fromPlay),
            new(Account.Withdrawable(player), fromPlay - fee),
            new(Account.Entry(entryId, player.Currency), fee));
    }

    public void RefundEntry(int entryId) => ledger.TakeBack($"entry {entryId}", $"refund {entryId}", "Entry refunded");

    object Wallet(Player player)
    {
        var play = ledger.Balance(Account.Play(player));
        var withdrawable = ledger.Balance(Account.Withdrawable(player));
        var coins = ledger.Balance(Account.Coins(player));
        return new
        {
            user_id = player.Id.ToString(),
            country_code = player.Country,
            market_code = player.Market,
            real_country_code = player.Country,
            display_currency_available = player.Market == "INTL",
            display_country_code = player.Country,
            display_currency_code = player.Currency,
            display_currency_symbol = player.Market == "INTL" ? "$" : "",
            display_fx_rate = "1",
            currency_code = player.Currency,
            wallet_currency_code = player.Currency,
            total_cash_balance = Exact(play + withdrawable),
            wallet = new
            {
                play_balance = Exact(play),
                withdrawable_balance = Exact(withdrawable),
                total_cash_balance = Exact(play + withdrawable),
                wyvorn_coins = Exact(coins)
            }
        };
    }

    /// <summary>An amount as it travels: always two places, never a binary fraction.</summary>
    public static string Exact(decimal amount) => amount.ToString("0.00", CultureInfo.InvariantCulture);
}
