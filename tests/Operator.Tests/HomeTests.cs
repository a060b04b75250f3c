namespace LudoMivel.Operator.Tests;

public sealed class HomeTests : IAsyncDisposable
{
    const string Counts = "home/get-live-player-counts.php";

    readonly Town town = new();

    public ValueTask DisposeAsync() => town.DisposeAsync();

    [Fact]
    public async Task Figures_come_from_a_real_match()
    {
        var match = await StakedMatch.Start(town, seats: 2);
        var watcher = await town.SignIn("Watcher");
        var during = await watcher.Get(Counts);
        Assert.Equal((3, 1), ((int)during["online_now"]!, (int)during["live_matches"]!));
        var stranger = await town.SignIn("Stranger");
        stranger.Http.DefaultRequestHeaders.Authorization = null;
        var modes = (await stranger.Get(Counts))["counts"]!;
        Assert.Equal((2, 0), ((int)modes["duel_live"]!, (int)modes["arena_live"]!));

        match.Show(turns: 1, 5, 4);
        match.Pass(200);
        match.End(90, 80);
        var after = await watcher.Get(Counts);
        Assert.Equal((1, "180.00"), ((int)after["online_now"]!, (string?)after["paid_today"]));

        town.Skip(TimeSpan.FromDays(1));
        Assert.Equal("0.00", (string?)(await watcher.Get(Counts))["paid_today"]);
    }

    [Fact]
    public async Task An_offer_that_was_shown_pays_for_one_deposit_of_its_size()
    {
        var amie = await town.SignIn("Amie");
        var (deposits, player) = (town.Get<Deposits>(), town.Get<Players>().WithId(amie.Id));
        Deposit(500);
        town.Skip(DepositOffers.Grace);
        await amie.Post("offers/claim-active-deposit-popup.php", new { });
        Deposit(199);
        Assert.Equal((1, 10), await Told());
        Deposit(5000);
        Assert.Equal((0, null), await Told());
        Deposit(500);
        Assert.Equal(Welcome.Money("GMD") + 6199 + 200, await amie.Cash());
        town.AssertBooksBalance();

        void Deposit(decimal amount) => deposits.Pay(deposits.Begin(player, "card", amount));

        async Task<(int Offers, int? Percent)> Told() => (
            (int)(await amie.Get("rewards/get-center.php"))["offers"]!["count"]!,
            (int?)(await amie.Get("wallet/get-payment-method-config.php"))["deposit_bonuses"]!.AsArray()
                .SingleOrDefault()?["percent"]);
    }

    [Fact]
    public async Task Of_two_open_checkouts_the_first_that_is_paid_has_the_bonus_and_the_other_promises_none()
    {
        var amie = await town.SignIn("Amie");
        var (deposits, offers, player) =
            (town.Get<Deposits>(), town.Get<DepositOffers>(), town.Get<Players>().WithId(amie.Id));
        town.Skip(DepositOffers.Grace);
        await amie.Post("offers/claim-active-deposit-popup.php", new { });
        foreach (var method in new[] { "bank_transfer", "card" }) deposits.Begin(player, method, 500);
        deposits.Pay(deposits.OpenOf(player)[1]);
        var other = deposits.OpenOf(player)[0];
        Assert.Equal((0, false), (offers.BonusOn(player, other), offers.IsListed(player)));
        deposits.Pay(other);
        Assert.Equal(Welcome.Money("GMD") + 500, await amie.Cash());
        town.Skip(TimeSpan.FromMinutes(10));
        Assert.Equal(Welcome.Money("GMD") + 1050, await amie.Cash());
    }

    /// <summary>The first deposit was begun before anybody spoke of an offer.</summary>
    [Fact]
    public async Task An_offer_that_the_rewards_centre_counts_holds_for_one_deposit_begun_after_that()
    {
        var amie = await town.SignIn("Amie");
        var (deposits, player) = (town.Get<Deposits>(), town.Get<Players>().WithId(amie.Id));
        List<Deposit> begun = [Begin()];
        foreach (var count in (int[])[1, 1])
            Assert.Equal(count, (int)(await amie.Get("rewards/get-center.php"))["offers"]!["count"]!);
        begun.AddRange([Begin(), Begin()]);
        begun.ForEach(deposits.Pay);
        Assert.Equal(0, (int)(await amie.Get("rewards/get-center.php"))["offers"]!["count"]!);
        deposits.Pay(Begin());
        Assert.Equal(Welcome.Money("GMD") + 2000 + 50, await amie.Cash());

        Deposit Begin() => deposits.Begin(player, "card", 500);
    }

    /// <summary>In hours after the offer was shown. The next is shown when a day is over.</summary>
    [Theory]
    [InlineData(23.9, "card", 1), InlineData(23.9, "bank_transfer", 1), InlineData(24.3, "card", 0)]
    public async Task A_bonus_holds_for_a_deposit_begun_in_time_however_late_it_is_paid(
        double begunAt, string method, int bonuses)
    {
        var amie = await town.SignIn("Amie");
        var (deposits, player) = (town.Get<Deposits>(), town.Get<Players>().WithId(amie.Id));
        town.Skip(DepositOffers.Grace);
        await Show();
        town.Skip(TimeSpan.FromHours(begunAt));
        Deposit[] begun = [deposits.Begin(player, method, 500), deposits.Begin(player, method, 500)];
        town.Skip(TimeSpan.FromMinutes(10));
        if (bonuses > 0) await Show();
        foreach (var deposit in begun) deposits.Pay(deposit);
        town.Skip(TimeSpan.FromMinutes(1));
        Assert.Equal(Welcome.Money("GMD") + 1000 + 50 * bonuses, await amie.Cash());

        deposits.Pay(deposits.Begin(player, "card", 500));
        Assert.Equal(Welcome.Money("GMD") + 1500 + 100 * bonuses, await amie.Cash());

        Task Show() => amie.Post("offers/claim-active-deposit-popup.php", new { });
    }
}
