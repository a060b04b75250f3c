/*
 * Sends requests to the backend with common headers and repeats one once if the connection failed.
 * The public methods wrap their input in a BackendRequest and hand the Send coroutine to
 * TryStartRequest, which runs it or keeps it in pendingRequests until OnEnable. Send's body does
 * not execute before that, so settings and login are read when the request starts, not when it was
 * asked for. A static field holds the one registered client; a second one removes itself on
 * waking.
 */
namespace LudoMivel.Game;

/// <summary>
/// The scene's line to the backend. A request lives and dies with its client: it waits while the client is switched
/// off, and when the client is destroyed nobody hears of it any more. Otherwise its receiver is called exactly once.
/// </summary>
[Single]
public sealed class LudoMivelBackendClient : Component
{
    const float RetryPause = 0.15f;

    static LudoMivelBackendClient? registered;

    /// <summary>
    /// Coroutines that were created but not started, in the order they were asked for.
    /// </summary>
    readonly List<IEnumerator> pendingRequests = [];
    bool running;

    public LudoMivelBackendConfig? config;

    /// <summary>The first client that woke and still lives.</summary>
    public static LudoMivelBackendClient? Instance => registered.OrNull();

    /// <summary>The client to use: one that runs, else any there is. It may lack its settings.</summary>
    public static LudoMivelBackendClient? ResolveActive()
    {
        // The preference is: the registered client if enabled, any enabled one, the registered one
        // though disabled, then whatever exists. A disabled client still accepts requests and
        // keeps them waiting.
        if (Instance is { IsActiveAndEnabled: true } ready) return ready;
        var all = Find.All<LudoMivelBackendClient>(inactive: true);
        return all.Find(client => client.IsActiveAndEnabled) ?? Instance ?? all.FirstOrDefault();
    }

    public void Get(string path, Action<LudoMivelBackendResult>? completed = null) =>
        TryStartRequest(Send(new("GET", path), completed));

    public void PostJson(string path, string? jsonBody, Action<LudoMivelBackendResult>? completed = null) =>
        TryStartRequest(Send(new("POST", path, HttpBody.Json(jsonBody ?? "{}")), completed));

    /// <summary>Posts a flat object; every value goes as a text.</summary>
    public void PostJsonFields(string path, IEnumerable<KeyValuePair<string, string>>? fields,
        Action<LudoMivelBackendResult>? completed = null)
    {
        // Copied once, since the fields are both counted and enumerated. The logged count includes
        // fields with blank keys, which Named drops afterwards.
        var all = fields?.ToArray() ?? [];
        Log.Info($"[MatchmakingTransport] POST JSON fields path={path} fieldCount={all.Length}");
        PostJson(path, FlatJson.Write(Named(all)), completed);
    }

    public void PostForm(string path, IEnumerable<KeyValuePair<string, string>>? fields,
        Action<LudoMivelBackendResult>? completed = null) =>
        TryStartRequest(Send(new("POST", path, HttpBody.Form(Named(fields ?? []))), completed));

    /// <summary>For parameters in the address. It is never repeated.</summary>
    public void PostWithoutBody(string path, Action<LudoMivelBackendResult>? completed = null) =>
        TryStartRequest(Send(new("POST", path, Repeatable: false), completed));

    protected override void OnWake()
    {
        // Destroys the whole node, not just this component, and returns before registering, so the
        // first client keeps its place. Once that one is gone, the next to wake can take over.
        if (Instance is { } other && other != this)
        {
            Node.Destroy();
            return;
        }
        registered = this;
        LudoMivelSession.SyncFromCanonicalLogin();
    }

    protected override void OnEnable()
    {
        running = true;
        // The list is copied and emptied before anything runs, so a request that changes it while
        // starting cannot disturb the loop or be started twice.
        var waiting = pendingRequests.ToArray();
        pendingRequests.Clear();
        foreach (var request in waiting) Run(request);
    }

    /// <summary>
    /// Only keeps new requests from starting; it does not itself stop those already under way.
    /// </summary>
    protected override void OnDisable() => running = false;

    void TryStartRequest(IEnumerator request)
    {
        if (running) Run(request);
        else pendingRequests.Add(request);
    }

    IEnumerator Send(BackendRequest request, Action<LudoMivelBackendResult>? completed)
    {
        // Checked at the start of the run, so a config set while the request waited still counts.
        // Without one the receiver gets a failure and nothing is sent.
        if (config is not { } settings)
        {
            completed?.Invoke(LudoMivelBackendResult.Fail("Backend config is missing."));
            yield break;
        }
        // A full address is used as it stands; whether it receives credentials is decided in
        // Headers.
        var url = request.Path.StartsWith("http", StringComparison.OrdinalIgnoreCase)
            ? request.Path.Trim()
            : settings.BuildUrl(request.Path);
        for (var attempt = 1; ; attempt++)
        {
            // Each attempt gets a new request and new headers, so a login that changed in between
            // is picked up. The body and the once-key come from the same BackendRequest. Timeouts
            // below 5 seconds are raised to 5.
            var call = App.Http.Send(new(request.Method, url)
            {
                Body = request.Body,
                Headers = Headers(request, url, settings),
                Timeout = Math.Max(5, settings.timeoutSeconds),
            });
            yield return call;
            var result = LudoMivelBackendResult.Of(call);
            // The second attempt reports its result whatever it is, so a request goes out twice at
            // most.
            if (attempt > 1 || !request.Repeatable || !IsRetryableFreshRequestFailure(result))
            {
                completed?.Invoke(result);
                yield break;
            }
            // The query is cut from the logged path, so parameters in the address stay out of the
            // log.
            Log.Warning($"[LudoMivelBackendClient] Upload transport failure{request.RetryNote} "
                + $"path={request.Path.Split('?')[0]} http={result.StatusCode} error={result.Error}");
            yield return Wait.RealSeconds(RetryPause);
        }
    }

    static HttpFields Headers(BackendRequest request, string url, LudoMivelBackendConfig settings)
    {
        LudoMivelSession.SyncFromCanonicalLogin();
        var headers = new HttpFields { ["Accept"] = "application/json" };
        // Token, user number and country go only to addresses the settings trust; the headers
        // after this block go to every address.
        if (settings.Trusts(url))
        {
            if (LudoMivelSession.HasAuthToken)
                headers["Authorization"] = $"Bearer {LudoMivelSession.AuthToken.Trim()}";
            if (LudoMivelSession.UserId > 0) headers["X-User-Id"] = LudoMivelSession.UserId.ToString();
            headers["X-Country-Code"] = LudoMivelSession.CountryCode.Trim().ToUpperInvariant();
        }
        headers["X-App-Channel"] = settings.appChannel;
        headers["X-App-Version"] = settings.appVersion;
        // Both attempts carry the same key. It is null for GET and for posts without a body.
        headers["Idempotency-Key"] = request.OnceKey;
        return headers;
    }

    /// <summary>Whether the line failed, and not the backend: only then a fresh request may do better.</summary>
    public static bool IsRetryableFreshRequestFailure(LudoMivelBackendResult result)
    {
        // An error that names curl 65 or a rewind counts whatever the status. Otherwise any status
        // or body means something answered, so 500 with an empty body is not repeated, while
        // status 0 with no body and "Request timeout" is.
        if (result.Success) return false;
        var error = result.Error.Trim();
        if (Says("Curl error 65") || Says("rewind")) return true;
        if (result.StatusCode != 0 || !string.IsNullOrWhiteSpace(result.Body)) return false;
        return error is "" || error.Equals("Unknown Error", StringComparison.OrdinalIgnoreCase)
            || Says("network") || Says("timeout") || Says("timed out");

        bool Says(string words) => error.Contains(words, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// Drops fields whose key is blank but keeps blank values.
    /// </summary>
    static IEnumerable<KeyValuePair<string, string>> Named(IEnumerable<KeyValuePair<string, string>> fields) =>
        fields.Where(field => !string.IsNullOrWhiteSpace(field.Key));
}
