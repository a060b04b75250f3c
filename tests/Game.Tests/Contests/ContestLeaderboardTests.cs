namespace LudoMivel.Game.Tests.ContestsArea;

/// <summary>The leaderboard's readers, over replies written with single quotes.</summary>
public sealed class ContestLeaderboardTests : IDisposable
{
    readonly TestApp app = new();

    [Theory]
    [InlineData("{'leaderboard':[{'rank':1,'name':'}] red-fox','best_score':1500},{'name':'Bo','score':2}]}",
        "1 }] red-fox 1,500 }R|2 Bo 2 BO")]
    [InlineData("{'rows':[{'rank':1}],'entries':[{'rank':4,'score':9},{'rank':5,'score':8}]}",
        "4 Player #4 9 P#|5 Player #5 8 P#")]
    [InlineData("{'meta':{'user_id':7,'name':'Awa Jallow'},'data':{'rows':[{'user_id':7,'rank':3,'score':5}]}}",
        "3 Awa Jallow 5 AJ")]
    [InlineData("{'success':true,'leaderboard':[]}", "")]
    public void The_cups_rows(string reply, string expected) =>
        Assert.Equal(expected, Told(CupLeaderboardParser.ParseLeaderboardRows(Reply(reply))));

    [Theory]
    [InlineData("{'leaderboard':[{'rank':0,'display_name':'red-fox runner','points':1500},{'user_id':9}]}",
        "1 red-fox runner 1,500 RR|2 Player 9 0 P9")]
    [InlineData("{'data':{'rows':[{'position':2,'points':'1500','username':'Alpha'}]}}", "2 Alpha 1,500 AL")]
    [InlineData("{'entries':[{'name':'A'},{'name':'B'}],'rows':[{'rank':1,'score':3,'name':'C'},{'score':null}]}",
        "1 C 3 C")]
    [InlineData("{'data':{'profiles':[{'id':7,'name':'Awa'}],'rows':[{'user_id':7,'rank':3,'score':5}]}}",
        "3 Awa 5 AW")]
    public void Combats_rows(string reply, string expected) =>
        Assert.Equal(expected, Told(CombatLeaderboardParser.ParseLeaderboardRows(Reply(reply))));

    [Fact]
    public void No_more_than_fifty_rows_are_read()
    {
        var reply = Reply($"{{'leaderboard':[{string.Join(',', Enumerable.Repeat("{'score':1}", 120))}]}}");
        Assert.Equal(50, CupLeaderboardParser.ParseLeaderboardRows(reply).Count);
        Assert.Equal("50", CombatLeaderboardParser.ParseLeaderboardRows(reply)[^1].Rank);
    }

    [Theory]
    [InlineData("{'local_prize_pool_label':'500 WPU','prize_pool_cash':2000}", null)]
    [InlineData("{'prize_pool_wpu':10,'wpu_rate':150.5,'currency_symbol':'D'}", "D1,505")]
    [InlineData("{'grand_prize':'Big prize','prize_pool_cash':2000}", "Big prize")]
    [InlineData("{'local_prize_label':'n/a','prize_pool_cash':2500.5,'currency_symbol':'₦'}", "₦2,500.5")]
    public void The_pool_is_cash_or_nothing(string reply, string? expected) =>
        Assert.Equal(expected, CombatPoolReader.ResolvePrizePoolFromBackendJson(Reply(reply)));

    public void Dispose() => app.Dispose();

    static ContestReply Reply(string text) => new(text.Replace('\'', '"'));

    static string Told(List<LeaderboardRowView> rows) =>
        string.Join('|', rows.Select(row => $"{row.Rank} {row.PlayerName} {row.Score} {row.Initials}"));
}
