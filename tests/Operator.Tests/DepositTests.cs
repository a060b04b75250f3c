namespace LudoMivel.Operator.Tests;

public sealed class DepositTests : IAsyncLifetime
{
    const string Intent = "wallet/create-deposit-intent.php";
    const string Stablecoin = "wallet/stablecoin/bitnob/create-deposit.php";

    readonly Town town = new();
    Person amie = null!;

    Deposits Deposits => town.Get<Deposits>();

    public async Task InitializeAsync() => amie = await town.SignIn("Amie");

    public async Task DisposeAsync() => await town.DisposeAsync();

    [Theory]
    [InlineData("GM", "mobile_money", 24, "GMD", "AMOUNT_TOO_LOW")]
    [InlineData("GM", "mobile_money", 25001, "GMD", "AMOUNT_TOO_HIGH")]
    [InlineData("GM", "card", 500, "NGN", "CURRENCY_MISMATCH")]
    [InlineData("GM", "stablecoin", 500, "GMD", "INVALID_PAYLOAD")]
    [InlineData("NG", "bank_transfer", 500, "NGN", "METHOD_UNAVAILABLE")]
    public async Task An_intent_outside_the_tables_leaves_nothing_behind(
        string country, string payment_method, int amount, string currency, string code)
    {
        var reply = await (await town.SignIn("Ba", country)).Post(Intent, new { amount, currency, payment_method });
        Assert.Equal(code, (string?)reply["code"]);
        Assert.Empty(Deposits.Newest(1));
    }

    [Fact]
    public async Task The_fee_is_paid_on_top_and_a_paid_deposit_cannot_be_paid_again_or_given_up()
    {
        var id = await Begin("card", 200);
        Deposits.Pay(Deposits.WithId(id));
        Deposits.Pay(Deposits.WithId(id));
        Deposits.GiveUp(Deposits.WithId(id), DepositState.Cancelled);

        Assert.Equal(("completed", 1200), (await Status(id), await amie.Cash()));
        Assert.Equal(5, town.Get<Ledger>().Balance(Account.Fees("GMD")));
        town.AssertBooksBalance();
    }

    [Fact]
    public async Task A_transfer_clears_by_itself_and_an_unpaid_checkout_expires()
    {
        var (transfer, forgotten) = (await Begin("bank_transfer", 300), await Begin("mobile_money", 50));
        Deposits.Pay(Deposits.WithId(transfer));
        Assert.Equal(("processing", 1000), (await Status(transfer), await amie.Cash()));

        town.Skip(Deposits.CheckoutLife);
        town.Pass(1);
        Deposits.Pay(Deposits.WithId(forgotten));
        Assert.Equal(("completed", "expired", 1300),
            (await Status(transfer), await Status(forgotten), await amie.Cash()));
    }

    [Fact]
    public async Task Two_checkouts_cannot_pass_a_limit_together()
    {
        await amie.Post("responsible-play/set-limits.php", new { deposit_daily_limit = 500 });
        int[] ids = [await Begin("card", 300), await Begin("card", 300)];
        foreach (var id in ids) Deposits.Pay(Deposits.WithId(id));

        Assert.Equal(("completed", "failed", 1300), (await Status(ids[0]), await Status(ids[1]), await amie.Cash()));
        var third = await amie.Post(Intent, new { amount = 300, payment_method = "card" });
        Assert.Equal("DEPOSIT_LIMIT_EXCEEDED", (string?)third["code"]);
    }

    [Fact]
    public async Task A_stablecoin_key_names_one_deposit()
    {
        var request = new { amount = 725, client_request_id = "app-1", asset = "USDT", chain = "polygon" };
        var (first, again) = (await amie.Post(Stablecoin, request), await amie.Post(Stablecoin, request));
        Assert.Equal(((int)first["deposit_id"]!, "10.00"),
            ((int)again["deposit_id"]!, $"{again["amount_stablecoin"]}"));
        Assert.Equal(409, (int)(await amie.Post(Stablecoin, request with { amount = 800 }))["http"]!);
        Assert.Single(Deposits.Newest(9));
    }

    [Fact]
    public async Task A_price_in_dollars_is_rounded_up_and_so_covers_the_deposit()
    {
        // At 72.50 to the dollar that is 10.0138 and 10.0966.
        foreach (var (amount, dollars) in ((int, string)[])[(726, "10.02"), (732, "10.10")])
        {
            var reply = await amie.Post(Stablecoin,
                new { amount, client_request_id = $"app-{amount}", asset = "USDT", chain = "polygon" });
            Assert.Equal(dollars, $"{reply["amount_stablecoin"]}");
        }
    }

    [Fact]
    public async Task Nobody_learns_of_another_players_deposit()
    {
        var deposit = Deposits.WithId(await Begin("card", 200));
        var ba = await town.SignIn("Ba");
        foreach (var query in (string[])[$"deposit_id={deposit.Id}", $"reference={deposit.Reference}"])
            Assert.Equal(404, (int)(await ba.Get("wallet/get-deposit-status.php?" + query))["http"]!);
    }

    async Task<int> Begin(string payment_method, int amount) =>
        (int)(await amie.Post(Intent, new { amount, payment_method }))["deposit_id"]!;

    async Task<string> Status(int id) =>
        $"{(await amie.Get($"wallet/get-deposit-status.php?deposit_id={id}"))["status"]}";
}
