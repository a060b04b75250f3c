namespace LudoMivel.Game.Tests;

/// <summary>One player's line to the operator.</summary>
sealed class HttpLine(LocalBackend backend)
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

    public (int Status, string Body)? Carry(string method, string url, KeyValuePair<string, string>[] headers,
        byte[]? body, string contentType)
    {
        var path = new Uri(url).AbsolutePath.TrimStart('/');
        Sent.Add(path);
        var fault = Fault == HttpFault.None ? FaultOf(path) : Fault;
        if (fault == HttpFault.NoConnection || backend.IsDown) throw new HttpRequestException("No connection");
        if (fault == HttpFault.ServerError) return (500, "");
        if (fault == HttpFault.Unauthorized) return (401, """{"success":false,"code":"UNAUTHORIZED"}""");
        if (fault == HttpFault.Conflict) return (409, """{"success":false,"code":"CONFLICT"}""");
        if (fault == HttpFault.Silence) return null;
        if (!Answers.TryGetValue(path, out var reply)) reply = backend.Send(method, url, headers, body, contentType);
        if (reply.Status >= 500) Failed.Add(path);
        if (fault == HttpFault.LostReply || reply.Body == "") return null;
        return fault == HttpFault.HalfReply ? (reply.Status, reply.Body[..(reply.Body.Length / 2)]) : reply;
    }
}
