/*
 * Asks one endpoint for the live figures and writes them into three labels. Refresh sends the
 * request, ApplyJson picks the figures out of the reply, and Show writes all three together. Each
 * way of failing goes through Fail, which replaces all three figures with a dash, so old numbers
 * don't remain beside an error.
 */
using System.Globalization;

namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fills three figures: players online, live matches, paid today. <see cref="LudoMivelAAAHomeLiveDataBackendBinder"/>
/// replaced it; shown in "Legacy.Home.Router".
/// </summary>
public sealed class LudoMivelHomeLiveStatsBinder() : PolledBinder(interval: 30, leastInterval: 10)
{
    public const string Endpoint = "home/get-live-player-counts.php";
    const string Unknown = "-";

    [MayBeEmpty] public Label? onlineNowValueText, liveMatchesValueText, paidTodayValueText;
    public string liveCountsEndpoint = Endpoint;
    public bool appendCountryCode = true, logDebug = true;

    /// <summary>
    /// Keeps at most one decimal and ignores the device's culture: 12 gives "12", 12.34 gives
    /// "12.3", and null gives the dash.
    /// </summary>
    public static string FormatCount(decimal? count) => count?.ToString("0.#", CultureInfo.InvariantCulture) ?? Unknown;

    public void ShowLoading() => Show("...", "...", "...");

    public void ShowUnavailable() => Show(Unknown, Unknown, Unknown);

    public string BuildEndpoint() => ContestService.WithQuery(liveCountsEndpoint.Or(Endpoint).TrimStart('/'),
        ("country_code", appendCountryCode ? LudoMivelSession.CountryCode.ToUpperInvariant() : ""));

    /// <summary>
    /// A blank or refused reply fails as a whole. In an accepted one, a figure found under none of
    /// its keys becomes a dash while the others still show.
    /// </summary>
    public void ApplyJson(string? json)
    {
        if (json.IsBlank() || IsRefusal(json!))
        {
            Fail($"Backend failure: {JsonScan.Quoted(json, "message", "error").Or("backend returned success false")}");
            return;
        }
        var paid = JsonScan.Number(json,
            "paid_today", "paid_today_amount", "total_paid_today", "payouts_today", "paid_out_today");
        Show(
            FormatCount(JsonScan.Number(json,
                "online_now", "online_players", "live_players", "active_players", "players_online", "current_online")),
            FormatCount(JsonScan.Number(json,
                "live_matches", "active_matches", "matches_live", "running_matches", "ongoing_matches")),
            JsonScan.Quoted(json,
                    "paid_today_label", "paid_today_amount_label", "total_paid_today_label", "payouts_today_label")
                .Or(paid is { } sum ? CurrencySymbol(LudoMivelSession.CountryCode) + FormatAmount(sum) : Unknown));
    }

    protected override void OnWake() => ShowLoading();

    protected override void OnEnable()
    {
        // Skipping the base call as well keeps this binder from starting its work beside the newer
        // one.
        if (HasNewerBinder) Enabled = false;
        else base.OnEnable();
    }

    protected override void Refresh()
    {
        if (Client is not { } client) Fail("BackendClient missing.");
        else
            Ask(client, BuildEndpoint(), result =>
            {
                if (result.Success) ApplyJson(result.Body);
                else Fail($"Live stats failed. HTTP={result.StatusCode} err={result.Error}");
            });
    }

    /// <summary>
    /// Stores the label it finds in the field passed by reference, so the search by name runs only
    /// while that field holds no label.
    /// </summary>
    static void SetText(ref Label? label, string name, string value) =>
        (label = label.OrNull() ?? OlderLobbyWords.LabelNamed(name)).ShowPlain(value);

    void Show(string online, string matches, string paid)
    {
        SetText(ref onlineNowValueText, "OnlineNowValueText", online);
        SetText(ref liveMatchesValueText, "LiveMatchesValueText", matches);
        SetText(ref paidTodayValueText, "PaidTodayValueText", paid);
    }

    void Fail(string why)
    {
        // The switch silences only the log; the dashes are shown either way.
        if (logDebug) Log.Warning($"[HomeLiveStatsBinder] {why}");
        ShowUnavailable();
    }
}
