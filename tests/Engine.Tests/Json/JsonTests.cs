/*
 * Checks Json.Read and Json.Write on records with fields, properties, nested records, lists and
 * maps. Reading is lenient with values and strict with the text: a value of another kind is
 * converted or treated as absent, but a text that is not one complete record gives null. Writing
 * follows the order in which members are declared.
 */
namespace LudoMivel.Engine.Tests;

public class JsonTests
{
    public enum Mode { None, Duel, Arena }

    public class Player
    {
        public string user_id = "";
        public int seat = -1;
        public Player? partner;
    }

    /// <summary>
    /// Defaults such as "none" and -1 differ from null and 0, so a test can tell a member that was
    /// left alone from one that was overwritten.
    /// </summary>
    public class Reply
    {
        public bool success;
        public string message = "none";
        public string? code;
        public long match_id { get; set; }
        public float share;
        public decimal amount;
        public int seconds_left = -1;
        public int? rank;
        public Mode mode;
        public Player? player;
        public List<Player> players = [];
        public int[] steps = [];
        public Dictionary<string, decimal> balances = [];
        /// <summary>
        /// This has no setter, and it must not appear in the written text.
        /// </summary>
        public string Shown => message;
    }

    /// <summary>
    /// Mixes parameters with and without defaults and a property that the constructor does not set.
    /// </summary>
    public sealed record Fee(int id, string currency, string? note = null, decimal amount = 5)
    {
        public string label { get; init; } = "fee";
    }

    [Fact]
    public void Reads_a_record_with_its_nested_ones()
    {
        var reply = Json.Read<Reply>("""
            { "success": true, "message": "Ça va 🎲 \"x\"", "match_id": 9007199254740993, "share": 0.25, "amount": 12.50,
              "unknown": [{"a": [1]}, 2], "mode": "Arena", "rank": 3, "steps": [1, 2], "balances": {"GMD": 1.10},
              "player": {"user_id": "7", "seat": 2, "partner": {"user_id": "8"}}, "players": [{"seat": 1}, null] }
            """)!;
        Assert.True(reply.success);
        Assert.Equal("Ça va 🎲 \"x\"", reply.message);
        // This is 2^53 + 1, which a double cannot hold, so a detour through floating point would
        // show here.
        Assert.Equal(9007199254740993, reply.match_id);
        Assert.Equal(0.25f, reply.share);
        Assert.Equal(12.50m, reply.amount);
        Assert.Equal(Mode.Arena, reply.mode);
        Assert.Equal(3, reply.rank);
        Assert.Equal([1, 2], reply.steps);
        Assert.Equal(1.10m, reply.balances["GMD"]);
        Assert.Equal("8", reply.player!.partner!.user_id);
        Assert.Equal(-1, reply.player.partner.seat);
        // A null in a list keeps its place as a null entry.
        Assert.Equal([1, null], reply.players.Select(player => player?.seat));
    }

    [Fact]
    public void Absent_members_keep_their_defaults()
    {
        // Names must match in case, so "Message" is ignored. A null for a text that has a default
        // leaves the default in place.
        var reply = Json.Read<Reply>("""{"Message": "other name", "message": null, "player": null}""")!;
        Assert.Equal("none", reply.message);
        Assert.Null(reply.code);
        Assert.Null(reply.player);
        Assert.Null(reply.rank);
        Assert.Equal(-1, reply.seconds_left);
        // An empty text is a value and is not turned back into null.
        Assert.Equal("", Json.Read<Reply>("""{"code": ""}""")!.code);
    }

    /// <summary>
    /// Fractions are cut off, so 12.7 gives 12, and 1e30 is beyond a long and counts as absent.
    /// </summary>
    [Theory]
    [InlineData("""{"match_id": "12"}""", 12L)]
    [InlineData("""{"match_id": " 12.0 "}""", 12L)]
    [InlineData("""{"match_id": 12.7}""", 12L)]
    [InlineData("""{"match_id": true}""", 1L)]
    [InlineData("""{"match_id": "many"}""", 0L)]
    [InlineData("""{"match_id": 1e30}""", 0L)]
    [InlineData("""{"match_id": [5]}""", 0L)]
    [InlineData("""{"match_id": {"a": {}}}""", 0L)]
    public void Another_kind_is_converted_or_absent_and_costs_nothing_else(string text, long expected)
    {
        // Replaces the closing brace with one more member. Reading "code" correctly proves that
        // the reader found the end of the odd value before it, even a nested one. The number 404
        // also becomes a text.
        var reply = Json.Read<Reply>(text[..^1] + ", \"code\": 404}")!;
        Assert.Equal(expected, reply.match_id);
        Assert.Equal("404", reply.code);
    }

    [Fact]
    public void Odd_values_leave_the_rest_readable()
    {
        var reply = Json.Read<Reply>("""
            { "success": "1", "seconds_left": "soon", "player": [], "players": {}, "mode": "Unknown", "share": "0.5",
              "steps": [1, "x", "3"], "message": "cut \ud83c", "amount": "10.25" }
            """)!;
        Assert.True(reply.success);
        Assert.Equal(-1, reply.seconds_left);
        Assert.Null(reply.player);
        Assert.Empty(reply.players);
        Assert.Equal(Mode.None, reply.mode);
        // An unreadable element becomes 0 instead of vanishing, so the others keep their
        // positions.
        Assert.Equal([1, 0, 3], reply.steps);
        Assert.Equal("cut \uFFFD", reply.message);
        Assert.Equal(10.25m, reply.amount);
    }

    /// <summary>
    /// [1] is valid JSON but no record, and text after a complete record spoils it as well.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData(" ")]
    [InlineData("<html>")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("""{"success": true""")]
    [InlineData("""{"success": true} Warning: x""")]
    public void No_record_in_the_text_gives_null(string? text) => Assert.Null(Json.Read<Reply>(text));

    [Fact]
    public void Records_with_a_constructor_work_too()
    {
        // The missing currency has no default and becomes an empty text rather than null, while
        // note and amount take the defaults of their parameters.
        Assert.Equal(new Fee(3, "", null, 5), Json.Read<Fee>("""{"id": "3"}"""));
        Assert.Equal([new Fee(1, "GMD") { label = "a" }],
            Json.Read<List<Fee>>("""[{"id":1,"currency":"GMD","label":"a"}]"""));
    }

    [Fact]
    public void Writes_members_in_their_order_with_missing_texts_empty()
    {
        var reply = new Reply
        {
            message = "é</a>\n\"",
            player = new() { user_id = "7" },
            balances = { ["GMD"] = 1.50m },
        };
        // The null code is written as an empty text, but the null rank stays null. The mode is
        // written by name, 1.50 keeps its last zero, and é and the tag are not escaped.
        Assert.Equal("""
            {"success":false,"message":"é</a>\n\"","code":"","match_id":0,"share":0,"amount":0,"seconds_left":-1,"rank":null,"mode":"None","player":{"user_id":"7","seat":-1,"partner":null},"players":[],"steps":[],"balances":{"GMD":1.50}}
            """, Json.Write(reply));
        Assert.Equal("{\n    \"user_id\": \"\",\n    \"seat\": 1,\n    \"partner\": null\n}",
            Json.Write(new Player { seat = 1 }, indented: true));
    }
}
