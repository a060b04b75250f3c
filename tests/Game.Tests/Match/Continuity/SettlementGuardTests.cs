/*
 * Gives replies to LudoMivelSettlementResponseGuard.IsConfirmed for match 7 and checks that doubt
 * counts as no, because a confirmed report is not sent again.
 */
namespace LudoMivel.Game.Tests.MatchArea;

public class SettlementGuardTests
{
    /// <summary>
    /// A missing match_id or 0 is accepted, another match is not. One sign of an open settlement
    /// outweighs the good ones, even inside "settlement" or with a space before the colon. Capitals
    /// are ignored in settlement_status but not in settlement_type.
    /// </summary>
    [Theory]
    [InlineData("""{"success":true,"result_ready":true}""", true)]
    [InlineData("""{"success":true,"match_id":0,"already_settled":true}""", true)]
    [InlineData("""{"success":true,"settlement_status":"REFUNDED"}""", true)]
    [InlineData("""{"success":true,"settlement":{"settlement_status":"settled"}}""", true)]
    [InlineData("""{"success":true,"settlement_type":"payout"}""", true)]
    [InlineData("""{"success":true,"settlement_type":"Payout"}""", false)]
    [InlineData("""{"success":true}""", false)]
    [InlineData("""{"success":false,"result_ready":true}""", false)]
    [InlineData("""{"success":true,"match_id":8,"result_ready":true}""", false)]
    [InlineData("""{"success":true,"already_settled":true,"status":"pending"}""", false)]
    [InlineData("""{"success":true,"already_settled":true,"settlement":{"code":"recovery_pending"}}""", false)]
    [InlineData("""{"success":true,"result_ready":true,"settlement":{"result_ready" : false}}""", false)]
    [InlineData("""{"success":true,"result_ready":tr""", false)]
    [InlineData("<html>Bad gateway</html>", false)]
    [InlineData("", false)]
    public void Only_a_settled_match_is_confirmed(string reply, bool confirmed) =>
        Assert.Equal(confirmed, LudoMivelSettlementResponseGuard.IsConfirmed(reply, 7));
}
