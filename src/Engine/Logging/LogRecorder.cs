/*
 * Subscribes to Log.Written when created and collects lines until disposed, with the list as its
 * own lock because lines may come from several threads.
 */
namespace LudoMivel.Engine;

/// <summary>Keeps every line written while it lives, for tests and reports.</summary>
public sealed class LogRecorder : IDisposable
{
    readonly List<LogLine> lines = [];

    public LogRecorder() => Log.Written += Keep;

    public LogLine[] Lines
    {
        // Copies under the lock, so callers can walk the array while lines are added.
        get { lock (lines) return [.. lines]; }
    }

    public bool Has(LogLevel level, string part) =>
        Lines.Any(line => line.Level == level && line.Text.Contains(part, StringComparison.Ordinal));

    /// <summary>
    /// The static event would otherwise keep the recorder alive and growing.
    /// </summary>
    public void Dispose() => Log.Written -= Keep;

    void Keep(LogLine line)
    {
        lock (lines) lines.Add(line);
    }
}
