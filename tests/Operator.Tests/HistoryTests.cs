using System.Globalization;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public sealed class HistoryTests
{
    [Theory]
    [InlineData(3)]
    [InlineData(49)]
    [InlineData(50)]
    [InlineData(70)]
    public async Task Every_booking_is_one_row_and_the_rows_add_up_to_the_balance(int bookings)
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var (wallets, player) = (town.Get<Wallets>(), town.Get<Players>().Named("Amie", "GM"));
        for (var i = 1; i <= bookings; i++)
            town.Get<Ledger>().Book(new("unheard-of", $"{i}", "Coin pack"),
            [
                .. wallets.Paying(player, 1.25m), new(Account.Fees("GMD"), 1.25m),
                new(Account.Coins(player), i), new(Account.Mint, -i),
            ]);

        var rows = (await amie.Get("wallet/get-transaction-history.php"))["transactions"]!.AsArray();
        Assert.Equal(Math.Min(bookings + 1, 50), rows.DistinctBy(row => (string?)row!["reference"]).Count());
        Assert.Equal((wallets.Cash(player), wallets.Coins(player)), (Sum(rows, "amount"), Sum(rows, "coins")));
        Assert.Equal(("Coin pack", "-D 1.25"), ((string?)rows[0]!["title"], (string?)rows[0]!["amount_label"]));
    }

    [Fact]
    public async Task Deposits_and_purchases_stay_listed_however_many_rewards_follow()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var (wallets, deposits, player) =
            (town.Get<Wallets>(), town.Get<Deposits>(), town.Get<Players>().Named("Amie", "GM"));
        deposits.Pay(deposits.Begin(player, "card", 500));
        await amie.Post("wallet/mivelshop/buy-coin-pack.php", new { coin_pack_id = 101, client_request_id = "once" });
        for (var i = 0; i < 200; i++)
        {
            town.Pass(1);
            wallets.Give(new(Academy.RewardKind, $"{i}", "Won"), player, 1);
        }
        town.Skip(DepositOffers.Grace);
        town.Get<DepositOffers>().Listed(player);
        deposits.Pay(deposits.Begin(player, "card", 500));

        var rows = (await amie.Get("wallet/get-transaction-history.php"))["transactions"]!.AsArray();
        Assert.Equal(["Deposit bonus", "Deposit", "Practice reward", "Coin pack", "Earlier activity"],
            rows.Select(row => (string)row!["title"]!).Distinct());
        Assert.Equal((50, "D 1,500"), (rows.Count, (string?)rows[^2]!["balance_after"]));
        Assert.Equal((wallets.Cash(player), wallets.Coins(player)), (Sum(rows, "amount"), Sum(rows, "coins")));
    }

    [Theory]
    [InlineData(2, "duel", "arena")]
    [InlineData(4, "arena", "elite")]
    public async Task A_match_is_told_to_each_of_its_players_as_it_was_paid(int seats, string mode, string other)
    {
        await using var town = new Town();
        var match = await StakedMatch.Start(town, seats);
        Assert.Empty((await Games(match.People[0], "all"))["items"]!.AsArray());
        match.End([.. new[] { 90, 80, 70, 60 }.Take(seats)]);

        foreach (var (place, person) in match.People.Index())
        {
            var wins = place < seats / 2 ? 1 : 0;
            var reply = await Games(person, mode);
            Assert.Equal(await person.Cash() - 1000, Sum(reply["items"]!.AsArray(), "net_amount"));
            Assert.Equal(wins == 1 ? "Won" : "Lost", (string?)reply["items"]![0]!["result"]);
            Assert.Equal([1, wins, wins], from key in (string[])
                ["competitive_matches", "competitive_wins", seats == 2 ? "duel_wins" : "arena_top2"]
                                          select (int)reply["summary"]![key]!);
            Assert.Empty((await Games(person, other))["items"]!.AsArray());
        }
    }

    [Theory]
    [InlineData("practice_duel", 0, 1)]
    [InlineData("duel", 100, 0)]
    public async Task Practice_and_a_match_that_is_paid_back_leave_the_record_alone(string mode, int fee, int counted)
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        var match = await StakedMatch.Start(town, people, mode, fee);
        foreach (var seat in (int[])[1, 2]) await match.Enter(seat);
        if (fee == 0) match.End(90, 80);
        else
        {
            match.Show(turns: 1, 5, 4);
            match.Leave();
            town.Pass(250);
        }

        foreach (var person in people)
        {
            var (reply, profile) = (await Games(person, "all"), await person.Get("auth/profile/get_profile.php"));
            Assert.Single(reply["items"]!.AsArray());
            Assert.Equal([counted, 0, 0, 0], from key in (string[])
                ["games_played", "competitive_matches", "competitive_wins", "duel_wins"]
                                             select (int)reply["summary"]![key]!);
            Assert.Equal((0, 0), ((int)profile["data"]!["games_played"]!, (int)profile["data"]!["games_won"]!));
        }
    }

    static Task<JsonObject> Games(Person person, string mode) =>
        person.Get($"history/get-game-history.php?limit=100&mode={mode}");

    static decimal Sum(JsonArray rows, string key) =>
        rows.Sum(row => decimal.Parse((string)row![key]!, CultureInfo.InvariantCulture));
}
