namespace LudoMivel.Engine;

/// <summary>Prints the log: errors and warnings on the error stream, the rest on the normal one.</summary>
public static class ConsoleLog
{
    public static void Start() => Log.Written += Print;

    static void Print(LogLine line)
    {
        var stream = line.Level == LogLevel.Info ? Console.Out : Console.Error;
        stream.WriteLine($"{line.Utc:HH:mm:ss.fff} {line.Level,-7} {line.Text}");
    }
}
