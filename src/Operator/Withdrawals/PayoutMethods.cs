using static LudoMivel.Operator.DepositMethod;

namespace LudoMivel.Operator;

/// <summary>How money can go out, market by market. The person at this machine opens and closes the ways.</summary>
public sealed class PayoutMethods(Database database, Ledger ledger) : IArea
{
    public const string SwitchPath = "operator/payout-method";
    public static readonly string[] Assets = ["USDT", "USDC"];

    const string Terms = "Only your withdrawable balance can be paid out. The fee is taken from the amount.";

    public void Map(Desk desk)
    {
        desk.Get("payments/paystack/get-banks.php", ask => new
        {
            banks = Networks(ask.Player, BankTransfer).Select(bank => new { name = bank.Name, code = bank.Code }),
        });
        desk.Post(SwitchPath, Switch, Access.Operator);
    }

    public IEnumerable<Section> Sections() =>
    [
        new("Payout methods", Section.Table(database.All<PayoutMethod>($"SELECT * FROM payout_method"),
            ("Market", method => method.Market),
            ("Method", method => Title(method.Name, Tongue.English)),
            ("Least", method => method.Least),
            ("Most", method => method.Most),
            ("Fee", method => method.FixedFee),
            ("Fee %", method => method.FeePercent),
            ("", method => Section.Button(method.IsOpen ? "Close" : "Open", SwitchPath,
                new { market = method.Market, method = method.Name, open = !method.IsOpen }))))
    ];

    public List<PayoutMethod> OpenTo(Player player) => Of(player).FindAll(method => method.IsOpen);

    public PayoutMethod? Of(Player player, string name) => Of(player).Find(method => method.Name == name);

    public PayoutMethod Open(Player player, string name) => Of(player, name) is { IsOpen: true } method
        ? method
        : throw new Refusal(403, "METHOD_UNAVAILABLE", "This withdrawal method is currently unavailable.");

    public List<PayoutNetwork> Networks(Player player, string method) => Of(player, method) is null ? []
        : database.All<PayoutNetwork>(
            $"SELECT * FROM payout_network WHERE market={player.Market} AND method={method} ORDER BY rowid");

    /// <summary>By its code or by its name.</summary>
    public PayoutNetwork? Network(Player player, string method, string network) => Networks(player, method)
        .Find(known => known.Code == network || known.Name.Equals(network, StringComparison.OrdinalIgnoreCase));

    /// <summary>The withdrawals' share of the payment configuration.</summary>
    public object Config(Player player)
    {
        var (mobile, bank, isOpen) = (Of(player, MobileMoney), Of(player, BankTransfer), OpenTo(player).Count > 0);
        return new
        {
            withdrawal_enabled = isOpen,
            mobile_money_enabled = mobile is { IsOpen: true },
            bank_transfer_enabled = bank is { IsOpen: true },
            mobile_money_provider = mobile?.Provider ?? "",
            bank_transfer_provider = bank?.Provider ?? "",
            wallet_currency_code = player.Currency,
            withdrawable_balance = Wallets.Exact(ledger.Balance(Account.Withdrawable(player))),
            allowed_networks = Networks(player, MobileMoney).Select(network => network.Name),
            message = isOpen ? Terms : "",
        };
    }

    public List<PayoutMethod> Of(Player player) => database.All<PayoutMethod>($"""
        SELECT * FROM payout_method
        WHERE market={player.Market} AND (market!='INTL' OR name!={MobileMoney}
            OR {player.Country} IN (SELECT country FROM payout_rate))
        ORDER BY rowid
        """);

    object Switch(Ask ask)
    {
        var (market, name, opens) = (ask.Needed("market"), ask.Needed("method"), ask.Flag("open"));
        if (database.Run($"UPDATE payout_method SET is_open={opens} WHERE market={market} AND name={name}") == 0)
            throw Refusal.Unknown("payout method");
        return new { message = opens ? "Opened." : "Closed." };
    }
}
