/*
 * Checks JsonScan, which picks values by key out of a reply that may be cut off or no JSON at all.
 * Keys are found at any depth and in any case, names are tried in the order given, and a name
 * without a usable value gives way to the next. Nothing found is an empty text or null, not an
 * exception.
 */
using System.Globalization;

namespace LudoMivel.Engine.Tests;

public class JsonScanTests
{
    /// <summary>
    /// Holds several traps: an empty first "error", the word "message" inside a text, a nested key
    /// and a missing end.
    /// </summary>
    const string Reply = """
        { "error" : "", "note": "say \"message\": no", "data": { "Coins": "12.50", "items": [ {"message": "Caf\u00e9 \/ ok"} ] },
          "rank": 4, "ready": 0, "error": "late
        """;

    [Fact]
    public void Finds_the_first_key_that_has_a_value_wherever_it_is()
    {
        Assert.Equal("Café / ok", JsonScan.Text(Reply, "message", "error"));
        Assert.Equal("late", JsonScan.Text(Reply, "error", "message"));
        // "data" holds an object and "absent" is missing, so the third name decides.
        Assert.Equal("4", JsonScan.Text(Reply, "data", "absent", "rank"));
        Assert.Equal(12.5m, JsonScan.Number(Reply, "wallet", "coins"));
        Assert.False(JsonScan.Flag(Reply, "ready"));
        Assert.Null(JsonScan.Number(Reply, "note"));
        Assert.Null(JsonScan.Flag(Reply, "absent"));
    }

    /// <summary>
    /// "soon" is no number, so "coins" is used instead. Commas between digits are dropped, and an
    /// amount without its closing quote still counts.
    /// </summary>
    [Theory]
    [InlineData("""{"balance":1250.5,"coins":300}""", "1250.5")]
    [InlineData("""{"wallet":{"Balance" : "1,250,000.50"}}""", "1250000.50")]
    [InlineData("""{"balance":"soon","coins":"-7"}""", "-7")]
    [InlineData("""{"balance":null}""", null)]
    [InlineData("""{"balance":"12""", "12")]
    public void An_amount_is_read_whole_however_it_is_written(string reply, string? amount) =>
        Assert.Equal(amount, JsonScan.Number(reply, "balance", "coins")?.ToString(CultureInfo.InvariantCulture));

    [Fact]
    public void A_part_reaches_to_its_own_bracket_and_a_number_is_no_quoted_text()
    {
        // Brackets inside texts must not be counted, "d" occurs first inside "b", and "f" is never
        // closed.
        const string Parts = """{"a":"{","b":{"c":"}]","d":[{"e":[1]}]},"d":[2],"e":7,"f":{"g":1""";
        Assert.Equal("""{"c":"}]","d":[{"e":[1]}]}""", JsonScan.Part(Parts, "B", '{'));
        Assert.Equal("""[{"e":[1]}]""", JsonScan.Part(Parts, "d", '['));
        Assert.Equal(("", ""), (JsonScan.Part(Parts, "f", '{'), JsonScan.Part(Parts, "b", '[')));
        Assert.Equal(("7", ""), (JsonScan.Text(Parts, "e"), JsonScan.Quoted(Parts, "e")));
    }

    /// <summary>
    /// Text returns an unfinished value such as "late" above, but Quoted insists on the closing
    /// quote.
    /// </summary>
    [Fact]
    public void Half_a_sentence_is_not_told() =>
        Assert.Equal("", JsonScan.Quoted("""{"success":false,"message":"Enter""", "message"));

    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("\"")]
    [InlineData("{\"a\":")]
    [InlineData("{\"a\":\"\\")]
    [InlineData("<html>")]
    public void Nothing_to_find_is_no_error(string? reply) => Assert.Equal("", JsonScan.Text(reply, "a"));
}
