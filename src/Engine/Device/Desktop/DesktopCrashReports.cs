namespace LudoMivel.Engine;

/// <summary>Keeps reports in a file of the data folder; a full file replaces the one before it.</summary>
public sealed class DesktopCrashReports(string dataFolder) : ICrashReports
{
    const long Largest = 256 * 1024;

    readonly string path = Path.Combine(dataFolder, "crashes.log");
    readonly OrderedDictionary<string, string> keys = [];

    public void Start(bool uncaughtAreFatal)
    {
        AppDomain.CurrentDomain.UnhandledException -= OnUncaught;
        if (uncaughtAreFatal) AppDomain.CurrentDomain.UnhandledException += OnUncaught;
    }

    public void SetKey(string key, string value)
    {
        lock (keys) keys[key] = value;
    }

    public void SetUser(string id) => SetKey("user", id);

    public void Report(Exception error) => Report(error.ToString());

    public void Report(string message)
    {
        // A crash may come from any thread.
        lock (keys)
        {
            if (new FileInfo(path) is { Exists: true, Length: > Largest }) File.Move(path, path + ".old", true);
            var context = string.Join(' ', keys.Select(key => $"{key.Key}={key.Value}"));
            File.AppendAllLines(path, [$"{DateTime.UtcNow:O} {message}", "  " + context]);
        }
    }

    void OnUncaught(object sender, UnhandledExceptionEventArgs crash) => Report($"FATAL {crash.ExceptionObject}");
}
