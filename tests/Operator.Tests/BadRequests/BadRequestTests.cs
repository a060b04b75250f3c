/*
 * Sends broken, odd and foreign requests to the routes that Target lists and checks that they are
 * refused in order, without a failure and without harm to another player. Target.Learn tells which
 * fields a route wants and gives a body that suits it, and the tests then spoil that body, its
 * headers, its token or its ids. Undone wraps the requests whose effects should not reach the next
 * one. Places and Spoilt work as a pair: the first names each spot in a body, the second puts a
 * bad value there.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace LudoMivel.Operator.Tests;

/// <summary>Goes over every registered route, so a new one is covered by itself.</summary>
public class BadRequestTests(Xunit.Abstractions.ITestOutputHelper output)
{
    const string JsonType = "application/json", FormType = "application/x-www-form-urlencoded";
    const string PartsType = "multipart/form-data; boundary=b";

    /// <summary>
    /// The name is there for the failure message. One body is written as bytes because no C# string
    /// encodes to broken UTF-8: 0xC3 asks for a following byte that 0x28 is not. The body that is
    /// too long has Bounds.Upload letters, so the braces and quotes around them push it over.
    /// </summary>
    static readonly (string Name, string Type, byte[] Body)[] BadBodies =
    [
        Body("a repeated key", JsonType, """{"match_id":1,"match_id":2}"""),
        Body("a repeated inner key", JsonType, """{"snapshot":{"a":1,"a":2}}"""),
        Body("a lone surrogate", JsonType, """{"name":"\ud800"}"""),
        Body("a lone surrogate as a key", JsonType, """{"snapshot":[{"\udc00":1}]}"""),
        Body("cut JSON", JsonType, """{"match_id":"""),
        Body("two objects", JsonType, "{}{}"),
        Body("a list", JsonType, "[]"),
        Body("null", JsonType, "null"),
        Body("deep nesting", JsonType, $$"""{"a":{{new string('[', 60)}}{{new string(']', 60)}}}"""),
        Body("too many keys", JsonType, $"{{{string.Join(',', Enumerable.Range(0, 999).Select(i => $"\"{i}\":1"))}}}"),
        ("no UTF-8", JsonType, [.. "{\"name\":\""u8, 0xC3, 0x28, .. "\"}"u8]),
        Body("too long", JsonType, $$"""{"a":"{{new string('x', Bounds.Upload)}}"}"""),
        Body("a form with a zero", FormType, "name=%00"),
        Body("a form with a long key", FormType, new string('k', 5000) + "=1"),
        Body("a form with too many keys", FormType, string.Join('&', Enumerable.Range(0, 999).Select(i => $"{i}=1"))),
        Body("a form in a forbidden charset", FormType + "; charset=utf-7", "name=1"),
        Body("parts without a boundary", "multipart/form-data", "--b--"),
        Body("parts that never end", PartsType, "--b\r\nContent-Disposition: form-data; name=a\r\n\r\n1"),
        Body("a part without a name", PartsType, "--b\r\nContent-Type: text/plain\r\n\r\n1\r\n--b--\r\n")
    ];

    /// <summary>
    /// These are JSON texts, parsed before they go into a body but sent as they stand in a header.
    /// Several sit at an edge: the largest and smallest int, one above the largest long, and the
    /// largest decimal.
    /// </summary>
    static readonly string[] BadValues =
    [
        "null", "true", "-1", "0", "2147483647", "-2147483648", "9223372036854775808", "1e999", "0.001",
        "79228162514264337593543950335", "\"\"", "\"NaN\"", "\"\\u0000\"", "\"'; DROP TABLE player; --\"",
        "\"<b>{0}\\r\\né🎲\"", $"\"{new string('x', 5000)}\"", "[]", "[null]", "[\"a\",\"b\"]", "{}", "{\"a\":[]}"
    ];

    static readonly string[] Headers =
        ["Authorization", "Idempotency-Key", "Cookie", "Content-Type", "Accept-Language"];

    [Fact]
    public async Task A_broken_body_gets_a_400_in_the_usual_frame()
    {
        await using var target = await Target.Make();
        // Even a route that wants no field must refuse these, so the body is checked before the
        // route's own work.
        Assert.All(target.Routes, route => Assert.All(BadBodies, bad =>
        {
            var answer = target.Send(route, Target.TokenOf(target.Amie), bad.Type, bad.Body);
            Assert.Equal((bad.Name, 400), (bad.Name, answer.Status));
            // The pattern covers the whole answer, so no further field, such as details of an
            // error, may come along.
            Assert.Matches("""^{"success":false,"code":"[A-Z_]+","message":".+"}$""", answer.Text);
        }));
    }

    [Fact]
    public async Task No_value_of_any_field_makes_a_route_fail()
    {
        await using var target = await Target.Make();
        var (token, sent, failures) = (Target.TokenOf(target.Amie), 0, new List<string>());
        foreach (var route in target.Routes)
        {
            Target.Answer Try(string what, Func<Target.Answer> send)
            {
                var answer = target.Undone(send);
                // Only a status of 500 or more is a failure here, a refusal is fine. Failures are
                // collected so that one run shows them all, and cut to 80 characters because some
                // values are 5000 long.
                if (answer.Status >= 500) failures.Add($"{route.Path} {what[..Math.Min(what.Length, 80)]}");
                sent++;
                return answer;
            }
            int Spoil(JsonObject fields, string place, string value) =>
                Try($"{place}={value}", () => target.Send(route, token, Spoilt(fields, place, value))).Status;

            var (fields, wanted) = target.Learn(route);
            var usual = Try("as it should be", () => target.Send(route, token, fields)).Status;

            // A route that takes its fields from the body or the headers by itself shows which by minding a list.
            var minded = Places(fields).Where(place => Spoil(fields, place, "[[]]") != usual).ToArray();
            foreach (var place in wanted.Union(minded))
                foreach (var value in BadValues) Spoil(fields, place, value);
            foreach (var header in Headers)
                foreach (var value in BadValues)
                    Try($"{header}: {value}", () =>
                        target.Send(route, token, JsonType, "{}"u8.ToArray(), r => r.Headers[header] = value));
        }
        output.WriteLine($"{sent} requests to {target.Routes.Count()} routes");
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    [Fact]
    public async Task Nobody_gets_in_without_a_running_session_or_the_routes_own_token()
    {
        await using var target = await Target.Make();
        var (town, sessions) = (target.Town, target.Town.Get<Sessions>());
        var amie = town.Get<Players>().WithId(target.Amie.Id);
        var ended = sessions.Begin(amie, "lost phone");
        // The session is opened, looked up and ended, so its token is well formed and was once
        // good.
        sessions.End(sessions.Use(ended)!);
        var ofSeat = town.Get<Matches>().Seats(town.Get<Matches>().WithId(1))[0].Token;

        Assert.All(target.Routes.Where(route => route.Access is Access.Player or Access.OwnToken), route =>
        {
            var fields = target.Learn(route).Fields;
            // The last one is the hash of a running token, which must not open what the token
            // itself opens.
            foreach (var token in new[] { "", "null", ended, Sessions.Hash(Target.TokenOf(target.Amie)) })
                Assert.False(target.Send(route, token, fields).IsSuccess);
            // A seat's token belongs to one match. Routes with Access.OwnToken are left out
            // because it may be the right one there.
            if (route.Access == Access.Player) Assert.Equal(401, target.Send(route, ofSeat, fields).Status);
        });
        // Catches a new operator route that was registered without operator access. The Hello
        // route is the one exception.
        Assert.All(target.Routes.Where(route => route.Path.StartsWith("operator/") && route.Path != OperatorPage.Hello),
            route => Assert.Equal(Access.Operator, route.Access));
        // Under a public host name the operator's routes answer as if they did not exist.
        Assert.All(target.Routes.Where(route => route.Access == Access.Operator), route =>
            Assert.Equal(404, target.Send(route, "", JsonType, [], r => r.Host = new("pay.example.com")).Status));
    }

    [Fact]
    public async Task Another_players_ids_change_nothing_of_hers_and_tell_no_secret()
    {
        await using var target = await Target.Make();
        // The lessons are all learnt up front, before Amie makes anything, and the array keeps
        // them from being learnt again in each loop.
        var routes = target.Routes.Where(route => route.Access != Access.Operator)
            .Select(route => (Route: route, Lesson: target.Learn(route))).ToArray();

        // She makes whatever can be made, so that there is a first of everything.
        foreach (var (route, (fields, wanted)) in routes)
            if (route.Method == "POST" && wanted.Length > 0 && !wanted.Intersect(["match_id", "run_id"]).Any())
                target.Send(route, Target.TokenOf(target.Amie), fields);
        target.Town.Pass(1);
        var hers = target.WhatIsAmies();
        var secrets = Regex.Matches(hers, "[0-9a-f]{48}").Select(secret => secret.Value).ToArray();
        // Without this the search for secrets below would pass on an empty list and prove nothing.
        Assert.NotEmpty(secrets);

        Assert.All(routes, each => target.Undone(() =>
        {
            var (route, (fields, wanted)) = each;
            // Only ids that the lesson left empty are filled. As Amie made the first of
            // everything, the 1 points at what is hers.
            foreach (var name in wanted.Where(name => name.EndsWith("id")).Append("user_id")) fields[name] ??= "1";
            var answer = target.Send(route, Target.TokenOf(target.Stranger), fields);
            // Her state is read inside the function given to Undone, straight after the stranger's
            // request and before the next one.
            Assert.Equal(hers, target.WhatIsAmies());
            Assert.DoesNotContain(secrets, answer.Text.Contains);
            if (wanted.Intersect(["match_id", "run_id"]).Any()) Assert.False(answer.IsSuccess, answer.Text);
            return answer;
        }));
    }

    static (string, string, byte[]) Body(string name, string type, string text) =>
        (name, type, Encoding.UTF8.GetBytes(text));

    /// <summary>Every place in a body, inner ones too: "snapshot/token_steps/0".</summary>
    static IEnumerable<string> Places(JsonNode? node) => node switch
    {
        JsonObject fields => fields.SelectMany(f => Places(f.Value).Select(p => $"{f.Key}/{p}").Prepend(f.Key)),
        JsonArray list => Places(list[0]).Select(place => "0/" + place).Prepend("0"),
        _ => []
    };

    /// <summary>
    /// Works on a copy, so the lesson's fields stay good for the next value. For
    /// "snapshot/token_steps/0" it walks to the list token_steps and replaces its first element. A
    /// step "0" is taken as a list index, other steps as keys, and a last key that is not there yet
    /// is added.
    /// </summary>
    static JsonObject Spoilt(JsonObject fields, string place, string value)
    {
        var (copy, steps) = (fields.DeepClone(), place.Split('/'));
        var holder = steps[..^1].Aggregate(copy, (node, step) => (step == "0" ? node[0] : node[step])!);
        if (steps[^1] == "0") holder[0] = JsonNode.Parse(value);
        else holder[steps[^1]] = JsonNode.Parse(value);
        return copy.AsObject();
    }
}
