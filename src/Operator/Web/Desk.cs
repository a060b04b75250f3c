using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>
/// Where every request is served: finds the player, carries the request out in one transaction, frames the reply.
/// </summary>
public sealed class Desk(Database database, TimeProvider clock, Players players, Script script, ILogger log)
{
    readonly Dictionary<string, Route> routes = new(StringComparer.OrdinalIgnoreCase);

    sealed record Route(string Method, Func<Ask, object> Answer, bool IsOpen);

    public void Get(string path, Func<Ask, object> answer) => routes.Add(path, new("GET", answer, IsOpen: false));
    public void Post(string path, Func<Ask, object> answer) => routes.Add(path, new("POST", answer, IsOpen: false));

    /// <summary>An address that also answers without a bearer token.</summary>
    public void Open(string method, string path, Func<Ask, object> answer) =>
        routes.Add(path, new(method, answer, IsOpen: true));

    /// <summary>Nobody repeats a request after a day.</summary>
    public void ForgetOldAnswers() => database.Run($"DELETE FROM answer WHERE at<{clock.GetUtcNow().AddDays(-1)}");

    public async Task Serve(HttpContext http)
    {
        var path = http.Request.Path.Value!.Trim('/');
        var scripted = script.Take(path);
        var reply = scripted?.Undone == true ? new Reply(503, []) : await Answer(http, path);
        log.LogInformation("{Method} {Path} {Status} {Code}", http.Request.Method, path, reply.Status,
            reply.Body["code"]?.ToString());
        await Send(http, reply, scripted);
    }

    /// <summary>Serves a player inside this process, by the same rules.</summary>
    public JsonObject Answer(Player player, string path, JsonObject body)
    {
        try
        {
            return database.Do(() => Reply.Done(routes[path].Answer(Ask.Of(player, path, body)))).Body;
        }
        catch (Refusal refusal)
        {
            return Reply.Refused(refusal).Body;
        }
    }

    async Task<Reply> Answer(HttpContext http, string path)
    {
        try
        {
            if (!routes.TryGetValue(path, out var route)) throw Refusal.Unknown("address");
            if (route.Method != http.Request.Method)
                throw new Refusal(405, "METHOD_NOT_ALLOWED", $"Use {route.Method}.");
            var ask = await Ask.Read(http);
            return database.Do(() => CarryOut(route, ask));
        }
        catch (Refusal refusal)
        {
            return Reply.Refused(refusal);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            log.LogError(error, "{Path} failed", path);
            return Reply.Refused(new Refusal(500, "SERVER_ERROR", "Something went wrong. Please try again."));
        }
    }

    Reply CarryOut(Route route, Ask ask)
    {
        ask.Player = players.WithToken(ask.Bearer) ?? (route.IsOpen
            ? Player.Nobody
            : throw new Refusal(401, "AUTH_SESSION_EXPIRED", "Please sign in again."));

        var remembered = ask.Key != "" && route is { Method: "POST", IsOpen: false };
        if (remembered && FirstAnswer(ask) is { } first) return new(200, Json.Object(first)!);

        var reply = Reply.Done(route.Answer(ask));
        if (remembered)
            database.Run($"""
                INSERT INTO answer(player_id, path, key, body, at)
                VALUES({ask.Player.Id}, {ask.Path}, {ask.Key}, {reply.Text}, {clock.GetUtcNow()})
                """);
        return reply;
    }

    string? FirstAnswer(Ask ask) => database.One<string>(
        $"SELECT body FROM answer WHERE player_id={ask.Player.Id} AND path={ask.Path} AND key={ask.Key}");

    static async Task Send(HttpContext http, Reply reply, ScriptedReply? scripted)
    {
        if (scripted != null)
        {
            await Task.Delay(TimeSpan.FromSeconds(scripted.DelaySeconds), http.RequestAborted);
            if (scripted.Lost)
            {
                http.Abort();
                return;
            }
            if (scripted.Fields != null) Json.Lay(scripted.Fields, reply.Body);
            if (scripted.Status > 0) reply = reply with { Status = scripted.Status };
        }

        var text = reply.Text;
        if (scripted?.CutAt is { } length) text = text[..Math.Min(length, text.Length)];
        http.Response.StatusCode = reply.Status;
        http.Response.ContentType = "application/json; charset=utf-8";
        await http.Response.WriteAsync(text);
    }
}
