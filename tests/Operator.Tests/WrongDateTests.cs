namespace LudoMivel.Operator.Tests;

/// <summary>The machine's date was wrong, and is right again.</summary>
public sealed class WrongDateTests : IAsyncLifetime
{
    readonly Town town = new(queue: new() { HouseWait = null });
    Person amie = null!;

    Player Amie => town.Get<Players>().WithId(amie.Id);

    public async Task InitializeAsync() => amie = await town.SignIn("Amie");

    public async Task DisposeAsync() => await town.DisposeAsync();

    [Fact]
    public async Task No_contest_bonus_limit_or_deposit_is_closed_for_longer_than_a_day()
    {
        var (calendar, deposits) = (town.Get<ContestCalendar>(), town.Get<Deposits>());
        await amie.Post("responsible-play/set-limits.php", new { deposit_monthly_limit = 500 });
        await ClaimBonus();
        town.SetDate(TimeSpan.FromDays(20));
        foreach (var contest in Contest.All) calendar.Upcoming(contest, Amie);
        await ClaimBonus();
        Assert.True(town.Get<DepositOffers>().IsListed(Amie));
        town.Get<DepositOffers>().Listed(Amie);
        deposits.Pay(deposits.Begin(Amie, DepositMethod.Card, 400));
        var paid = deposits.Begin(Amie, DepositMethod.BankTransfer, 100);
        deposits.Pay(paid);
        Assert.Equal(DepositState.Processing, deposits.WithId(paid.Id).State);

        town.SetDate(TimeSpan.Zero);
        Assert.Equal(DepositState.Completed, deposits.WithId(paid.Id).State);
        Assert.Equal("ALREADY_CLAIMED", (string?)(await amie.Post("rewards/claim-daily-login.php", new { }))["code"]);
        Assert.Equal(400, deposits.Begin(Amie, DepositMethod.Card, 400).Amount);
        foreach (var contest in Contest.All)
            Assert.Equal(EventStage.Live, calendar.StageOf(calendar.Current(contest, Amie)));

        town.Skip(TimeSpan.FromDays(1));
        await ClaimBonus();
        Assert.Equal(3 * DailyBonus.Week[0], town.Get<Wallets>().Coins(Amie));
        Assert.True(town.Get<DepositOffers>().Listed(Amie) is [_]);
    }

    [Fact]
    public async Task A_search_lasts_as_long_as_ever_and_an_event_that_was_settled_then_is_followed_by_one_now()
    {
        var calendar = town.Get<ContestCalendar>();
        town.SetDate(TimeSpan.FromHours(1));
        await amie.Join("duel", 100);
        town.SetDate(TimeSpan.Zero);
        Assert.InRange((int)(await amie.Status("duel"))["seconds_left"]!, 1, 120);
        town.Pass(200);
        Assert.Equal(1000, await amie.Cash());

        town.SetDate(TimeSpan.FromDays(20));
        calendar.Current(Contest.LocalCup, Amie);
        town.Skip(TimeSpan.FromHours(1));
        town.SetDate(TimeSpan.Zero);
        Assert.Equal(EventStage.Live, calendar.StageOf(calendar.Current(Contest.LocalCup, Amie)));
    }

    [Fact]
    public async Task Wrong_link_codes_of_then_block_nobody_now()
    {
        async Task<string?> Try() =>
            (string?)(await amie.Post("device-link/inspect.php", new { approval_code = "X" }))["error"];
        town.SetDate(TimeSpan.FromDays(20));
        for (var i = 0; i < 10; i++) await Try();
        Assert.Equal("too_many_attempts", await Try());
        town.SetDate(TimeSpan.Zero);
        Assert.Equal("code_invalid_or_expired", await Try());
    }

    /// <summary>As of a computer without a battery, until it hears the time.</summary>
    [Fact]
    public async Task A_date_that_was_behind_for_a_minute_ends_no_contest_and_no_match()
    {
        var calendar = town.Get<ContestCalendar>();
        List<ContestEvent> Events() => [.. Contest.All.Select(contest => calendar.Current(contest, Amie))];
        var before = Events();
        var match = await StakedMatch.Start(town, seats: 2);
        match.Show(20, 90, 80);
        town.SetDate(TimeSpan.FromDays(-6000));
        Assert.All(Events(), round => Assert.Equal(EventStage.Live, calendar.StageOf(round)));
        town.Pass(60);
        town.SetDate(TimeSpan.Zero);
        Assert.Equal(before, Events());
        Assert.Equal(MatchState.Live, town.Get<Matches>().WithId(match.Id).State);
    }

    [Theory, InlineData(-6000), InlineData(-1), InlineData(1), InlineData(6000)]
    public void A_date_that_was_wrong_for_a_moment_ends_no_open_checkout(int days)
    {
        var (deposits, orders) = (town.Get<Deposits>(), town.Get<Orders>());
        var deposit = deposits.Begin(Amie, DepositMethod.Card, 400);
        var order = orders.Place(Amie,
            new(DigitalOrder.GiftCard, "Books", "", 50, "GMD", 50, 0, "", 0), DepositMethod.Card, "1");
        town.SetDate(TimeSpan.FromDays(days));
        town.Pass(10);
        town.SetDate(TimeSpan.Zero);
        Assert.Equal((DepositState.Pending, DigitalOrder.States.Pending),
            (deposits.WithId(deposit.Id).State, orders.Of(Amie, order.Reference).State));

        town.Skip(Deposits.CheckoutLife);
        Assert.Equal((DepositState.Expired, DigitalOrder.States.Expired),
            (deposits.WithId(deposit.Id).State, orders.Of(Amie, order.Reference).State));
    }

    [Theory, InlineData(0.2), InlineData(3), InlineData(23)]
    public void What_was_begun_while_the_date_was_hours_ahead_lasts_no_longer_than_ever(double hours)
    {
        var (deposits, orders, withdrawals) = (town.Get<Deposits>(), town.Get<Orders>(), town.Get<Withdrawals>());
        town.Get<Ledger>().Move(new("adjustment", "1", ""), Account.Bank("GMD"), Account.Withdrawable(Amie), 500);
        town.SetDate(TimeSpan.FromHours(hours));
        Deposit[] begun = [Deposit(DepositMethod.Card), Deposit(DepositMethod.BankTransfer)];
        DigitalOrder[] placed = [Order("1"), Order("2")];
        deposits.Pay(begun[1]);
        orders.Pay(Amie, placed[1]);
        var withdrawal = withdrawals.Begin(Amie, town.Get<WithdrawalQuotes>().Issue(Amie, "mobile_money", 100),
            new(0, "mobile_money", "Wave", "", "7001234", false));
        withdrawals.Confirm(withdrawal);

        town.SetDate(TimeSpan.Zero);
        town.Skip(Withdrawals.PaysAfter);
        Assert.Equal([DepositState.Pending, DepositState.Completed], begun.Select(it => deposits.WithId(it.Id).State));
        Assert.Equal([DigitalOrder.States.Pending, DigitalOrder.States.Fulfilled],
            placed.Select(it => orders.Of(Amie, it.Reference).State));
        Assert.Equal(WithdrawalState.Paid, withdrawals.Of(withdrawal.Reference).State);
        town.Skip(Deposits.CheckoutLife);
        Assert.Equal((DepositState.Expired, DigitalOrder.States.Expired),
            (deposits.WithId(begun[0].Id).State, orders.Of(Amie, placed[0].Reference).State));
        town.AssertBooksBalance();

        Deposit Deposit(string method) => deposits.Begin(Amie, method, 400);

        DigitalOrder Order(string id) => orders.Place(Amie,
            new(DigitalOrder.GiftCard, "Books", "", 50, "GMD", 50, 0, "", DelaySeconds: 120), DepositMethod.Card, id);
    }

    async Task ClaimBonus() => Assert.Equal(200, (int)(await amie.Post("rewards/claim-daily-login.php", new { }))["http"]!);
}
