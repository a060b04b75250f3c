namespace LudoMivel.Game;

/// <summary>Faults that the player does not notice but we should.</summary>
public static class LudoMivelCrashReporter
{
    const int Longest = 200;

    public static void LogNonFatal(string key, string message) =>
        Log.Error($"[NonFatal] {(key.IsBlank() ? "nonfatal" : key.Trim())}: {(message.Length > Longest ? message[..Longest] : message)}");
}
