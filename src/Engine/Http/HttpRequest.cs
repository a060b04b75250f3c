namespace LudoMivel.Engine;

/// <summary>A request as the app wants it sent: these headers and no others.</summary>
public sealed class HttpRequest(string method, string url)
{
    public string Method { get; } = method;
    public string Url { get; } = url;
    public HttpFields Headers { get; init; } = new();

    /// <summary>A POST without one is sent with a length of 0.</summary>
    public HttpBody? Body { get; init; }

    /// <summary>Seconds until the request is given up; 0 waits for ever.</summary>
    public float Timeout { get; init; }

    /// <summary>A reply of more bytes is broken off, and counts as none.</summary>
    public int LargestReply { get; init; } = 64 << 20;

    /// <summary>Off for a caller that must see every step of the way: a redirect is then the reply.</summary>
    public bool FollowsRedirects { get; init; } = true;

    public static HttpRequest Get(string url, float timeout = 0) => new("GET", url) { Timeout = timeout };

    public static HttpRequest Post(string url, HttpBody? body = null, float timeout = 0) =>
        new("POST", url) { Body = body, Timeout = timeout };
}
