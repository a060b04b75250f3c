/*
 * Answers from the cache when it can, and otherwise gathers callbacks while a single request runs.
 * Finish stores the result, ends the waiting and calls everyone back with the same configuration.
 * Cache, waiting list and asking client are shared by all callers.
 */
namespace LudoMivel.Game;

/// <summary>Fetches the Classic entries with one request for all who ask, and keeps them for a while.</summary>
public static partial class LudoMivelAAAGameModeEntryConfigLoader
{
    const float CacheSeconds = 45;

    static readonly PerRun<Cached?> cached = new(() => null);
    static readonly PerRun<List<Action<LudoMivelAAAGameModeEntryConfig>>> pendingCallbacks = new(() => []);

    // A request dies with its client, and then nobody may wait for it.
    static readonly PerRun<LudoMivelBackendClient?> asking = new(() => null);

    /// <summary>However old it is.</summary>
    public static LudoMivelAAAGameModeEntryConfig? LastConfig => cached.Value?.Config;

    /// <summary>
    /// A wholly empty configuration does not count, because Load never serves one from the cache
    /// anyway.
    /// </summary>
    public static bool CachedArenaTemplatesMissing =>
        LastConfig is { ArenaTemplates.Count: 0, DuelTemplates.Count: > 0 };

    /// <summary>Another player or market has other prices.</summary>
    static (int, string, bool) Asker =>
        (LudoMivelSession.UserId, LudoMivelSession.CountryCode, LudoMivelSession.HasAuthToken);

    /// <summary>The callback may run before this returns.</summary>
    public static void Load(LudoMivelBackendClient? client, bool forceRefresh,
        Action<LudoMivelAAAGameModeEntryConfig>? completed)
    {
        if (completed is null) return;
        LudoMivelSession.SyncFromCanonicalLogin();
        var asker = Asker;
        if (!forceRefresh && cached.Value is { Config.HasTemplates: true } known && known.Asker == asker
            && App.Clock.RealTime - known.At < CacheSeconds)
        {
            completed(known.Config);
            return;
        }
        // Drops callbacks left over from a request whose client is gone. This must come before the
        // new callback is added, or that one would be lost too.
        if (asking.Value == null) pendingCallbacks.Value.Clear();
        pendingCallbacks.Value.Add(completed);
        // A forced load also joins the running request instead of starting a second.
        if (asking.Value != null) return;
        if (client == null || !LudoMivelSession.HasAuthToken)
        {
            Finish(LudoMivelAAAGameModeEntryConfig.Empty("Sign in to load entry fees."), asker);
            return;
        }
        // Set before the request, so that an answer arriving at once can still reset it in Finish.
        asking.Value = client;
        client.Get("game/get-match-templates.php", result =>
        {
            var config = EntryConfigReader.BuildConfig(result.Success ? result.Body : "", !result.Success);
            // An empty result is not passed on, so the fees applied earlier stay in place.
            if (config.HasTemplates || config.DuelFees.Length > 0)
                LudoMivelHomeBackendSink.ApplyEntryFees(config.DuelFees, config.ArenaFees, config.PlatformFeePercent,
                    config.ArenaFirstPercent, config.ArenaSecondPercent);
            Finish(config, asker);
        });
    }

    public static void ClearCache()
    {
        // A request already on its way is not stopped, and its answer fills the cache again.
        cached.Value = null;
        LudoMivelAAAEntryFeeAmountResolver.Clear();
    }

    static void Finish(LudoMivelAAAGameModeEntryConfig config, (int, string, bool) asker)
    {
        // State is reset before the callbacks run, because one of them may call Load again; it
        // then joins a new list and not the one being walked here.
        var waiting = pendingCallbacks.Value;
        (cached.Value, asking.Value, pendingCallbacks.Value) = (new(config, App.Clock.RealTime, asker), null, []);
        foreach (var completed in waiting) completed(config);
    }

    sealed record Cached(LudoMivelAAAGameModeEntryConfig Config, double At, (int, string, bool) Asker);
}
