using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public class MoneyTests
{
    [Fact]
    public async Task Requests_all_at_once_book_each_entry_and_refund_once()
    {
        await using var town = new Town();
        var people = await town.SignIn(4);
        for (var round = 0; round < 10; round++)
        {
            await AtOnce(people.SelectMany(p => Enumerable.Range(0, 5).Select(_ => p.Join("duel", 250))));
            await AtOnce(people.SelectMany(p => new[]
            {
                p.Status("duel"),
                p.Post("matchmaking/cancel-queue.php", new { mode = "duel" }),
                p.Post("match/prepare-new-classic-elite-match.php", new { }),
                p.Post("match/cancel-unsynced-match.php", new { mode = "duel", cancel_active_queue = "1" })
            }));
            town.AssertBooksBalance();
        }
        town.Pass(100);
        Assert.All(await Task.WhenAll(people.Select(p => p.Cash())), cash => Assert.Equal(1000, cash));
        town.AssertNothingSetAside();
    }

    [Fact]
    public async Task A_repeated_request_gets_its_first_answer()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        amie.Http.DefaultRequestHeaders.Add("Idempotency-Key", "once");
        var first = await amie.Join("duel", 100);
        town.Pass(60);
        Assert.Equal(1000, await amie.Cash());

        Assert.Equal(first.ToJsonString(), (await amie.Join("duel", 100)).ToJsonString());
        Assert.Equal("IDEMPOTENCY_KEY_REUSED", (string)(await amie.Join("duel", 50))["code"]!);
        Assert.Equal(1000, await amie.Cash());
    }

    [Fact]
    public async Task Entries_are_paid_from_play_money_first_and_return_to_where_they_came_from()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var player = town.Host.Backend.Players.WithId(amie.Id);
        var ledger = town.Host.Backend.Ledger;
        ledger.Move(new("prize", "1", "An older prize"), Account.Bank("GMD"), Account.Withdrawable(player), 40);
        ledger.Move(new("purchase", "1", "Spent"), Account.Play(player), Account.Bank("GMD"), 990);

        Assert.Equal("INSUFFICIENT_BALANCE", (string)(await amie.Join("duel", 100))["code"]!);
        await amie.Join("duel", 25);
        Assert.Equal([0, 25], [ledger.Balance(Account.Play(player)), ledger.Balance(Account.Withdrawable(player))]);
        await amie.Post("matchmaking/cancel-queue.php", new { mode = "duel" });
        Assert.Equal([10, 40], [ledger.Balance(Account.Play(player)), ledger.Balance(Account.Withdrawable(player))]);
        town.AssertBooksBalance();
    }

    [Fact]
    public async Task An_entry_nobody_asks_about_is_refunded()
    {
        await using var town = new Town();
        var people = await town.SignIn(2);
        await people[0].Join("duel", 100);
        town.Pass(7);
        await people[1].Join("duel", 100);
        Assert.Equal("searching", (string)(await people[1].Status("duel"))["state"]!);
        for (var i = 0; i < 5; i++)
        {
            town.Pass(2);
            Assert.Equal(13 - 2 * i - 1 + 6, (int)(await people[1].Status("duel"))["queue"]!["seconds_left"]!);
        }

        Assert.Equal([1000, 900], [await people[0].Cash(), await people[1].Cash()]);
        var late = await people[0].Status("duel");
        Assert.Equal(("QUEUE_EXPIRED", true), ((string)late["code"]!, (bool)late["refunded"]!));
    }

    [Fact]
    public async Task The_next_reply_can_be_told_what_to_say()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        const string wallet = "wallet/get-wallet.php";
        await amie.Post("operator/next-reply",
            new { path = wallet, fields = new { wallet = new { play_balance = "7.00" } } });
        await amie.Post("operator/next-reply", new { path = wallet, status = 500, undone = true });
        await amie.Post("operator/next-reply", new { path = wallet, lost = true });

        var told = await amie.Get(wallet);
        Assert.Equal(("7.00", "0.00"),
            ((string)told["wallet"]!["play_balance"]!, (string)told["wallet"]!["withdrawable_balance"]!));
        Assert.Equal(500, (int)(await amie.Get(wallet))["http"]!);
        await Assert.ThrowsAnyAsync<Exception>(() => amie.Get(wallet));
        Assert.Equal(1000, await amie.Cash());
    }

    [Theory]
    [InlineData("""{"path":"a","status":42}""")]
    [InlineData("""{"path":"a","status":101}""")]
    [InlineData("""{"path":"a","cut_at":-1}""")]
    [InlineData("""{"path":"a","delay_seconds":-1}""")]
    [InlineData("""{"path":"a","delay_seconds":1e300}""")]
    [InlineData("""{"path":"a","fields":"[1]"}""")]
    public async Task A_next_reply_that_could_not_be_sent_is_refused(string json)
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        Assert.Equal(400, (int)(await amie.Http.PostAsync("operator/next-reply", new StringContent(json))).StatusCode);
    }

    static Task AtOnce(IEnumerable<Task<JsonObject>> requests) =>
        Task.WhenAll(requests.Select(r => Task.Run(() => r)).ToArray());
}
