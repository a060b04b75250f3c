namespace LudoMivel.Game;

/// <summary>What last happened to the connection, kept for support. The disk is spared until a quiet moment.</summary>
public static class GameplayReconnectDiagnostics
{
    const string Prefix = "LW_RECONNECT_DIAG_LAST_";

    static readonly PerRun<bool> dirty = new(() => false);

    /// <summary>Offered to a read-out, as are the next seven.</summary>
    public static string LastEvent => Get("EVENT");
    public static string LastDisconnect => Get("DISCONNECT");
    public static string LastShutdown => Get("SHUTDOWN");
    public static string LastConnectFail => Get("CONNECT_FAIL");
    public static string LastBackendCode => Get("BACKEND_CODE");
    public static string LastBackendMessage => Get("BACKEND_MESSAGE");
    public static string LastMatchId => Get("MATCH_ID");
    public static string LastRoom => Get("ROOM");

    public static void SetLastEvent(string? value) => Set("EVENT", value);
    public static void SetLastDisconnect(string? value) => Set("DISCONNECT", value);
    public static void SetLastShutdown(string? value) => Set("SHUTDOWN", value);
    public static void SetLastConnectFail(string? value) => Set("CONNECT_FAIL", value);

    public static void SetBackendResult(string? code, string? message, string? matchId, string? room)
    {
        Set("BACKEND_CODE", code);
        Set("BACKEND_MESSAGE", message);
        Set("MATCH_ID", matchId);
        Set("ROOM", room);
    }

    public static void Flush()
    {
        if (dirty.Value) App.Settings.Save();
        dirty.Value = false;
    }

    public static void RegisterLifecycleFlush() => Resident.Ensure<QuietMoments>(nameof(GameplayReconnectDiagnostics));

    static string Get(string key) => App.Settings.GetText(Prefix + key);

    static void Set(string key, string? value)
    {
        App.Settings.SetText(Prefix + key, value);
        dirty.Value = true;
    }

    sealed class QuietMoments : Component
    {
        protected override void OnWake() => App.Scenes.Unloaded += _ => Flush();

        protected override void OnAppQuit() => Flush();

        protected override void OnAppFocus(bool focused)
        {
            if (!focused) Flush();
        }
    }
}
