using System.Text.Json.Nodes;

namespace LudoMivel.Operator.Tests;

public sealed class ContestTests : IAsyncLifetime
{
    const string CupJoin = "local-cup/join.php", CombatJoin = "global-combat/join-event.php";
    const string MivelJoin = "mivel-cup/join-event.php";

    readonly Town town = new();
    Person amie = null!;

    Player Amie => town.Get<Players>().WithId(amie.Id);
    decimal Cash => town.Get<Wallets>().Cash(Amie);

    public async Task InitializeAsync()
    {
        amie = await town.SignIn("Amie");
        town.Get<Welcome>().GiveCoins(Amie);
    }

    public async Task DisposeAsync()
    {
        town.AssertBooksBalance();
        await town.DisposeAsync();
    }

    [Fact]
    public async Task The_first_entry_is_free_further_ones_are_paid_once_and_the_attempts_run_out()
    {
        Assert.Equal("NO_UNUSED_ENTRY", Code(await amie.Post("local-cup/start-run.php", new { })));
        foreach (var left in new[] { 1000, 975, 950 })
        {
            var entry = (int)(await amie.Post(CupJoin, new { }))["entry_id"]!;
            Assert.Equal(entry, (int)(await amie.Post(CupJoin, new { new_entry = true }))["entry_id"]!);
            Assert.Equal(left, Cash);
            var run = await amie.Post("local-cup/start-run.php", new { });
            Assert.Equal((int)run["run_id"]!, (int)(await amie.Post("local-cup/start-run.php", new { }))["run_id"]!);
            await RunOf(run, "local-cup").End("quit-run.php", 0);
        }
        Assert.Equal("ENTRY_LIMIT_REACHED", Code(await amie.Post(CupJoin, new { })));
        Assert.Equal(950, Cash);
        var history = (await amie.Get("history/get-game-history.php?mode=local_cup"))["items"]!.AsArray();
        Assert.Equal(3, history.DistinctBy(row => (string?)row!["run_id"]).Count());
    }

    [Fact]
    public async Task Global_Combat_takes_coins_after_its_free_entries_and_no_entry_is_played_twice()
    {
        var ba = await town.SignIn("Ba");
        foreach (var left in new[] { 500, 500, 400 })
        {
            var joined = await amie.Post(CombatJoin, new { });
            var session = $"global-combat/get-session.php?entry_id={joined["entry_id"]}";
            Assert.Equal(left, town.Get<Wallets>().Coins(Amie));
            Assert.Equal("ENTRY_ID_UNKNOWN", Code(await ba.Get(session)));
            await RunOf(await amie.Get(session), "global-combat").End("abandon-entry.php", 0);
            Assert.Equal("ENTRY_CONSUMED", Code(await amie.Get(session)));
        }
    }

    [Fact]
    public async Task An_event_moves_by_the_clock_pays_once_and_refunds_what_was_never_played()
    {
        var before = await amie.Get("local-cup/get-active-event.php");
        var (id, next) = ((int)before["event"]!["event_id"]!, (int)before["upcoming_event"]!["event_id"]!);
        await amie.Post(CupJoin, new { event_id = id });
        var run = RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup");
        await run.Roll(1, 3);
        await run.Move(1, die: 3, token: 0, from: 1, scoreBefore: 0);
        await run.Checkpoint(turn: 1, moves: 1, 3, [4, 1, 1, 1]);
        await amie.Post(CupJoin, new { event_id = id, new_entry = true });
        Assert.Equal(975, Cash);

        town.Skip(Contest.LocalCup.Lasts + Contests.Validation);
        var after = await amie.Get("local-cup/get-active-event.php");
        Assert.Equal((next, "live"), ((int)after["event"]!["event_id"]!, (string)after["event"]!["status"]!));
        Assert.Equal("ended", (string)after["result_event"]!["status"]!);
        Assert.Equal("EVENT_ENDED", Code(await amie.Post(CupJoin, new { event_id = id })));

        town.Skip(Contests.LastRuns);
        town.Pass(2);
        var own = (await amie.Get($"local-cup/get-my-result.php?event_id={id}"))["summary"]!;
        Assert.Equal((9, "D 50"), ((int)own["final_rank"]!, (string)own["reward_label"]!));
        Assert.Equal(1050, Cash);
        var news = (await amie.Get("home/get-home-contest-spotlights.php"))["local_cup"]!;
        Assert.Equal(("settled", "D 1,000"), ((string)news["state"]!, (string)news["winner"]!["reward_label"]!));
        var abroad = await town.SignIn("Chidi", "NG");
        Assert.Equal("EVENT_NOT_FOUND", Code(await abroad.Post(CupJoin, new { event_id = next })));
    }

    [Fact]
    public async Task An_entry_whose_run_never_saw_a_move_is_refunded_too()
    {
        await amie.Post(CupJoin, new { });
        await RunOf(await amie.Post("local-cup/start-run.php", new { }), "local-cup").End("quit-run.php", 0);
        await amie.Post(CupJoin, new { });
        await amie.Post("local-cup/start-run.php", new { });
        Assert.Equal(975, Cash);

        town.Skip(Contest.LocalCup.Lasts + Contests.LastRuns);
        town.Pass(2);
        Assert.Equal(1000, Cash);
    }

    [Theory, InlineData(250, 9), InlineData(600, 1)]
    public async Task A_poor_run_is_behind_the_whole_house_and_a_very_good_one_ahead(int score, int rank)
    {
        var id = (int)(await amie.Post(CupJoin, new { }))["event_id"]!;
        await amie.Post("local-cup/start-run.php", new { });
        town.Get<Database>().Run($"UPDATE run SET state={RunState.Submitted}, score={score}");
        town.Skip(Contest.LocalCup.Lasts / 2);

        var own = (await amie.Get($"local-cup/get-my-result.php?event_id={id}"))["summary"]!;
        Assert.Equal((rank, Contest.LocalCup.PrizeLabel(rank, Amie)),
            ((int)own["best_rank"]!, (string)own["best_reward_amount"]!));
    }

    [Fact]
    public async Task The_operators_button_ends_an_event_once_and_the_next_is_live()
    {
        var before = await amie.Get("local-cup/get-active-event.php");
        var ended = new { event_id = (int)before["event"]!["event_id"]! };
        await amie.Post(Contests.EndPath, ended);
        Assert.Equal("EVENT_NOT_LIVE", Code(await amie.Post(Contests.EndPath, ended)));
        var live = (await amie.Get("local-cup/get-active-event.php"))["event"]!;
        Assert.Equal(((int)before["upcoming_event"]!["event_id"]!, "live"),
            ((int)live["event_id"]!, (string)live["status"]!));
    }

    [Fact]
    public async Task The_MivelCup_sells_at_the_quoted_price_and_once_for_each_key()
    {
        await Quit(await Join("a", "0"));
        Assert.Equal("QUOTE_CHANGED", Code(await Join("b", "0")));
        var paid = await Join("b", "50");
        await Quit(paid);
        Assert.Equal((int)paid["entry_id"]!, (int)(await Join("b", "50"))["entry_id"]!);
        Assert.Equal(950, Cash);

        Task<JsonObject> Join(string request_key, string quote_amount) =>
            amie.Post(MivelJoin, new { request_key, quote_amount, quote_currency = "GMD" });

        async Task Quit(JsonObject entry) =>
            await RunOf(await amie.Get($"global-combat/get-session.php?entry_id={entry["entry_id"]}"), "global-combat")
                .End("abandon-entry.php", 0);
    }

    [Theory]
    [InlineData(CupJoin)]
    [InlineData(CombatJoin)]
    [InlineData(MivelJoin)]
    public async Task A_cool_off_closes_even_the_free_entries(string path)
    {
        await amie.Post("responsible-play/self-exclude.php",
            new { type = "cool_off", confirm = true, duration_hours = 24 });
        var reply = await amie.Post(path, new { request_key = "a", quote_amount = "0", quote_currency = "GMD" });
        Assert.Equal("COOL_OFF_ACTIVE", Code(reply));
    }

    static string Code(JsonObject reply) => (string)reply["code"]!;

    SoloTests.Run RunOf(JsonObject session, string folder) =>
        new(amie, folder, (int)session["run_id"]!, (string)session["run_token"]!);
}
