/*
 * Reads the live counts from one public endpoint and writes them on the Duel, Arena and Combat
 * cards. Waking binds the texts, and enabling then starts KeepReading, which reads and waits in
 * turn until disabling stops it. Each Read shows the loading text, sends one request and ends by
 * writing either all three counts or the error text on all three.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>
/// Fills the live line of three mode cards, asking without a sign-in. <see cref="LiveCounts"/> replaced it; shown in
/// "Legacy.Home.Router".
/// </summary>
public sealed class LudoWyvornLiveCountsController : Component
{
    const float LeastWait = 10, Patience = 15;

    Routine? refreshRoutine;

    public readonly TextPair duelLiveText = new(), arenaLiveText = new(), combatLiveText = new();
    public string endpointUrl = LudoMivelBackendConfig.Load().BuildUrl(LudoMivelHomeLiveStatsBinder.Endpoint);
    public string duelFormat = "{0} live", arenaFormat = "{0} live", combatFormat = "{0} competing";
    public string loadingText = "...", errorText = "--";
    public float refreshSeconds = 45;
    public bool refreshOnEnable = true;

    public string[] countryPrefsKeys =
    [
        "country_code", "selected_country_code", "player_country_code", "ludowyvorn_country_code", "CountryCode",
        "SelectedCountryCode",
    ];

    /// <summary>
    /// Short form for a card: 9,999 stays "9999", 12,000 becomes "12K" and 2,000,000 becomes "2M".
    /// A negative count shows as 0.
    /// </summary>
    public static string FormatCount(int count) => count switch
    {
        >= 1_000_000 => $"{count / 1e6:0.#}M",
        >= 10_000 => $"{count / 1e3:0.#}K",
        _ => $"{Math.Max(0, count)}",
    };

    public void StartRefreshing()
    {
        // Stopping the earlier loop first keeps repeated calls from leaving several loops running.
        StopRefreshing();
        refreshRoutine = Run(KeepReading());
    }

    public void StopRefreshing() => Stop(refreshRoutine);

    /// <summary>
    /// A single read beside the loop: it neither resets the loop's wait nor is held in
    /// refreshRoutine, so StopRefreshing doesn't reach it.
    /// </summary>
    public void RefreshNow() => Run(Read());

    public void AutoBindByHomeSceneNames()
    {
        Bind(duelLiveText, "DuelCard");
        Bind(arenaLiveText, "ArenaCard");
        Bind(combatLiveText, "CombatCard");
    }

    public void SetAll(string duel, string arena, string combat)
    {
        duelLiveText.Write(duel);
        arenaLiveText.Write(arena);
        combatLiveText.Write(combat);
    }

    /// <summary>
    /// Tries the setting keys in their listed order and takes the first that isn't blank; the
    /// resolver then has the last word, also when none is set.
    /// </summary>
    public string GetCountryCode() => LudoMivelRuntimeFallbackResolver.ResolveCountryCode(
        countryPrefsKeys.Select(key => App.Settings.GetText(key).Trim()).FirstOrDefault(code => code != ""));

    /// <summary>
    /// Binding happens on waking, before OnEnable can start a read that writes to these texts.
    /// </summary>
    protected override void OnWake() => AutoBindByHomeSceneNames();

    protected override void OnEnable()
    {
        if (refreshOnEnable) StartRefreshing();
    }

    protected override void OnDisable() => StopRefreshing();

    static void Bind(TextPair texts, string cardName)
    {
        var card = Find.Named(cardName).FirstOrDefault();
        texts.Bind(card, name => name.SameAs("LiveCount"));
        texts.Bind(card, "live");
    }

    IEnumerator KeepReading()
    {
        while (true)
        {
            yield return Read();
            // The wait begins after the read, so rounds are further apart than the setting says by
            // the time a request takes. A refreshSeconds of 3 is raised to 10.
            yield return Wait.Seconds(Math.Max(refreshSeconds, LeastWait));
        }
    }

    IEnumerator Read()
    {
        SetAll(loadingText, loadingText, loadingText);
        // Continues a query that the endpoint already has, or starts one.
        var query = $"{(endpointUrl.Contains('?') ? '&' : '?')}country_code={Uri.EscapeDataString(GetCountryCode())}";
        var call = App.Http.Send(new("GET", endpointUrl + query)
        {
            Headers = new() { ["Accept"] = "application/json" },
            Timeout = Patience,
        });
        yield return call;

        // A failed call is read as an empty reply, so it takes the same error path as a reply
        // without the success flag or the counts.
        var reply = ReplyRow.Of(call.Success ? call.Text : "");
        if (reply.Flag("success") && reply.Inner("counts") is { Exists: true } counts)
        {
            SetAll(Line(duelFormat, "duel_live"), Line(arenaFormat, "arena_live"), Line(combatFormat, "combat_live"));
            yield break;
        }
        Log.Warning($"[LudoWyvorn Live Counts] Bad response. code={call.Status} {call.Error}");
        SetAll(errorText, errorText, errorText);

        // Called only once the counts are known to exist; puts the shortened number into the
        // card's format, so 12,000 with "{0} live" reads "12K live".
        string Line(string format, string key) => string.Format(format, FormatCount(reply.Inner("counts").Whole(key)));
    }
}
