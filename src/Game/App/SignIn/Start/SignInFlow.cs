using System.Globalization;

namespace LudoMivel.Game;

/// <summary>
/// The sign-in that this install has started. It is stored, because its callback may start the app anew.
/// </summary>
public static class SignInFlow
{
    public const string RetryCountKey = "GOOGLE_AUTH_INVALID_STATE_RETRY_COUNT";

    const string ReturnKey = "AUTH_RETURN_IN_PROGRESS";
    const string IdKey = "GOOGLE_AUTH_CLIENT_FLOW_ID", StartKey = "GOOGLE_AUTH_CLIENT_FLOW_STARTED_AT";

    static readonly TimeSpan Life = TimeSpan.FromMinutes(10);

    /// <summary>The screens wait while this is on. Watchdogs switch it off; a late callback still counts.</summary>
    public static bool IsReturnExpected
    {
        get => App.Settings.GetInt(ReturnKey) == 1;
        set
        {
            App.Settings.SetInt(ReturnKey, value ? 1 : 0);
            App.Settings.Save();
        }
    }

    /// <summary>Of the latest flow.</summary>
    public static string Id => App.Settings.GetText(IdKey);

    /// <summary>The sign-in site is the local operator's: its page opens inside the app.</summary>
    public static bool IsLocal => Sites.Current.signIn == Sites.Local.signIn;

    public static void Open()
    {
        App.Settings.SetText(IdKey, Guid.NewGuid().ToString("N"));
        App.Settings.SetText(StartKey, App.Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
        App.Settings.Save();
    }

    /// <summary>Anybody can open a link; only the answer to an open flow of ours may act.</summary>
    public static bool Awaits(string namedFlow) => IsLatest(namedFlow)
        && long.TryParse(App.Settings.GetText(StartKey), CultureInfo.InvariantCulture, out var started)
        && Math.Abs(App.Clock.UtcNow.Ticks - started) <= Life.Ticks;

    /// <summary>Nobody but the sign-in site was told the id.</summary>
    public static bool IsLatest(string namedFlow) => namedFlow != "" && namedFlow == Id;

    public static void Close()
    {
        App.Settings.Delete(StartKey);
        App.Settings.Save();
    }
}
