using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>A binder of the older lobby: it asks the backend when it appears, and again on a timer.</summary>
/// <param name="leastInterval">How far any refresh pushes the next timed one at least, in seconds.</param>
public abstract class PolledBinder(float interval, float leastInterval) : Component
{
    double nextRefreshAt;

    [MayBeEmpty] public LudoMivelBackendClient? backendClient;
    public bool refreshOnStart = true, refreshOnEnable = true;

    /// <summary>0 switches the timer off.</summary>
    public float refreshIntervalSeconds = interval;

    protected static bool HasNewerBinder =>
        Find.First<LudoMivelAAAHomeLiveDataBackendBinder>(inactive: true) is not null;

    protected LudoMivelBackendClient? Client =>
        backendClient = backendClient.OrNull() ?? LudoMivelBackendClient.ResolveActive();

    public static string FormatAmount(decimal amount) => amount.ToString("0.##", CultureInfo.InvariantCulture);

    public static string CurrencySymbol(string? country) =>
        LudoMivelRuntimeFallbackResolver.ResolveCurrencySymbol(null, country);

    public static string Initial(string? name) => LeaderboardReading.Letters(name.Or("P"), 1);

    public void RefreshNow()
    {
        nextRefreshAt = App.Clock.RealTime + Math.Max(refreshIntervalSeconds, leastInterval);
        Refresh();
    }

    protected static bool IsRefusal(string reply) => JsonScan.Flag(reply, "success") == false;

    /// <summary>What a reply says of the player. The same key deeper down may be a bank's or an offer's.</summary>
    protected static string OwnText(string reply, params string[] keys)
    {
        var top = ReplyRow.Of(reply);
        ReplyRow[] places =
        [
            top, top.Inner("data"), top.Unwrapped("data").Inner("user"), top.Unwrapped("data").Inner("profile"),
        ];
        return keys.SelectMany(key => places.Select(place => place.Text(key))).FirstOrDefault(text => text != "", "");
    }

    protected abstract void Refresh();

    /// <summary>A reply for a player who has signed out meanwhile is dropped.</summary>
    protected void Ask(LudoMivelBackendClient client, string path, Action<LudoMivelBackendResult> answered)
    {
        var asker = LudoMivelSession.UserId;
        client.Get(path, result =>
        {
            if (!IsDestroyed && LudoMivelSession.UserId == asker) answered(result);
        });
    }

    protected override void OnEnable()
    {
        if (refreshOnEnable) RefreshNow();
    }

    protected override void OnStart()
    {
        if (refreshOnStart) RefreshNow();
    }

    protected override void OnUpdate()
    {
        if (refreshIntervalSeconds > 0 && App.Clock.RealTime >= nextRefreshAt) RefreshNow();
    }
}
