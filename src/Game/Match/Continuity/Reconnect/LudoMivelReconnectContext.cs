/*
 * Holds one record in the settings, so a new Capture overwrites the one before. The properties
 * read it afresh at each call and do not look at the deadline; CanResumeNow does, and deletes a
 * record that can no longer be used.
 */
using System.Globalization;

namespace LudoMivel.Game;

/// <summary>Which match or run was interrupted, and until when the player may come back to it.</summary>
public static class LudoMivelReconnectContext
{
    const string Prefix = "LM_RECONNECT_V1_";
    const string Pending = Prefix + "PENDING", UntilTicks = Prefix + "UNTIL_TICKS";
    /// <summary>
    /// In seconds: a grace of 10 is raised to 60, one of 5000 cut to 900.
    /// </summary>
    const int ShortestGrace = 60, LongestGrace = 900;

    /// <summary>
    /// Clear deletes just these, so a key that Capture writes must stand here too or it outlives
    /// the record.
    /// </summary>
    static readonly string[] Keys =
    [
        "PENDING", "MODE", "SCENE", "MATCH_ID", "SESSION", "SEAT", "RUN_ID", "ATTEMPT_ID", "FIRST_MOVE", "PROTOCOL",
        "UNTIL_TICKS",
    ];

    /// <summary>
    /// Tells only that a record is stored, even if its time is over.
    /// </summary>
    public static bool HasPending => App.Settings.GetInt(Pending) == 1;
    public static string Mode => Text("MODE");
    public static string SceneName => Text("SCENE");
    public static string MatchId => Text("MATCH_ID");
    public static string NetworkSessionName => Text("SESSION");
    public static int SeatNo => Number("SEAT");
    public static int RunId => Number("RUN_ID");
    public static string ProtocolVersion => Text("PROTOCOL");

    /// <summary>Offered, as is the next.</summary>
    public static int AttemptId => Number("ATTEMPT_ID");
    public static bool FirstMoveMade => Number("FIRST_MOVE") == 1;

    public static void Capture(string? mode, string? sceneName, string? matchId, string? networkSessionName, int seatNo,
        int runId, int attemptId, bool firstMoveMade, int graceSeconds, string? protocolVersion)
    {
        var until = App.Clock.UtcNow.AddSeconds(Math.Clamp(graceSeconds, ShortestGrace, LongestGrace));
        App.Settings.SetInt(Pending, 1);
        Set("MODE", mode);
        // Without a scene name the active scene is taken.
        Set("SCENE", sceneName.IsBlank() ? App.Scenes.Active?.Name : sceneName!.Trim());
        Set("MATCH_ID", matchId);
        Set("SESSION", networkSessionName);
        Set("SEAT", seatNo);
        Set("RUN_ID", Math.Max(0, runId));
        Set("ATTEMPT_ID", Math.Max(0, attemptId));
        Set("FIRST_MOVE", firstMoveMade ? 1 : 0);
        Set("PROTOCOL", protocolVersion);
        // Ticks are a long and too large for an int setting, so they are stored as text, written
        // and read in the invariant culture.
        App.Settings.SetText(UntilTicks, until.Ticks.ToString(CultureInfo.InvariantCulture));
        App.Settings.Save();
    }

    /// <summary>Whether there is still time; a record that is late or damaged is dropped.</summary>
    public static bool CanResumeNow()
    {
        if (!HasPending) return false;
        // The deadline itself is still in time. Missing or unreadable text fails to parse and is
        // dropped like a late record.
        if (long.TryParse(App.Settings.GetText(UntilTicks), CultureInfo.InvariantCulture, out var until)
            && until >= App.Clock.UtcNow.Ticks) return true;
        Clear();
        return false;
    }

    public static void Clear()
    {
        foreach (var key in Keys) App.Settings.Delete(Prefix + key);
        App.Settings.Save();
    }

    static string Text(string key) => App.Settings.GetText(Prefix + key);
    static int Number(string key) => App.Settings.GetInt(Prefix + key);
    static void Set(string key, string? value) => App.Settings.SetText(Prefix + key, value);
    static void Set(string key, int value) => App.Settings.SetInt(Prefix + key, value);
}
