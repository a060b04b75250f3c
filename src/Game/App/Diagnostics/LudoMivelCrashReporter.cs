namespace LudoMivel.Game;

/// <summary>Faults that the player does not notice but we should. Reports of crashes: Not built yet.</summary>
public static class LudoMivelCrashReporter
{
    const int Longest = 200;

    /// <summary>Whether this is a device known to break under load.</summary>
    public static bool ShouldUseConservativeNativeCrashHandlers =>
        App.Device.Hardware is var device && (!Environment.Is64BitProcess || device.MemoryMegabytes is > 0 and < 2800
            || Has(device.Model, "infinix") || Has(device.Maker, "infinix") || Has(device.Maker, "transsion"));

    /// <summary>Not built yet.</summary>
    public static void ScheduleInitializeAfterHostedAuthReady(Component? host) { }

    public static void LogNonFatal(string key, string message) =>
        Log.Error($"[NonFatal] {(key.IsBlank() ? "nonfatal" : key.Trim())}: "
            + (message.Length > Longest ? message[..Longest] : message));

    static bool Has(string name, string word) => name.Contains(word, StringComparison.OrdinalIgnoreCase);
}
