namespace LudoMivel.Game.Tests.AccountArea;

public sealed class ProfileRecordTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Rows_fill_in_what_the_summary_leaves_out() => Assert.Equal(
        new(9, 2, 1, 2, 150, 300) { AreKnown = true }, ProfileFigures.In("""
        {"summary":{"competitive_matches":0,"classicEliteMatches":9},"items":[
        {"mode":"Classic-Duel","result":"win"},{"mode":"duel","result":"loss"},
        {"mode":"arena","result":"loss","placement":2},{"mode":"4p","outcome":"Won"},
        {"mode":"practice-duel","result":"win"},
        {"mode":"cup","score":120,"best_score":150},{"mode":"global_combat","final_score":300}]}
        """));

    [Theory]
    [InlineData(8, 1, "12%", 1)]
    [InlineData(8, 3, "38%", 1)]
    [InlineData(10, 15, "100%", 2)]
    [InlineData(0, 5, "0%", 1)]
    [InlineData(1000, 667, "67%", 8)]
    public void Rate_and_level_follow_the_games(int played, int won, string rate, int level) =>
        Assert.Equal((rate, level), (new ProfileFigures(played, won).WinRate, new ProfileFigures(played, won).Level));

    [Fact]
    public void A_refusal_takes_nothing_away_but_a_whole_profile_does()
    {
        var known = new ProfileRecord().Reading("""
            {"success":true,"data":{"name":"","player_name":"Ama","phone_number":"+2207001234","is_phone_verified":true,
            "games_played":0,"total_games":12,"player_rank":7}}
            """);
        Assert.Equal(("Ama", true, 12, 7), (known.PlayerName, known.PhoneVerified, known.Figures.Played, known.Rank));
        Assert.Equal(known with { PlayerName = "Player" }, known.Reading("""{"success":false}"""));
        Assert.Equal("", known.Reading("""{"success":true,"data":{"name":"Ama"}}""").PhoneNumber);
    }

    [Theory]
    [InlineData("""{"success" : false,"message":null,"error":"Too large"}""", false, "Too large")]
    [InlineData("""{"SUCCESS":FALSE}""", false, "")]
    [InlineData("", true, "")]
    public void A_reply_is_good_unless_it_says_otherwise(string body, bool isGood, string message) =>
        Assert.Equal(new(isGood, message), ProfileReply.Of(arrived: true, body));

    [Theory]
    [InlineData("+2207001234", "+220••••234")]
    [InlineData("7001234", "7001••234")]
    [InlineData("700123", "700123")]
    public void A_number_is_masked(string phone, string shown) =>
        Assert.Equal(shown, LudoMivelProfilePhoneOtpV3.MaskPhone(phone));
}
