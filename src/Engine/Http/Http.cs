using System.Collections.Concurrent;

namespace LudoMivel.Engine;

/// <summary>
/// The app's requests. They travel in the background; their results arrive in <see cref="Deliver"/>, on the main
/// thread, once for each. Time-outs follow the clock, so a test can turn them too.
/// </summary>
public sealed class Http(IHttpTransport transport, Clock clock)
{
    readonly ConcurrentQueue<(HttpCall Call, Task<HttpReply> Answer)> answered = new();
    readonly List<HttpCall> open = [];

    /// <summary>Only then can real time bring an answer: a stand-in gives its own at once or never.</summary>
    internal bool WaitsForNetwork => open.Count > 0 && transport is not HttpStandIn;

    public HttpCall Send(HttpRequest request, Action<HttpCall>? completed = null)
    {
        var deadline = request.Timeout > 0 ? clock.RealTime + request.Timeout : double.PositiveInfinity;
        var call = new HttpCall(request, deadline, completed);
        open.Add(call);
        Travel(call).ContinueWith((answer, state) => answered.Enqueue(((HttpCall)state!, answer)), call,
            CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return call;
    }

    /// <summary>
    /// Hands out what has arrived and gives up what took too long. The frame loop calls it every frame.
    /// </summary>
    public void Deliver()
    {
        if (open.Count == 0) return;
        while (answered.TryDequeue(out var arrived))
            if (arrived.Answer.IsCompletedSuccessfully) arrived.Call.Answer(arrived.Answer.Result);
            else arrived.Call.Fail(HttpError.TextOf(arrived.Answer.Exception?.InnerException));
        for (var at = open.Count - 1; at >= 0; at--)
            if (clock.RealTime >= open[at].Deadline) open[at].Fail("Request timeout");
        open.RemoveAll(static call => call.Done);
    }

    Task<HttpReply> Travel(HttpCall call)
    {
        try
        {
            return transport.Send(call.Request, call.Aborted);
        }
        catch (Exception error)
        {
            return Task.FromException<HttpReply>(error);
        }
    }
}
