/*
 * Supplies the Elite tiers of the player's market through a short-lived cache. Load answers from
 * Cached while it is fresh and was filled for the same country and sign-in state, joins a request
 * that is already running, or starts one. BuildConfig turns the reply into two tier lists, and
 * Finish stores them and calls everyone in Waiting. Empty and failed answers are stored in the
 * same way, so they too are repeated until the time is up or a caller forces a refresh.
 */
namespace LudoMivel.Game;

/// <summary>Fetches the Elite tiers with one request for all who ask, and keeps the answer for a moment.</summary>
public static class LudoMivelAAAEliteEntryTierLoader
{
    public const string SignInFirst = "Sign in to load Elite entry fees.";
    const string Path = "game/get-elite-match-templates.php";
    const float CacheSeconds = 20;

    static readonly string[] CountryKeys =
        ["SELECTED_COUNTRY_CODE", "COUNTRY_CODE", "selected_country_code", "country_code"];

    static readonly PerRun<(EliteTierConfig Config, double At, (string, bool) Asker)?> Cached = new(() => null);
    static readonly PerRun<Request?> InFlight = new(() => null);

    /// <param name="Message">Why there are no tiers; empty when there are some.</param>
    public sealed record EliteTierConfig(
        IReadOnlyList<MatchTemplateEntry> DuelTemplates, IReadOnlyList<MatchTemplateEntry> ArenaTemplates,
        string Message)
    {
        /// <summary>The backend gave none, and may do so later.</summary>
        public bool IsUnanswered { get; init; }

        public static EliteTierConfig Empty(string? message) => new([], [], message ?? "");
    }

    /// <summary>What this market was offered last, however old it is.</summary>
    public static EliteTierConfig? LastConfig =>
        Cached.Value is { } known && known.Asker == (SafeCountry(), LudoMivelSession.EnsureAuthReady())
            ? known.Config
            : null;

    /// <summary>
    /// The fee id is preferred, and the template id stands in when there is none above zero.
    /// </summary>
    public static int ResolveEliteTierId(MatchTemplateEntry entry) =>
        entry.EntryFeeId > 0 ? entry.EntryFeeId : entry.TemplateId;

    /// <summary>The callback may run before this returns.</summary>
    public static void Load(LudoMivelBackendClient? client, bool forceRefresh, Action<EliteTierConfig>? completed)
    {
        if (completed is null) return;
        // Has to come before the country and sign-in state are read, because those two form the
        // cache key.
        LudoMivelSession.SyncFromCanonicalLogin();
        var (country, isSignedIn) = (SafeCountry(), LudoMivelSession.EnsureAuthReady());
        if (!forceRefresh && Cached.Value is { } known && known.Asker == (country, isSignedIn)
            && App.Clock.UnscaledTime - known.At < CacheSeconds)
        {
            completed(known.Config);
            return;
        }

        // A request dies with its client, and then nobody may wait for it.
        if (InFlight.Value is { } running && running.Client != null)
        {
            // Even a forced refresh joins the running request instead of sending a second one.
            running.Waiting.Add(completed);
            return;
        }
        // Registered before anything can finish, so that an immediate answer clears InFlight
        // instead of being overwritten by a request that is already done.
        var request = InFlight.Value = new(client, [completed]);
        if (!isSignedIn) Finish(EliteTierConfig.Empty(SignInFirst));
        else if (client == null) Finish(EliteTierConfig.Empty("Elite entry service is unavailable."));
        else client.Get($"{Path}?country_code={Uri.EscapeDataString(country)}", result => Finish(BuildConfig(result)));

        void Finish(EliteTierConfig config)
        {
            (Cached.Value, InFlight.Value) = ((config, App.Clock.UnscaledTime, (country, isSignedIn)), null);
            // The cache is filled and InFlight cleared before this loop. A callback that calls
            // Load again therefore does not add itself to the list being walked, which would
            // throw.
            foreach (var waiting in request.Waiting) waiting(config);
        }
    }

    static EliteTierConfig BuildConfig(LudoMivelBackendResult result)
    {
        LudoMivelAAAEliteExactPrizeCache.Capture(result.Success ? result.Body : null);
        if (!result.Success)
        {
            Log.Warning($"[ElitePanel] Elite templates failed. http={result.StatusCode} endpoint={Path}");
            // IsUnanswered sets a failed request apart from a reply that simply lists no tiers.
            return EliteTierConfig.Empty("Could not load Elite entry fees.") with { IsUnanswered = true };
        }
        LudoMivelCurrencyFormatter.CaptureBackendDisplayContext(result.Body);
        // Comes before the parsing, because the reader asks this resolver for the amount of each
        // tier.
        LudoMivelAAAEntryFeeAmountResolver.CaptureTemplates(result.Body, isElite: true);
        var record = EliteReply.Read(result.Body);
        var duel = EliteTierReader.ParseTiers(result.Body, record, "duel");
        var arena = EliteTierReader.ParseTiers(result.Body, record, "arena");
        Log.Info($"[ElitePanel] Elite tiers returned. duel={duel.Count} arena={arena.Count}");
        // One tier in either mode is enough for an empty message: three duel tiers and no arena
        // tier count as a success.
        return new(duel, arena, duel.Count + arena.Count > 0 ? "" : "No active Elite tiers from server.");
    }

    /// <summary>
    /// The session's code comes first here, then the stored keys. A blank or one of the listed
    /// names becomes "GM", so "gmd" and "The Gambia" share one cache key.
    /// </summary>
    static string SafeCountry()
    {
        var stored = CountryKeys.Select(key => App.Settings.GetText(key)).Prepend(LudoMivelSession.CountryCode);
        var code = Words.FirstNonEmpty([.. stored]).ToUpperInvariant();
        return code is "" or "GAMBIA" or "THE GAMBIA" or "GMD" ? "GM" : code;
    }

    sealed record Request(LudoMivelBackendClient? Client, List<Action<EliteTierConfig>> Waiting);
}
