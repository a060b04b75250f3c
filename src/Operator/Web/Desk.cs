using System.Collections.Concurrent;
using System.Text;
using System.Text.Json.Nodes;

namespace LudoMivel.Operator;

/// <summary>
/// Where every request is served: finds the player, carries the request out in one transaction, frames the reply.
/// </summary>
public sealed class Desk(
    Database database, Players players, Sessions sessions, FirstAnswers firstAnswers, Script script, ILogger log)
{
    readonly Dictionary<string, List<Route>> routes = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>One picture at a time: a large one takes much memory.</summary>
    readonly SemaphoreSlim drawing = new(1);

    /// <summary>By player what is drawn or waits: one each, or others would wait for all of them.</summary>
    readonly ConcurrentDictionary<int, Drawing> drawnFor = [];

    public IEnumerable<Route> Routes => routes.Values.SelectMany(ways => ways);

    public void Get(string path, Func<Ask, object> answer, Access access = Access.Player) =>
        Add(new("GET", path, access, answer));

    public void Post(string path, Func<Ask, object> answer, Access access = Access.Player) =>
        Add(new("POST", path, access, answer));

    /// <summary>A player's POST with a picture in one of its fields, which comes as <see cref="Ask.Photo"/>.</summary>
    /// <param name="longestSide">A larger picture is made smaller.</param>
    public void Upload(string path, string field, Func<Ask, object> answer, int longestSide = 1600) =>
        Add(new("POST", path, Access.Player, answer) { LongestBody = Bounds.Upload, Picture = (field, longestSide) });

    public async Task Serve(HttpContext http)
    {
        var path = http.Request.Path.Value!.Trim('/');
        var scripted = script.Take(path);
        var reply = scripted?.Undone == true ? new Reply(503, []) : await Answer(http.Request, path);
        log.LogInformation("{Method} {Path} {Status} {Code}", http.Request.Method, path, reply.Status,
            reply.Body["code"]?.ToString());
        var wantsPage = http.Request.Headers.Accept.ToString().StartsWith("text/html");
        if (wantsPage && reply is { Status: >= 400, Content: null })
            reply = WebPage.Refused(Tongue.Of(http.Request.Headers), reply.Status, $"{reply.Body["message"]}");
        await Send(http, reply, scripted);
    }

    /// <summary>Serves a player inside this process, by the same rules.</summary>
    public JsonObject Answer(Player player, string path, JsonObject body)
    {
        try
        {
            var ask = new Ask { Player = player, Path = path, Body = body };
            return database.Do(() => Reply.Of(routes[path].Single().Answer(ask))).Body;
        }
        catch (Refusal refusal)
        {
            return Reply.Refused(refusal).Body;
        }
    }

    void Add(Route route)
    {
        var path = route.Path.Trim('/');
        if (!routes.TryGetValue(path, out var ways)) routes[path] = ways = [];
        if (ways.Exists(way => way.Method == route.Method))
            throw new InvalidOperationException($"Two areas answer {route.Method} {path}.");
        ways.Add(route with { Path = path });
    }

    async Task<Reply> Answer(HttpRequest request, string path)
    {
        try
        {
            if (!routes.TryGetValue(path, out var ways)) throw Refusal.Unknown("address");
            var route = ways.Find(way => way.Method == request.Method)
                ?? throw new Refusal(405, "METHOD_NOT_ALLOWED", $"Use {ways[0].Method}.");
            if (route.Access == Access.Operator && request.Host.Host is not ("localhost" or "127.0.0.1"))
                throw Refusal.Unknown("address");
            var ask = await AskReader.Read(request, route);
            if (route.Picture is var (field, longestSide))
                await Draw(ask, field, longestSide);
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

    /// <summary>Outside the transaction, for which everybody else would have to wait.</summary>
    async Task Draw(Ask ask, string field, int longestSide)
    {
        if (sessions.Use(ask.Bearer) is not { PlayerId: var player } || ask.Bytes(field) is not { } file) return;
        var own = new Drawing(file, new(() => Redraw(file, longestSide)));
        var first = drawnFor.GetOrAdd(player, own);

        // After a broken line an app sends the same again.
        if (!first.File.AsSpan().SequenceEqual(file)) throw Photo.TooMany();
        try
        {
            // The first alone draws; the others wait without holding a thread.
            if (first == own) own.Photo.RunSynchronously();
            ask.Photo = await await first.Photo;
        }
        finally
        {
            if (first == own) drawnFor.TryRemove(player, out _);
        }
    }

    async Task<Photo> Redraw(byte[] file, int longestSide)
    {
        await drawing.WaitAsync();
        try
        {
            return Photo.Redraw(file, longestSide);
        }
        finally
        {
            drawing.Release();
        }
    }

    Reply CarryOut(Route route, Ask ask)
    {
        ask.Session = sessions.Use(ask.Bearer);
        if (ask.Session != null) ask.Player = players.WithId(ask.Session.PlayerId);
        else if (route.Access == Access.Player) throw sessions.Refuse(ask.Bearer);

        return route is { Method: "POST", Access: Access.Player }
            ? firstAnswers.Once(ask, () => Reply.Of(route.Answer(ask)))
            : Reply.Of(route.Answer(ask));
    }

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

        var content = reply.Content ?? Encoding.UTF8.GetBytes(reply.Text);
        var response = http.Response;
        (response.StatusCode, response.ContentType) = (reply.Status, reply.ContentType);
        response.Headers.CacheControl = "no-store";
        foreach (var (name, value) in reply.Headers) response.Headers.Append(name, value);
        if (reply.Status is 204 or 205 or 304) return;
        await response.Body.WriteAsync(content.AsMemory(0, Math.Min(scripted?.CutAt ?? int.MaxValue, content.Length)));
    }

    sealed record Drawing(byte[] File, Task<Task<Photo>> Photo);
}
