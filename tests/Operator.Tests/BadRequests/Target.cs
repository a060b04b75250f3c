/*
 * Builds a town in which Amie holds player, match and run number 1, and drives its routes
 * in-process, without a network. Make signs people in, readies a match, starts a run and fills
 * Known with the ids and tokens of that state. Learn calls a route repeatedly inside work that is
 * undone, adding fields until the route stops missing them. Send passes a whole HTTP request
 * through the desk, and WhatIsAmies gives a text that can be compared before and after.
 */
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace LudoMivel.Operator.Tests;

/// <summary>
/// An operator in which the first of everything is Amie's, and the making of requests that get deep into any route.
/// </summary>
sealed class Target : IAsyncDisposable
{
    public sealed record Answer(int Status, string Text)
    {
        /// <summary>
        /// Both checks are needed, as a refusal may carry a status below 400: a 200 whose body
        /// starts with {"success":false is no success. The match is on the exact text, so success
        /// must be the first property, without blanks.
        /// </summary>
        public bool IsSuccess => Status < 400 && !Text.StartsWith("""{"success":false""");
    }

    public Town Town { get; } = new();
    public Person Amie { get; private set; } = null!;
    /// <summary>
    /// Joins no duel and starts no run, so the match and the run in Known are not theirs.
    /// </summary>
    public Person Stranger { get; private set; } = null!;

    /// <summary>Values that routes accept from Amie. A field that needs more than "1" gets its line here.</summary>
    public JsonObject Known { get; private set; } = [];

    public IEnumerable<Route> Routes => Town.Host.Backend.Desk.Routes;

    Database Database => Town.Get<Database>();

    public static async Task<Target> Make()
    {
        var target = new Target();
        var town = target.Town;
        var people = await town.SignIn(3);
        (target.Amie, target.Stranger) = (people[0], people[2]);
        foreach (var person in people[..2]) await person.Join("duel", 100);
        foreach (var person in people[..2]) await person.Ready(1);
        // The town is new, so its first player, match and run have id 1; Known and WhatIsAmies
        // rely on that.
        var match = town.Get<Matches>().WithId(1);
        var run = town.Get<SoloRuns>().Start(town.Get<Players>().WithId(1), "local_cup", 1, 30);
        // The property names go out as written, so they must equal the field names that routes
        // read.
        target.Known = JsonSerializer.SerializeToNode(new
        {
            match_id = 1,
            match_ref = match.Ref,
            room_name = match.Room,
            run_id = 1,
            run_token = run.Token,
            operation = "upsert",
            seat_no = 1,
            turn_no = 1,
            action_no = 1,
            action_type = "roll",
            dice_value = 3,
            client_event_id = "first",
            state_version_before = 10,
            state_version_after = 11,
            state_version = 12,
            move_json = new { killed = false, skip_count = 0 },
            snapshot = new { state_version = 1, recovery_generation = 0, token_steps = new[] { 1, 1, 1, 1 } },
            players = new[] { new { seat_no = 1, score = 0 }, new { seat_no = 2, score = 0 } }
        })!.AsObject();
        return target;
    }

    public ValueTask DisposeAsync() => Town.DisposeAsync();

    public static string TokenOf(Person person) => person.Http.DefaultRequestHeaders.Authorization!.Parameter!;

    /// <summary>The known values and "1" for whatever else the route insists on; and the fields it looks for.</summary>
    public (JsonObject Fields, string[] Wanted) Learn(Route route)
    {
        // A copy, so that what one route is given does not reach Known and the next route.
        var fields = Known.DeepClone().AsObject();
        var (player, wanted) = (Town.Get<Players>().WithId(Amie.Id), new HashSet<string>());
        while (true)
        {
            var ask = new Ask { Path = route.Path, Player = player, Session = Session(player), Body = fields };
            // A refusal is turned into a value here, because an exception that left the work would
            // replace the one that Undone waits for.
            var status = Undone(() => Reply.Of(Refusable(() => route.Answer(ask))).Status);
            wanted.UnionWith(ask.Wanted);
            // Of the absent names the last is taken, as the one nearest to the refusal. A route
            // that stops first at a and then at b gets a="1" in one round and b="1" in the next.
            var missing = ask.Wanted.FindLast(name => !fields.ContainsKey(name));
            if (status is not (400 or 404) || missing == null) return (fields, [.. wanted]);
            fields[missing] = "1";
        }
    }

    /// <summary>Sends the fields in every way that a route may expect them: as JSON, and in numbered headers.</summary>
    public Answer Send(Route route, string token, JsonObject fields)
    {
        var json = fields.ToJsonString();
        return Send(route, token, "application/json", Encoding.UTF8.GetBytes(json), request =>
        {
            request.Headers["X-LudoMivel-Turn-Event-Parts"] = "1";
            request.Headers["X-LudoMivel-Turn-Event-1"] = json;
        });
    }

    public Answer Send(Route route, string token, string type, byte[] body, Action<HttpRequest>? more = null)
    {
        var (http, answer) = (new DefaultHttpContext(), new MemoryStream());
        var request = http.Request;
        (request.Method, request.Scheme, request.Host) = (route.Method, "http", new("localhost"));
        (request.Path, request.ContentType, request.Body) = ("/" + route.Path, type, new MemoryStream(body));
        request.Headers.Authorization = "Bearer " + token;
        // The default response body discards what is written, so a stream that can be read back
        // takes its place.
        http.Response.Body = answer;
        // Runs after the common headers are set, so the caller can add to them or replace them.
        more?.Invoke(request);
        // The answer is read at once and nothing awaits the task, so it must be complete already;
        // one that failed or still runs stops the test here.
        Assert.True(Town.Host.Backend.Desk.Serve(http).IsCompletedSuccessfully);
        return new(http.Response.StatusCode, Encoding.UTF8.GetString(answer.ToArray()));
    }

    /// <summary>Takes back whatever the work stored, so that the next request meets the same operator.</summary>
    public T Undone<T>(Func<T> work)
    {
        T result = default!;
        // Do passes no result on when it ends in an exception, so the result is kept in a variable
        // first. The exact exception type is required: work that throws something else fails the
        // test.
        Assert.Throws<OperationCanceledException>(() => Database.Do(() =>
        {
            result = work();
            throw new OperationCanceledException();
        }));
        return result;
    }

    /// <summary>Every stored row that names Amie, her match or her run, and her money.</summary>
    public string WhatIsAmies()
    {
        // The first query writes further queries, one for each pair of table and matching column,
        // such as SELECT json_array(quote("id"), ...) FROM "run" WHERE player_id=1. quote makes
        // text of blobs, which json_array refuses. A row that matches by two columns is listed
        // twice.
        var rows = Database.All<string>($"""
            SELECT 'SELECT json_array('
              || (SELECT group_concat('quote("' || name || '")') FROM pragma_table_info(t.name))
              || ') FROM "' || t.name || '" WHERE ' || c.name || '=1'
            FROM sqlite_schema t, pragma_table_info(t.name) c
            WHERE t.type='table' AND (c.name IN ('player_id', 'match_id', 'run_id')
              OR c.name='id' AND t.name IN ('player', 'match'))
            """).SelectMany(sql => Database.All<string>(FormattableStringFactory.Create(sql)));
        return string.Join('\n', rows) + Town.Get<Wallets>().Cash(Town.Get<Players>().WithId(Amie.Id));
    }

    Session? Session(Player player) => Town.Get<Sessions>().Of(player).FirstOrDefault();

    static object Refusable(Func<object> answer)
    {
        try
        {
            return answer();
        }
        catch (Refusal refusal)
        {
            return refusal;
        }
    }
}
