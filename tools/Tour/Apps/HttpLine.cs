namespace LudoMivel.Tour;

/// <summary>One player's line to the operator.</summary>
public sealed class HttpLine(LocalBackend backend)
{
    /// <summary>Befalls every request until it is set back.</summary>
    public HttpFault Fault { get; set; }

    /// <summary>Chooses by path ("match/submit-settlement.php") while <see cref="Fault"/> is none.</summary>
    public Func<string, HttpFault> FaultOf { get; set; } = _ => HttpFault.None;

    /// <summary>Answers a path in place of the operator.</summary>
    public Dictionary<string, (int Status, string Body)> Answers { get; } = [];

    /// <summary>The paths that the app has asked for, in order.</summary>
    public List<string> Sent { get; } = [];

    /// <summary>Those that came through and were answered with a server's error.</summary>
    public List<string> Failed { get; } = [];

    /// <summary>In plain values, for an app with statics of its own.</summary>
    public (int Status, byte[] Body)? Carry(string method, string url, KeyValuePair<string, string>[] headers,
        byte[]? body, string contentType) => Pass(method, url, headers, body, contentType) is { } reply
        ? (reply.Status, reply.Content)
        : null;

    public HttpReply? Answer(HttpRequest request) =>
        Pass(request.Method, request.Url, [.. request.Headers], request.Body?.Content, request.Body?.ContentType ?? "");

    HttpReply? Pass(string method, string url, KeyValuePair<string, string>[] headers, byte[]? body, string contentType)
    {
        var path = new Uri(url).AbsolutePath.TrimStart('/');
        Sent.Add(path);
        var fault = Fault == HttpFault.None ? FaultOf(path) : Fault;
        if (fault == HttpFault.NoConnection || backend.IsDown) throw new HttpRequestException("No connection");
        if (fault == HttpFault.ServerError) return new(500, "");
        if (fault == HttpFault.Unauthorized) return new(401, """{"success":false,"code":"UNAUTHORIZED"}""");
        if (fault == HttpFault.Conflict) return new(409, """{"success":false,"code":"CONFLICT"}""");
        if (fault == HttpFault.Silence) return null;
        var reply = Answers.TryGetValue(path, out var given)
            ? new(given.Status, given.Body)
            : backend.Serve(method, url, headers, body, contentType);
        if (reply.Status >= 500) Failed.Add(path);
        if (fault == HttpFault.LostReply || reply is { Content: [], Status: not 303 }) return null;
        return fault == HttpFault.HalfReply ? new(reply.Status, reply.Content[..(reply.Content.Length / 2)]) : reply;
    }
}
