namespace LudoMivel.Engine;

/// <summary>Where faults are reported, with the keys that say on what they happened. Any call may throw.</summary>
public interface ICrashReports
{
    void Start(bool uncaughtAreFatal);

    void SetKey(string key, string value);

    void SetUser(string id);

    void Report(string message);

    void Report(Exception error);
}
