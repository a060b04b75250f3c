/*
 * Feeds replies of many shapes to the tier loader and the prize cache, and compares short texts
 * made from what they understood. Rows write JSON with single quotes for easy reading, and Replace
 * turns them into double ones before use.
 */
using System.Globalization;

namespace LudoMivel.Game.Tests.LobbyArea;

public sealed class EliteTierTests : IDisposable
{
    readonly WholeApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Expected tiers read id:fee:players. Row one takes an id in quotes and a variant with a
    /// capital and a space, and reads 2.5 as 2. In row two an id of 0 gives way to tier_id, and a
    /// tier without a mode serves both lists. Standard and free tiers drop out, a tier sent twice
    /// counts once, and the last row is read though its JSON is never closed.
    /// </summary>
    [Theory]
    [InlineData("{'arena':[{'tierId':'7','matchVariant':'Elite ','fee':2.5}]}", "", "7:2:4")]
    [InlineData("{'tiers':[{'entry_fee_id':0,'tier_id':9,'match_variant':'elite','fee':'1,500.50'}]}",
        "9:1500:2", "9:1500:4")]
    [InlineData("{'tiers':[{'id':1,'match_variant':'standard','fee':5},{'id':2,'match_variant':'elite','fee':0}]}",
        "", "")]
    [InlineData("{'duel':[{'id':1,'match_variant':'elite','fee':5}],"
        + "'data':{'duel':[{'id':1,'match_variant':'elite','fee':5}]}}", "1:5:2", "")]
    [InlineData("{'odd':[{'entry_fee_id':4,'match_variant':'elite','mode':'1v1','entry_fee':50}],", "4:50:2", "")]
    public void Tiers_are_found_in_every_shape_with_one_request_for_all(string reply, string duel, string arena)
    {
        const string Path = "game/get-elite-match-templates.php";
        app.Http.Answers[Path] = (200, reply.Replace('\'', '"'));
        app.SignIn("Amie");
        App.Scenes.Show("Test", _ =>
            new Node("Backend").Add<LudoMivelBackendClient>(client => client.config = LudoMivelBackendConfig.Load()));
        var told = new List<(string, string)>();
        Load();
        Load();
        Hand.Wait(0.2);
        // The first two calls run while the request is under way and must share it; this one comes
        // after the reply and must be served from what is kept.
        Load();
        Assert.Equal([(duel, arena), (duel, arena), (duel, arena)], told);
        Assert.Single(app.Http.Sent, Path);

        void Load() => LudoMivelAAAEliteEntryTierLoader.Load(LudoMivelBackendClient.Instance, forceRefresh: false,
            config => told.Add((Short(config.DuelTemplates), Short(config.ArenaTemplates))));

        static string Short(IEnumerable<MatchTemplateEntry> tiers) =>
            string.Join(' ', tiers.Select(tier => $"{tier.EntryFeeId}:{tier.EntryFee}:{tier.MaxPlayers}"));
    }

    /// <summary>
    /// In a duel the first prize is the whole pool. In the third row the preview beats the outer
    /// pool of 1, and the list's 6 beats the first prize of 5, while the list's 0 gives way to the
    /// second prize of 3. A negative pool voids the other amounts too.
    /// </summary>
    [Theory]
    [InlineData("'mode':'duel','local_prize_pool':'1,500.50'", "1500.5 1500.5 0 TOP")]
    [InlineData("'winner_count':2,'localPrizePool':12.345,'local_currency_code':'OWN'", "12.35 0 0 OWN")]
    [InlineData("'prizePreview':{'net_prize_pool_local':9,'first_prize_local':5,'second_prize_local':3,"
        + "'prizes_local':['6','0'],'local_currency_code':'PRE'},'local_prize_pool':1", "9 6 3 PRE")]
    [InlineData("'local_prize_pool':-5,'local_first_prize_amount':5", "0 0 0 ")]
    public void Prizes_are_the_backends_own(string fields, string expected)
    {
        var reply = "{'local_currency_code':'TOP','data':{'tiers':[{'id':3,'entryFeeId':7," + fields + "}]}}";
        LudoMivelAAAEliteExactPrizeCache.Capture(reply.Replace('\'', '"'));
        // The key is the entryFeeId, 7, and not the tier's id, 3.
        LudoMivelAAAEliteExactPrizeCache.TryGet(7, out var pool, out var first, out var second, out var currency);
        Assert.Equal(expected,
            string.Create(CultureInfo.InvariantCulture, $"{pool:0.##} {first:0.##} {second:0.##} {currency}"));
    }
}
