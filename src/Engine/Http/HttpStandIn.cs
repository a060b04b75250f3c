namespace LudoMivel.Engine;

/// <summary>Answers requests from a test and keeps them for it to look at.</summary>
public sealed class HttpStandIn : IHttpTransport
{
    public List<HttpRequest> Requests { get; } = [];

    /// <summary>The answer to a request; null leaves it without one, and an exception is a failed connection.</summary>
    public Func<HttpRequest, HttpReply?> Answer { get; set; } = _ => new(404, "");

    public Task<HttpReply> Send(HttpRequest request, CancellationToken abort)
    {
        Requests.Add(request);
        return Answer(request) is { } reply ? Task.FromResult(reply) : Silence(abort);
    }

    static async Task<HttpReply> Silence(CancellationToken abort)
    {
        await Task.Delay(Timeout.Infinite, abort).ConfigureAwait(false);
        throw new OperationCanceledException();
    }
}
