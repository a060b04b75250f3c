/*
 * Sends the device-link operations to the sign-in site and hands each outcome to a callback as a
 * Reply. The public calls check their input and go through Post, which sends only when linking is
 * available and the session is ready; Read then turns the answer into a Reply. Local refusals use
 * the same callback, before the call returns. Inspect should come before Approve, because it
 * remembers the scope that Approve sends along for the same code.
 */
namespace LudoMivel.Game;

/// <summary>Speaks to the sign-in site about the browsers that want to be linked to the account, or are.</summary>
public sealed class LudoMivelBrowserLinkClientV6 : Component
{
    public const int CodeLength = 20;

    const float TimeoutSeconds = 12;

    static readonly PerRun<bool> available = new(() => true);

    /// <summary>
    /// Set together by a successful Inspect and emptied when the next valid one starts, so the
    /// scope belongs to the code beside it.
    /// </summary>
    string reviewedCode = "", reviewedScope = "";

    /// <summary>This app is the account's authorised device; a build that is none switches linking off.</summary>
    public static bool IsAvailable { get => available.Value; set => available.Value = value; }

    /// <summary>
    /// Lower-case letters fail, so callers normalize first. For null the length comparison is false
    /// and All is not reached.
    /// </summary>
    public static bool ValidCode(string? code) => code?.Length == CodeLength && code.All(char.IsAsciiHexDigitUpper);

    public static string Normalize(string? code) => code.Or("").ToUpperInvariant();

    /// <summary>
    /// Unknown text passes unchanged, which lets Read send sentences already meant for the player
    /// through here too.
    /// </summary>
    public static string FriendlyError(string? error) => error switch
    {
        "code_invalid_or_expired" => "This code expired or was already used. Generate a new code in your browser.",
        "browser_name_changed" => "The browser name changed. Review the code again.",
        "browser_not_found" => "This browser is no longer linked to your account.",
        "explicit_confirmation_required" => "Review the browser name before approving.",
        "link_service_unavailable" => "The linking service is unavailable. Please try again.",
        "too_many_attempts" => "Too many attempts. Please wait a few minutes.",
        null or "" => "Unable to complete this request.",
        _ => error,
    };

    /// <summary>A failure always comes with words for the player.</summary>
    public static Reply Read(string text, int status, bool arrived)
    {
        // An unreadable body becomes a reply whose ok is false, so it takes the failure path
        // below.
        var reply = Json.Read<Reply>(text) ?? new() { error = "The link service did not return a valid response." };
        if (!reply.ok && reply.error == "") reply.error = reply.message.Or("Link request was rejected.");
        // A bad status overrules a body that says ok: status 502 with ok true and no error gives
        // "Connection failed (HTTP 502)." Other errors from the body are kept, except under 403
        // and 429.
        if (!arrived || status >= 400)
            (reply.ok, reply.error) = (false, status switch
            {
                403 => "Sign in again on your authorized Android device.",
                429 => "Too many attempts. Please try again later.",
                _ => reply.error.Or($"Connection failed (HTTP {status})."),
            });
        if (!reply.ok) reply.error = FriendlyError(reply.error);
        return reply;
    }

    public void Inspect(string? code, Action<Reply>? done)
    {
        var wanted = Normalize(code);
        if (!ValidCode(wanted))
        {
            done?.Invoke(new() { error = "Enter the 20-character code shown in your browser." });
            return;
        }
        // Forgotten before sending, so an inspection that fails or is still under way leaves no
        // earlier scope for Approve.
        reviewedCode = reviewedScope = "";
        Post("inspect", new() { approval_code = wanted }, reply =>
        {
            // Stored before the callback runs, so the callback may approve at once.
            if (reply.ok) (reviewedCode, reviewedScope) = (wanted, reply.scope);
            done?.Invoke(reply);
        });
    }

    public void Approve(string? code, string? label, Action<Reply>? done)
    {
        var body = new RequestBody { approval_code = Normalize(code), browser_label = label ?? "", confirmed = true };
        // A code other than the last one inspected goes out with an empty scope, not with another
        // code's.
        if (body.approval_code == reviewedCode) body.confirmed_scope = reviewedScope;
        if (ValidCode(body.approval_code) && body.browser_label != "") Post("approve", body, done);
        else done?.Invoke(new() { error = "Inspect the request and confirm its browser name first." });
    }

    /// <summary>
    /// Needs no earlier Inspect here; the screen itself asks for one before it denies.
    /// </summary>
    public void Deny(string? code, Action<Reply>? done) =>
        Post("deny", new() { approval_code = Normalize(code) }, done);

    public void List(Action<Reply>? done) => Post("list", new(), done);

    public void Revoke(long sessionId, Action<Reply>? done)
    {
        // A session that came without an id has 0 and is stopped here.
        if (sessionId > 0) Post("revoke", new() { browser_session_id = sessionId }, done);
        else done?.Invoke(new() { error = "Invalid browser session." });
    }

    void Post(string operation, RequestBody body, Action<Reply>? done)
    {
        if (!IsAvailable) done?.Invoke(new() { error = "Linking is available in the Android app." });
        else if (!LudoMivelSession.EnsureAuthReady())
            done?.Invoke(new() { error = "Sign in on your authorized Android device first." });
        else
        {
            var request = HttpRequest.Post($"https://{Sites.Current.signIn}/device-link/{operation}.php",
                HttpBody.Json(Json.Write(body)) with { ContentType = "application/json" }, TimeoutSeconds);
            request.Headers["Authorization"] = "Bearer " + AuthService.GetAuthToken();
            App.Http.Send(request, call =>
            {
                // The answer may arrive after this component is destroyed; then nobody is called.
                if (this != null) done?.Invoke(Read(call.Text, call.Status, call.Success));
            });
        }
    }

    /// <summary>
    /// Strings start empty, so a key the answer leaves out reads as "" in the checks above. The
    /// list of sessions may be null or hold nulls, which the reader must allow for.
    /// </summary>
    public sealed class Reply
    {
        public bool ok, denied, revoked;
        public string scope = "", error = "", message = "", browser_label = "";
        public BrowserSession?[]? sessions;
    }

    public sealed class BrowserSession
    {
        public long id;
        public string label = "", expires_at = "", revoked_at = "";
    }

    /// <summary>
    /// One shape serves all operations: each fills in what it needs and leaves the rest at its
    /// defaults.
    /// </summary>
    sealed class RequestBody
    {
        public string approval_code = "", browser_label = "";
        public bool confirmed;
        public string confirmed_scope = "";
        public long browser_session_id;
    }
}
