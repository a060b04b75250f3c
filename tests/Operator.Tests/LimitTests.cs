/*
 * Checks the limits and breaks that players set for themselves. Every case has its own Town, and
 * InitializeAsync signs Amie in before the test runs. Limits are set over HTTP, where a refusal
 * comes back as a code in the JSON. Deposit and Pay go straight to Wallets and Ledger, where it is
 * thrown as a Refusal, so the rules are seen to hold below the web pages too.
 */
namespace LudoMivel.Operator.Tests;

public sealed class LimitTests : IAsyncLifetime
{
    const string SetLimits = "responsible-play/set-limits.php", TakeBreak = "responsible-play/self-exclude.php";

    readonly Town town = new();
    Person amie = null!;

    /// <summary>
    /// Looked up at each use, and only valid once InitializeAsync has set amie.
    /// </summary>
    Player Amie => town.Get<Players>().WithId(amie.Id);

    public async Task InitializeAsync() => amie = await town.SignIn("Amie");

    public async Task DisposeAsync() => await town.DisposeAsync();

    [Theory]
    [InlineData("deposit_daily_limit", 1)]
    [InlineData("deposit_weekly_limit", 7)]
    [InlineData("deposit_monthly_limit", 31)]
    public async Task Deposits_add_up_to_the_limit_until_its_time_is_over(string limit, int days)
    {
        await amie.Post(SetLimits, new Dictionary<string, int> { [limit] = 500 });
        // 300 and 200 reach exactly 500, which is allowed. The next 0.01 is the first amount over
        // it.
        Deposit(300);
        Deposit(200);
        Assert.Equal("DEPOSIT_LIMIT_EXCEEDED", Assert.Throws<Refusal>(() => Deposit(0.01m)).Code);

        // 31 days outlast any calendar month, as 7 days do a week. Afterwards the full 500 must
        // fit again.
        town.Skip(TimeSpan.FromDays(days));
        Deposit(500);
    }

    [Fact]
    public async Task A_refused_deposit_is_told_what_is_left_beside_the_one_that_still_clears()
    {
        await amie.Post(SetLimits, new { deposit_daily_limit = 500 });
        var deposits = town.Get<Deposits>();
        // The transfer has not cleared yet, but its 400 already count, which leaves 100 of the
        // 500.
        deposits.Pay(deposits.Begin(Amie, DepositMethod.BankTransfer, 400));
        Assert.EndsWith("You have D 100 of it left.",
            Assert.Throws<Refusal>(() => deposits.Begin(Amie, DepositMethod.Card, 200)).Message);
        // Exactly the remainder is accepted, so the refused 200 was not counted.
        deposits.Begin(Amie, DepositMethod.Card, 100);
    }

    [Fact]
    public async Task An_entry_over_the_limit_costs_nothing_and_a_refunded_one_does_not_count()
    {
        var cash = await amie.Cash();
        await amie.Post(SetLimits, new { paid_play_daily_limit = 30 });
        Assert.Equal("PAID_PLAY_LIMIT_EXCEEDED", (string?)(await amie.Join("duel", 50))["code"]);
        Assert.Equal(cash, await amie.Cash());

        Assert.Equal(200, (int)(await amie.Join("duel", 25))["http"]!);
        Assert.Equal(25, await PaidToday());
        // Nobody joins her, so the entry is returned in this time, and the day's total must drop
        // from 25 to 0 with it.
        town.Pass(300);
        Assert.Equal((cash, 0), (await amie.Cash(), await PaidToday()));
    }

    [Theory]
    [InlineData("cool_off", "COOL_OFF_ACTIVE")]
    [InlineData("self_exclusion", "SELF_EXCLUDED")]
    public async Task A_break_closes_every_payment_but_a_withdrawal_and_cannot_be_shortened(string type, string code)
    {
        // Both durations are sent so that one body suits both kinds of break: 72 hours and 3 days
        // are equally long.
        await amie.Post(TakeBreak, new { type, confirm = true, duration_hours = 72, duration_days = 3 });
        // If this shorter break replaced the first, it would be over after the 2 days below.
        await amie.Post(TakeBreak, new { type, confirm = true, duration_hours = 1, duration_days = 1 });
        town.Skip(TimeSpan.FromDays(2));

        Assert.Equal(code, (string?)(await amie.Join("duel", 25))["code"]);
        Assert.Equal(code, Assert.Throws<Refusal>(() => Deposit(10)).Code);
        // A kind that no rule knows is refused as well: payments are closed unless excepted, so a
        // new game needs no entry of its own here.
        Assert.Equal(code, Assert.Throws<Refusal>(() => Pay("a-game-of-next-year")).Code);
        Assert.Equal(code, Assert.Throws<Refusal>(
            () => town.Get<Ledger>().Move(new("run", "1", ""), Account.Coins(Amie), Account.Mint, 1)).Code);
        Pay("withdrawal");

        // Completes the 3 days, after which entries are open again.
        town.Skip(TimeSpan.FromDays(1));
        Assert.Equal(200, (int)(await amie.Join("duel", 25))["http"]!);
    }

    /// <summary>
    /// A new reference each time makes repeated deposits separate payments.
    /// </summary>
    void Deposit(decimal amount) => town.Get<Wallets>().Give(new("deposit", $"{Guid.NewGuid()}", ""), Amie, amount);

    void Pay(string kind) => town.Get<Ledger>().Move(new(kind, "1", ""), Account.Play(Amie), Account.Bank("GMD"), 10);

    async Task<int> PaidToday() =>
        (int)(await amie.Get("responsible-play/get-status.php"))["paid_play_totals"]!["daily"]!;
}
