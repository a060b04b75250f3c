namespace LudoMivel.Engine;

/// <summary>
/// What the program says about itself. Any thread may write; whoever listens to <see cref="Written"/> reads.
/// </summary>
public static class Log
{
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>An error that was caught: what was going on, then the error with its trace.</summary>
    public static void Error(string doing, Exception error) => Write(LogLevel.Error, $"{doing}: {error}");

    static void Write(LogLevel level, string text)
    {
        if (Written is not { } listeners) return;
        var line = new LogLine(DateTime.UtcNow, level, text);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                listener(line);
            }
            catch (Exception error)
            {
                Console.Error.WriteLine($"A log listener failed: {error.Message}");
            }
    }
}
