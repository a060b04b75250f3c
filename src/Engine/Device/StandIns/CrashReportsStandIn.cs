namespace LudoMivel.Engine;

/// <summary>A stand-in for the device's <see cref="ICrashReports"/>.</summary>
public sealed class CrashReportsStandIn : ICrashReports
{
    /// <summary>Makes every call throw.</summary>
    public bool IsBroken { get; set; }

    /// <summary>None until it is started.</summary>
    public bool? UncaughtAreFatal { get; private set; }

    public OrderedDictionary<string, string> Keys { get; } = [];

    public List<string> Reports { get; } = [];

    CrashReportsStandIn Working => IsBroken ? throw new IOException("Out of order") : this;

    public void Start(bool uncaughtAreFatal) => Working.UncaughtAreFatal = uncaughtAreFatal;

    public void SetKey(string key, string value) => Working.Keys[key] = value;

    public void SetUser(string id) => SetKey("user", id);

    public void Report(string message) => Working.Reports.Add(message);

    public void Report(Exception error) => Report(error.Message);
}
