namespace LudoMivel.Engine.Tests;

public class JsonScanTests
{
    const string Reply = """
        { "error" : "", "note": "say \"message\": no", "data": { "Coins": "12.50", "items": [ {"message": "Caf\u00e9 \/ ok"} ] },
          "rank": 4, "ready": 0, "error": "late
        """;

    [Fact]
    public void Finds_the_first_key_that_has_a_value_wherever_it_is()
    {
        Assert.Equal("Café / ok", JsonScan.Text(Reply, "message", "error"));
        Assert.Equal("late", JsonScan.Text(Reply, "error", "message")?.Trim());
        Assert.Equal("4", JsonScan.Text(Reply, "data", "absent", "rank"));
        Assert.Equal(12.5m, JsonScan.Number(Reply, "wallet", "coins"));
        Assert.False(JsonScan.Flag(Reply, "ready"));
        Assert.Null(JsonScan.Number(Reply, "note"));
        Assert.Null(JsonScan.Flag(Reply, "absent"));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("\"")]
    [InlineData("{\"a\":")]
    [InlineData("{\"a\":\"\\")]
    [InlineData("<html>")]
    public void Nothing_to_find_is_no_error(string? reply) => Assert.Null(JsonScan.Text(reply, "a"));
}
