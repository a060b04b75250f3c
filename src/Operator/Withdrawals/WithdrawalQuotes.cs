using LudoMivel.Game;
using static LudoMivel.Operator.DepositMethod;
using static LudoMivel.Operator.Wallets;

namespace LudoMivel.Operator;

/// <summary>What a withdrawal would cost. Each provider's quote has a shape of its own.</summary>
public sealed class WithdrawalQuotes(
    Database database, TimeProvider clock, Ledger ledger, PayoutMethods methods, PaymentMethods payments) : IArea
{
    public static readonly TimeSpan Life = TimeSpan.FromMinutes(5);

    sealed record Exchange(string Currency, decimal Rate)
    {
        public int Places => LudoMivelExactMoney.PlacesOf(Currency);
    }

    public void Map(Desk desk)
    {
        desk.Post("wallet/quote-withdrawal-fee.php", Plain);
        desk.Post("wallet/mobile-money/bitnob/quote-withdrawal.php", Exchanged);
        desk.Post("wallet/stablecoin/bitnob/quote-withdrawal.php", InCoins);
        desk.Get("wallet/stablecoin/bitnob/withdrawal-capabilities.php", ask => Capabilities(ask.Player));
    }

    /// <summary>They stay a day longer, so that a late repeat of a request is still answered truly.</summary>
    public void Tidy() =>
        database.Run($"DELETE FROM withdrawal_quote WHERE expires_at<{clock.GetUtcNow().AddDays(-1)}");

    /// <summary>
    /// The one with this token; without a token, the player's newest for this method and amount. One that was paid out
    /// does not expire.
    /// </summary>
    public WithdrawalQuote Current(Player player, string method, decimal amount, string token) =>
        database.One<WithdrawalQuote>($"""
            SELECT * FROM (
                SELECT * FROM withdrawal_quote WHERE player_id={player.Id} AND method={method}
                    AND (token={token} AND {amount} IN (0, amount) OR {token}='' AND amount={amount})
                ORDER BY rowid DESC LIMIT 1)
            WHERE expires_at>{clock.GetUtcNow()} OR EXISTS(SELECT 1 FROM withdrawal WHERE quote_token=token
                AND state IN ({WithdrawalState.Processing}, {WithdrawalState.Paid}))
            """) ?? throw new Refusal(409, "QUOTE_EXPIRED", "This quote expired. Review the withdrawal again.");

    public WithdrawalQuote Issue(Player player, string name, decimal amount)
    {
        var method = methods.Open(player, name);
        if (amount < method.Least)
            throw new Refusal(400, "AMOUNT_TOO_LOW",
                $"The minimum withdrawal for this method is {Label(method.Least, player.Currency)}.");
        if (amount > method.Most)
            throw new Refusal(400, "AMOUNT_TOO_HIGH",
                $"The maximum withdrawal for this method is {Label(method.Most, player.Currency)}.");

        var (fee, exchange) = (method.FeeOf(amount), ExchangeOf(player, name));
        var quote = new WithdrawalQuote(Players.NewToken(), name, amount, fee, Convert(amount - fee, exchange),
            exchange.Currency, clock.GetUtcNow() + Life);
        database.Run($"""
            INSERT INTO withdrawal_quote VALUES({quote.Token}, {player.Id}, {name}, {amount}, {fee}, {quote.Receives},
                {quote.Currency}, {quote.ExpiresAt})
            """);
        return quote;
    }

    /// <summary>The first rounding only mends a rate such as 1/1500, which has no end.</summary>
    static decimal Convert(decimal amount, Exchange exchange) =>
        Math.Round(Math.Round(amount * exchange.Rate, 10), exchange.Places, MidpointRounding.ToZero);

    Exchange ExchangeOf(Player player, string method) => method switch
    {
        Stablecoin => new("USD", 1 / payments.DollarRate(player)),
        MobileMoney => database.One<Exchange>($"SELECT * FROM payout_rate WHERE country={player.Country}"),
        _ => null,
    } ?? new(player.Currency, 1);

    bool Covers(Player player, decimal amount) => ledger.Balance(Account.Withdrawable(player)) >= amount;

    object Plain(Ask ask)
    {
        var quote = Issue(ask.Player, ask.OneOf("payout_method", MobileMoney, BankTransfer), ask.Amount("amount"));
        return new
        {
            currency = ask.Player.Currency,
            amount_to_receive = Exact(quote.Amount - quote.Fee),
            withdrawal_fee = Exact(quote.Fee),
            total_deducted = Exact(quote.Amount),
            has_enough_balance = Covers(ask.Player, quote.Amount),
            fee_source = "config",
        };
    }

    object Exchanged(Ask ask)
    {
        var (player, quote) = (ask.Player, Issue(ask.Player, MobileMoney, ask.Amount("amount")));
        var (method, exchange) = (methods.Open(player, MobileMoney), ExchangeOf(player, MobileMoney));
        return new
        {
            wallet_currency = player.Currency,
            wallet_principal_amount = Exact(quote.Amount),
            withdrawal_fee = Exact(quote.Fee),
            total_deducted = Exact(quote.Amount),
            amount_to_receive = Exact(quote.Receives),
            minimum_wallet_debit = Exact(method.Least),
            minimum_receive = Exact(Convert(method.Least - method.FeeOf(method.Least), exchange)),
            maximum_receive = Exact(Convert(method.Most - method.FeeOf(method.Most), exchange)),
            quote_token = quote.Token,
            receive_currency = quote.Currency,
            payout_country = player.Country,
            expires_at = quote.ExpiresAt,
            has_enough_balance = Covers(player, quote.Amount),
            can_submit = Covers(player, quote.Amount),
            execution_enabled = true,
        };
    }

    /// <summary>It tells what stands in the way instead of refusing; the app explains.</summary>
    object InCoins(Ask ask)
    {
        var (player, amount) = (ask.Player, ask.Amount("amount"));
        var (method, chain) = (methods.Of(player, Stablecoin)!, ask.Text("chain"));
        var isValid = PayoutAccounts.IsAddress(ask.Text("wallet_address"))
            && methods.Network(player, Stablecoin, chain) is not null;
        var quote = isValid && method.IsOpen && amount >= method.Least ? Issue(player, Stablecoin, amount) : null;
        return new
        {
            wallet_currency = player.Currency,
            requested_amount = Exact(amount),
            withdrawal_fee = Exact(method.FeeOf(amount)),
            total_deducted = Exact(amount),
            net_wallet_equivalent = Exact(Math.Max(0, amount - method.FeeOf(amount))),
            you_receive = Exact(quote?.Receives ?? 0),
            minimum_wallet_debit = Exact(method.Least),
            user_has_balance = Covers(player, amount),
            address_valid = isValid,
            meets_minimum = amount >= method.Least,
            withdrawal_enabled = method.IsOpen,
            provider_has_liquidity = true,
            can_submit = quote is not null && Covers(player, amount),
            asset = ask.OneOf("asset", PayoutMethods.Assets),
            chain,
        };
    }

    object Capabilities(Player player)
    {
        var (method, exchange) = (methods.Of(player, Stablecoin)!, ExchangeOf(player, Stablecoin));
        var stablecoins = PayoutMethods.Assets.Select(symbol => new { symbol });
        return new
        {
            withdrawal_enabled = method.IsOpen,
            minimum_payout_usd = Exact(Convert(method.Least - method.FixedFee, exchange)),
            provider_fee_usd = Exact(Convert(method.FixedFee, exchange)),
            minimum_wallet_debit = Exact(method.Least),
            provider_fee_wallet = Exact(method.FixedFee),
            wallet_currency = player.Currency,
            chains = (method.IsOpen ? methods.Networks(player, Stablecoin) : [])
                .Select(network => new { chain = network.Code, stablecoins }),
        };
    }
}
