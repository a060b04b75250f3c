/*
 * Queues callbacks from other threads and runs them in order when the frame calls Run; one that
 * throws is logged and the rest still run.
 */
using System.Collections.Concurrent;

namespace LudoMivel.Engine;

/// <summary>Brings what ends on other threads back to the frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> waiting = new();

    public override void Post(SendOrPostCallback call, object? state) => waiting.Enqueue((call, state));

    public void Post(Action action) => waiting.Enqueue((static a => ((Action)a!)(), action));

    internal void Run()
    {
        // The count is taken once, so work posted by running work waits for the next call.
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var next); left--)
        {
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                Log.Error($"[Frame] Work for the main thread failed: {error}");
            }
        }
    }
}
