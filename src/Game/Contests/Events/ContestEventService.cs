/*
 * Asks the backend for a contest's active event and hands the outcome to a callback; subclasses
 * parse a good body and shape the error record. A fetch is checked in order for a session, for a
 * client with its config, and then in Read for a usable reply. The first two checks answer before
 * FetchActiveEvent returns, while a reply comes through the client's callback. The endpoint fields
 * are read as the request is built, so set them before fetching.
 */
namespace LudoMivel.Game;

/// <summary>Fetches a contest's active event. Every fetch ends in one record, at worst one that says why not.</summary>
public abstract class ContestEventService(string contest, string defaultEndpoint) : ContestService
{
    static readonly string[] SignedOutWords = ["AUTH_TOKEN_MISSING", "Authorization token is required", "UNAUTHORIZED"];

    readonly string usualEndpoint = defaultEndpoint;

    public bool appendCountryCode = true;
    public string activeEventEndpoint = defaultEndpoint;

    protected string Tag => $"[{GetType().Name}]";

    LocalCupEventDto SignedOut => ErrorDto($"Sign in to view {contest}");

    public void SetActiveEventEndpoint(string? path) => activeEventEndpoint = path.Or(activeEventEndpoint);

    public void FetchActiveEvent(Action<LocalCupEventDto>? completed)
    {
        if (completed is null) return;
        if (!LudoMivelSession.EnsureAuthReady()) completed(SignedOut);
        else if (Client is { } client) client.Get(BuildEndpoint(), result => completed(Read(result)));
        else
        {
            Log.Warning($"{Tag} Backend client/config missing.");
            completed(ErrorDto("Backend client missing"));
        }
    }

    protected abstract LocalCupEventDto ErrorDto(string? message);

    protected abstract LocalCupEventDto ReadFetched(string body);

    internal static LocalCupEventDto Unavailable(string title) => new()
    {
        event_id = "",
        title = title,
        sponsor_name = "",
        sponsor_logo_url = "",
        status = "unavailable",
        entry_label = "-",
        prize_pool_label = "-",
        primary_action = "",
    };

    string BuildEndpoint()
    {
        var path = activeEventEndpoint.Or(usualEndpoint);
        // A path that already names a country keeps it, so the key is not sent twice.
        if (!appendCountryCode || path.Contains("country_code=")) return path;
        // This only warns: WithQuery drops blank values, so the request still goes out, without
        // country_code.
        if (Country == "") Log.Warning($"{Tag} No authoritative country. country_code will not be guessed.");
        return WithQuery(path, ("country_code", Country));
    }

    LocalCupEventDto Read(LudoMivelBackendResult result)
    {
        // Comes before the success test, because a successful reply may still carry an auth error
        // in its body.
        if (IsAuthFailure(result)) return SignedOut;
        if (result.Success && !result.Body.IsBlank()) return ReadFetched(result.Body);
        Log.Warning($"{Tag} Backend fetch failed. Status={result.StatusCode} Error={result.Error}");
        return ErrorDto("Backend error");
    }

    // Only a reply's own verdict counts: a rule may well speak of unauthorized play.
    static bool IsAuthFailure(LudoMivelBackendResult result)
    {
        // A successful body is searched only under these three keys, at any depth. A failed one is
        // searched as raw text, so there the words count wherever they stand.
        var verdict = result.Success ? new ContestReply(result.Body)["code error message"].Texts : [result.Body];
        return result.StatusCode is 401 or 403
            || verdict.Any(text => SignedOutWords.Any(word => text.Contains(word, StringComparison.OrdinalIgnoreCase)));
    }
}
