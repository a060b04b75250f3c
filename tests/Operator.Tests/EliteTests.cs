using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public class EliteTests
{
    const int Duel100 = 901, Duel250 = 902, Duel1000 = 904, Duel2500 = 905;

    [Fact]
    public async Task A_quote_pays_once_for_its_own_player_and_not_after_it_has_expired()
    {
        await using var town = new Town();
        var (amie, ba) = (await town.SignIn("Amie"), await town.SignIn("Ba"));
        var token = await Quote(amie, Duel100);
        Assert.Equal("QUOTE_EXPIRED", Code(await Join(ba, token)));
        await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => Join(amie, token)));
        Assert.Equal(900, await amie.Cash());

        town.Pass(15);
        Assert.Equal("QUEUE_EXPIRED", Code(await Join(amie, token)));
        token = await Quote(amie, Duel100);
        town.Skip(EliteQueue.QuoteLife);
        Assert.Equal("QUOTE_EXPIRED", Code(await Join(amie, token)));
        Assert.Equal((1000, 1000), (await amie.Cash(), await ba.Cash()));
        town.AssertBooksBalance();
    }

    [Fact]
    public async Task A_join_that_its_cancel_has_overtaken_pays_nothing()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var token = await Quote(amie, Duel100);
        await amie.Post("matchmaking/cancel-elite-queue.php", new { match_id = "", match_ref = "", mode = "elite" });
        await Join(amie, token);
        Assert.Equal(1000, await amie.Cash());
    }

    [Fact]
    public async Task Only_players_of_the_same_tier_meet_and_classic_keeps_apart()
    {
        await using var town = new Town();
        var people = await town.SignIn(4);
        await people[0].Join("duel", 100);
        await Join(people[1], await Quote(people[1], Duel1000));
        await Join(people[2], await Quote(people[2], Duel100));
        await people[2].Post("matchmaking/cancel-queue.php", new { mode = "duel" });
        Assert.Equal(3, town.Get<MatchQueue>().Waiting().Count);

        var match = (await Join(people[3], await Quote(people[3], Duel100)))["data"]!;
        Assert.Equal("elite", (string?)match["match_variant"]);
        Assert.Equal(["" + people[2].Id, "" + people[3].Id],
            match["players"]!.AsArray().Select(row => (string?)row!["user_id"]));
        Assert.Equal("ACTIVE_NORMAL_QUEUE_EXISTS", Code(await Join(people[0], await Quote(people[0], Duel250))));
        Assert.Equal("ENTRY_NOT_FOUND",
            Code(await people[0].Post("matchmaking/join-queue.php", new { entry_fee_id = Duel100 })));
    }

    [Fact]
    public async Task A_short_balance_is_refused_at_the_quote_and_again_at_the_join()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        Assert.Equal("INSUFFICIENT_BALANCE",
            Code(await amie.Post("game/get-elite-entry-quote.php", new { entry_fee_id = Duel2500 })));
        var token = await Quote(amie, Duel1000);
        var player = town.Get<Players>().WithId(amie.Id);
        town.Get<Ledger>().Move(new("test", "1", "Spent"), Account.Play(player), Account.Bank(player.Currency), 1);
        Assert.Equal("INSUFFICIENT_BALANCE", Code(await Join(amie, token)));
        // With an error status the app would put "Elite queue failed." before the reason.
        var reply =
            await amie.Http.PostAsJsonAsync("matchmaking/join-elite-queue.php", new { quote_token = token });
        Assert.True(reply.IsSuccessStatusCode);
        Assert.Empty(town.Get<MatchQueue>().Waiting());
    }

    static async Task<string> Quote(Person person, int tier) =>
        (string)(await person.Post("game/get-elite-entry-quote.php", new { entry_fee_id = tier }))["quote_token"]!;

    static Task<JsonObject> Join(Person person, string token) =>
        person.Post("matchmaking/join-elite-queue.php", new { quote_token = token });

    static string? Code(JsonObject reply) => (string?)reply["code"];
}
