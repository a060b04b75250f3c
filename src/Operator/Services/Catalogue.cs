using System.Globalization;
using LudoMivel.Game;

namespace LudoMivel.Operator;

/// <summary>What can be bought through MivelPay, and at what price. A price never comes from the app.</summary>
public sealed class Catalogue(Database database, PaymentMethods methods) : IArea
{
    const string Root = "wallet/reloadly/";
    const decimal TopupFee = 0.02m, GiftFee = 0.03m;

    /// <summary>A number that ends in 9999 is reached only after so long.</summary>
    const int SlowSeconds = 20;

    sealed record Network(int Id, string Country, string Name, string Kind, string Currency, decimal Least,
        decimal Most, string Prefixes);

    sealed record Package(string Size, string Validity, decimal Price);

    sealed record Gift(int Id, string Country, string Brand, string Currency, string Amounts, decimal Least,
        decimal Most,
        string Delivery, int ReviewSeconds)
    {
        public decimal[] Fixed =>
            [.. Amounts.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(it => decimal.Parse(it, CultureInfo.InvariantCulture))];
    }

    public void Map(Desk desk)
    {
        desk.Post("mivelpay/create-web-handoff.php", ask => new
        {
            url = $"https://{Sites.Local.mivelPay}{LudoMivelWebMivelPayLauncher.Centre}?page="
                + LudoMivelWebMivelPayLauncher.NormalizePage(ask.Text("page")),
        });
        desk.Get("payments/get-payment-methods.php", ask => new
        {
            methods = Checkouts(ask.Player).Select((name, index) => new
            {
                method_type = name,
                is_airtime_enabled = true,
                is_data_enabled = true,
                is_gift_card_enabled = true,
                priority = index + 1,
                status = "active",
            }),
        });
        desk.Get(Root + "get-countries.php", ask => new
        {
            countries = OwnFirst(ask, database.All<string>($"SELECT DISTINCT country FROM network")).Select(iso => new
            {
                name = NameOf(iso),
                iso_name = iso,
                phone_code = LudoMivelCountryCallingCodeDirectory.Resolve(iso),
                airtime_available = true,
                data_available = true,
            }),
        });
        desk.Get(Root + "get-products.php", ask => new { operators = Networks(ask).Select(Row) });
        desk.Post(Root + "detect-operator.php", Detect);
        desk.Get(Root + "get-gift-countries.php", ask => new
        {
            countries = OwnFirst(ask, database.All<string>($"SELECT DISTINCT country FROM gift_product"))
                .Select(iso => new { iso, name = NameOf(iso) }),
        });
        desk.Get(Root + "get-gift-cards.php", ask => new
        {
            products = database.All<Gift>($"SELECT * FROM gift_product WHERE country={ask.Text("country_iso")}")
                .Select(gift => new
                {
                    product_id = gift.Id,
                    name = gift.Brand,
                    brand_name = gift.Brand,
                    destination_currency_code = gift.Currency,
                    fixed_recipient_denominations = gift.Fixed,
                    min_amount = gift.Least,
                    max_amount = gift.Most,
                }),
        });
    }

    public IEnumerable<string> Checkouts(Player player) =>
        ((string[])[DepositMethod.MobileMoney, DepositMethod.BankTransfer, DepositMethod.Card])
        .Where(name => methods.Of(player, name) is { IsOpen: true });

    public decimal Rate(string from, Player player) => methods.DollarRate(player)
        / database.One<decimal>($"SELECT rate FROM dollar_rate WHERE currency={from}");

    public DigitalOrder Topup(Ask ask)
    {
        var network = database.One<Network>($"SELECT * FROM network WHERE id={ask.Int("operator_id")}")
            ?? throw Refusal.Invalid("Select an operator first.");
        var (digits, face) =
            (PhoneNetworks.LocalDigits(network.Country, ask.Text("phone_number")), ask.Amount("amount"));
        if (digits.Length != network.Country switch { "GM" => 7, "NG" => 10, _ => 9 })
            throw Refusal.Invalid("Enter a valid phone number.");
        var package = Packages(network).Find(it => it.Price == face);
        if (package is null && (face < network.Least || face > network.Most
            || face != decimal.Round(face, LudoMivelExactMoney.PlacesOf(network.Currency)))) throw NotSold();
        return Priced(ask.Player, TopupFee, new(network.Kind, $"{network.Name} {package?.Size}".Trim(),
            LudoMivelCountryCallingCodeDirectory.Resolve(network.Country) + digits, face, network.Currency, 0, 0, "",
            digits.EndsWith("9999", StringComparison.Ordinal) ? SlowSeconds : 0));
    }

    /// <param name="isOrder">A quote needs no recipient.</param>
    public DigitalOrder GiftCard(Ask ask, bool isOrder = true)
    {
        var gift = database.One<Gift>($"SELECT * FROM gift_product WHERE id={ask.Int("product_id")}")
            ?? throw Refusal.Invalid("Select a gift card product first.");
        var (face, email) = (ask.Amount("amount"), isOrder ? ask.Text("recipient_email") : "");
        if (!gift.Fixed.Contains(face) && (face < gift.Least || face > gift.Most)) throw NotSold();
        if (isOrder && !System.Net.Mail.MailAddress.TryCreate(email, out _))
            throw Refusal.Invalid("Enter a valid recipient email.");
        return Priced(ask.Player, GiftFee,
            new(DigitalOrder.GiftCard, gift.Brand, email, face, gift.Currency, 0, 0, gift.Delivery,
                gift.ReviewSeconds));
    }

    /// <summary>Most top-ups stay in the player's own country.</summary>
    static IEnumerable<string> OwnFirst(Ask ask, List<string> countries) =>
        countries.OrderBy(iso => iso != ask.Player.Country);

    static string NameOf(string iso) => LudoMivelRealCountryPrefs.GetEnglishCountryName(iso);

    static Refusal NotSold() => Refusal.Invalid("This amount is not on offer.");

    static decimal Up(decimal amount) => Math.Ceiling(decimal.Round(amount * 100, 6)) / 100;

    DigitalOrder Priced(Player player, decimal fee, DigitalOrder order)
    {
        var cost = Up(order.Face * Rate(order.FaceCurrency, player));
        return order with { Cost = cost, Fee = Up(cost * fee) };
    }

    List<Network> Networks(Ask ask) =>
        database.All<Network>($"SELECT * FROM network WHERE country={ask.Text("country_iso")}");

    List<Package> Packages(Network network) =>
        database.All<Package>($"SELECT * FROM data_package WHERE network_id={network.Id}");

    object Row(Network network) => new
    {
        operator_id = network.Id,
        name = network.Name,
        product_type = network.Kind,
        destination_currency_code = network.Currency,
        supports_local_amounts = true,
        min_amount = network.Least,
        max_amount = network.Most,
        fixed_products = Packages(network)
            .Select(it => new { destination_amount = it.Price, data_amount = it.Size, validity = it.Validity }),
    };

    object Detect(Ask ask)
    {
        var (kind, phone) = (ask.Text("product_type"), ask.Text("phone_number"));
        var found = Networks(ask).OrderBy(it => it.Kind != kind)
            .FirstOrDefault(it => PhoneNetworks.Begins(PhoneNetworks.LocalDigits(it.Country, phone), it.Prefixes));
        return new { detected = found is not null, operator_id = found?.Id ?? 0, operator_name = found?.Name ?? "" };
    }
}
