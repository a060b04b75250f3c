namespace LudoMivel.Game.Tests;

/// <summary>Nothing throws, in the app or in the operator, and the only errors logged are a bad line's.</summary>
sealed class ErrorWatch : IDisposable
{
    /// <summary>How long after the line was mended a request may still run out of time.</summary>
    const double Aftermath = 90;

    static readonly string[] OfABadLine = ["Push token registration failed.", "[Settlement] Not confirmed;"];

    readonly WholeApp app;
    readonly BadLine line;
    string? first;

    public ErrorWatch(WholeApp app, BadLine line)
    {
        (this.app, this.line) = (app, line);
        Log.Written += Read;
    }

    public void Check()
    {
        if (first is not null) throw new Finding($"An error was logged: {first}");
        if (app.Http.Failed is [var path, ..]) throw new Finding($"The operator failed at {path}");
    }

    public void Dispose() => Log.Written -= Read;

    void Read(LogLine logged)
    {
        var isFault = logged.Level == LogLevel.Error
            ? !(line.FailedWithin(Aftermath) && OfABadLine.Any(logged.Text.Contains))
            : logged.Text.Contains("Exception: ") && logged.Text.Contains("   at ");
        if (isFault) first ??= logged.Text;
    }
}
