namespace LudoMivel.Engine;

/// <summary>Answers requests from a test and keeps them for it to look at.</summary>
public sealed class HttpStandIn : IHttpTransport
{
    readonly List<(HttpRequest Request, TaskCompletionSource<HttpReply> Reply)> held = [];

    public List<HttpRequest> Requests { get; } = [];

    /// <summary>The answer to a request; null leaves it without one, and an exception is a failed connection.</summary>
    public Func<HttpRequest, HttpReply?> Answer { get; set; } = _ => new(404, "");

    /// <summary>These requests stay on their way until <see cref="Release"/>.</summary>
    public Predicate<HttpRequest>? Holds { get; set; }

    public Task<HttpReply> Send(HttpRequest request, CancellationToken abort)
    {
        Requests.Add(request);
        if (Holds?.Invoke(request) != true)
            return Answer(request) is { } reply ? Task.FromResult(reply) : Silence(abort);
        held.Add((request, new()));
        return held[^1].Reply.Task;
    }

    /// <summary>Answers what was held, tells how many that were, and holds no more.</summary>
    public int Release()
    {
        var late = held.ToArray();
        held.Clear();
        Holds = null;
        foreach (var (request, reply) in late)
            if (Answer(request) is { } answer) reply.SetResult(answer);
        return late.Length;
    }

    static async Task<HttpReply> Silence(CancellationToken abort)
    {
        await Task.Delay(Timeout.Infinite, abort).ConfigureAwait(false);
        throw new OperationCanceledException();
    }
}
