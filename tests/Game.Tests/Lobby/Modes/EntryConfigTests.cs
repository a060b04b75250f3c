using Amounts = LudoMivel.Game.LudoMivelAAAEntryFeeAmountResolver;
using Context = LudoMivel.Game.LudoMivelClassicEliteMatchContext;
using Loader = LudoMivel.Game.LudoMivelAAAGameModeEntryConfigLoader;

namespace LudoMivel.Game.Tests.LobbyArea;

/// <summary>From the template reply to the entries that the paid modes offer.</summary>
public sealed class EntryConfigTests : IDisposable
{
    const string Path = "game/get-match-templates.php";

    readonly WholeApp app = new();

    public EntryConfigTests()
    {
        app.SignIn("Amie");
        app.Open(SceneNames.Home);
        Hand.WaitUntil(() => LudoMivelBackendClient.Instance != null);
        app.Skip(TimeSpan.FromSeconds(1));
    }

    public void Dispose() => app.Dispose();

    LudoMivelAAAGameModeEntryConfig Load(string? reply = null, int status = 200)
    {
        if (reply is not null) app.Http.Answers[Path] = (status, reply.Replace('\'', '"'));
        LudoMivelAAAGameModeEntryConfig? config = null;
        Loader.Load(LudoMivelBackendClient.Instance, forceRefresh: reply is not null, loaded => config = loaded);
        Hand.WaitUntil(() => config is not null);
        return config!;
    }

    static string Listed(IEnumerable<MatchTemplateEntry> entries) =>
        string.Join(' ', entries.Select(entry => $"{entry.EntryFeeId}:{Amounts.ToWire(Amounts.Resolve(entry))}"));

    [Theory]
    [InlineData("{'templates':[{'entry_fee_id':1,'entry_fee':50},{'entry_fee_id':2,'local_entry_amount':100}]}",
        "1:50 2:100", "")]
    [InlineData("{'templates':[{'id':7,'mode':'duel','entry_fee':50}],'data':{'duel':[{'id':7,'entry_fee':50}]}}",
        "7:50", "")]
    [InlineData("{'duel':[{'id':1,'entryFeeId':3,'stake':'90'},{'id':1,'entryFeeId':2,'stake':20.5}]}",
        "2:20.5 3:90", "")]
    [InlineData("broken {'template_id':9,'entry_amount':'25.50','mode':'arena','title':'a } b'}", "", "9:25.5")]
    [InlineData("{'templates':[{'id':1,'fee':5,'players':4},{'id':2,'fee':6,'players':1},{'id':3,'fee':-7}]}",
        "", "1:5")]
    [InlineData("{'duel':[{'id':1,'fee':5,'more':{'a':1}}],'arena_entry_fees':[50,100]}", "1:5", "0:50 0:100")]
    public void Replies_of_any_shape_give_their_entries(string reply, string duel, string arena)
    {
        var config = Load(reply);
        Assert.Equal((duel, arena), (Listed(config.DuelTemplates), Listed(config.ArenaTemplates)));
    }

    [Fact]
    public void A_percentage_is_scaled_once_and_missing_clocks_are_the_usual()
    {
        var config = Load("{'platform_fee_percent':0.01,'arena':[{'id':1,'fee':5,'first_percent':0.625}]}");
        Assert.Equal((1, 62.5f, 600, 12, 0), (config.PlatformFeePercent, config.ArenaTemplates[0].FirstPrizePercent,
            config.ArenaMatchTimeSeconds, config.ArenaTurnTimeSeconds, config.DuelMatchTimeSeconds));
    }

    [Theory]
    [InlineData("'max_players':4,'prize_pool':1000,'first_percent':65,'second_percent':35", "1000 650 350")]
    [InlineData("'max_players':4,'prize_pool':1000,'first_percent':60,'second_percent':30", "1000 600 300")]
    [InlineData("'mode':'classic_duel','prize_pool':100.005,'first_percent':60", "100.01 100.01 0")]
    [InlineData("'prize_pool':9,'preview':{'net_prize_pool_local':'18','first_prize_local':'11.7'}", "18 11.7 0")]
    public void Exact_prizes_are_known_by_either_id(string fields, string prizes)
    {
        Load($"{{'templates':[{{'id':5,'entry_fee_id':12,'currency':' gmd ',{fields}}},{{'entry_fee_id':13}}]}}");
        Assert.True(
            LudoMivelAAAClassicExactPrizeCache.TryGet(99, 5, out var pool, out var one, out var two, out var code));
        Assert.Equal((prizes, "GMD"), (string.Join(' ', new[] { pool, one, two }.Select(Amounts.ToWire)), code));
        Assert.False(LudoMivelAAAClassicExactPrizeCache.TryGet(13, 0, out _, out _, out _, out _));
    }

    [Fact]
    public void A_fee_and_a_tier_of_one_number_keep_their_own_price()
    {
        var classic = Load("{'duel':[{'entry_fee_id':3,'entry_fee':50}]}");
        app.Http.Answers["game/get-elite-match-templates.php"] = (200,
            """{"duel":[{"entry_fee_id":3,"match_variant":"elite","mode":"duel","entry_fee":500}]}""");
        LudoMivelAAAEliteEntryTierLoader.EliteTierConfig? elite = null;
        LudoMivelAAAEliteEntryTierLoader
            .Load(LudoMivelBackendClient.Instance, forceRefresh: true, loaded => elite = loaded);
        Hand.WaitUntil(() => elite is not null);
        Assert.Equal(("3:50", "3:500"), (Listed(classic.DuelTemplates), Listed(elite!.DuelTemplates)));
    }

    [Fact]
    public void Callers_share_one_request_until_it_is_old_or_the_market_changes()
    {
        Loader.ClearCache();
        app.Http.Sent.Clear();
        Loader.Load(LudoMivelBackendClient.Instance, forceRefresh: true, _ => { });
        Assert.Same(Load(), Load());
        Assert.Single(app.Http.Sent, Path);

        var first = Load();
        app.Skip(TimeSpan.FromSeconds(45));
        var second = Load();
        SignedIn.As(LudoMivelSession.UserId + 1, LudoMivelSession.AuthToken, "Ba");
        Assert.NotSame(first, second);
        Assert.NotSame(second, Load());
    }

    [Fact]
    public void A_failed_load_says_so_and_is_not_kept()
    {
        Assert.Equal("Could not load entry fees.", Load("{}", 500).Message);
        app.Http.Answers.Clear();
        Assert.Equal([10, 25, 50, 100, 250, 500], Load().ArenaFees);
    }

    [Theory]
    [InlineData(0, 0, 65, 35)]
    [InlineData(0.7f, 0, 70, 30)]
    [InlineData(60, 20, 75, 25)]
    [InlineData(150, 0, 100, 0)]
    public void A_split_adds_up(float first, float second, float dueFirst, float dueSecond)
    {
        Loader.NormalizePrizeSharePair(ref first, ref second, 65, 35);
        Assert.Equal((dueFirst, dueSecond), (first, second));
    }

    [Theory]
    [InlineData("{'message':'Seats 2/4'}", 2)]
    [InlineData("{'queue':{'players_needed':'1'}}", 3)]
    [InlineData("{'message':'1 opponent found'}", 2)]
    [InlineData("{'state':'matched'}", 4)]
    [InlineData("{'state':'searching'}", 0)]
    public void Taken_arena_seats_are_read_from_any_hint(string body, int seats)
    {
        body = body.Replace('\'', '"');
        Assert.Equal(seats, QueueReplies.ResolveArenaOccupiedPlayers(MatchmakingResponse.Read(body), body));
    }

    [Fact]
    public void The_chosen_entry_is_played_again_once()
    {
        Context.SetSelection(" Classic ", "ARENA", -3, 7, 12.345m);
        Context.SetSelection("practice", "duel", 1, 1, 1);
        Assert.False(Context.TryConsumeReplay(out _));
        Assert.True(Context.RequestReplay());
        Assert.True(Context.TryConsumeReplay(out var chosen));
        Assert.Equal(new("classic", "arena", 0, 7, 0, 12.35m), chosen);
        Assert.False(Context.RequestReplay());
    }
}
