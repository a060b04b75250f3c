/*
 * Posts a support request as JSON and turns the reply into a PublicLoginSupportResponse. Send runs
 * as a routine: it waits for the call, has Classify judge the status and hands the result to the
 * callback once.
 */
using System.Globalization;
using static LudoMivel.Game.PublicLoginSupportOutcome;

namespace LudoMivel.Game;

/// <summary>Writes to support without a session. Only the status of the reply counts.</summary>
public static class PublicLoginSupportClient
{
    public static string Endpoint => LudoMivelBackendConfig.Load().BuildUrl("support/public-contact.php");

    public static HttpRequest CreateRequest(PublicLoginSupportPayload payload) => new("POST", Endpoint)
    {
        Body = HttpBody.Json(Json.Write(payload)) with { ContentType = "application/json" },
        Timeout = 20,
        Headers = { ["Accept"] = "application/json" },
    };

    public static IEnumerator Send(PublicLoginSupportPayload payload, Action<PublicLoginSupportResponse> completed)
    {
        var call = App.Http.Send(CreateRequest(payload));
        try
        {
            yield return call;
            completed(Classify(call.Status, call.Outcome == HttpOutcome.NoAnswer, call.Header("Retry-After")));
        }
        finally
        {
            // Reached as well when the callback throws or the routine is disposed while waiting,
            // so that the call does not outlive it.
            call.Abort();
        }
    }

    /// <summary>
    /// A known status decides before the network flag does: 201 counts as sent even if the flag is
    /// set. The flag and status 0 matter only for the rest.
    /// </summary>
    public static PublicLoginSupportResponse Classify(int status, bool isNetworkError, string? retryAfter) =>
        status switch
        {
            201 => new(Sent),
            400 or 422 => new(Invalid),
            429 => new(RateLimited, RetrySeconds(retryAfter)),
            503 => new(Unavailable),
            _ => new(status == 0 || isNetworkError ? NetworkError : Failed),
        };

    /// <summary>The header holds seconds or a date.</summary>
    public static int RetrySeconds(string? header)
    {
        var invariant = CultureInfo.InvariantCulture;
        // "120" gives 120, and a date 90.4 seconds ahead gives 91. A missing or unreadable header
        // gives 60.
        var seconds = long.TryParse(header, NumberStyles.Integer, invariant, out var whole) ? whole
            : DateTimeOffset.TryParse(header, invariant, DateTimeStyles.AssumeUniversal, out var date)
                ? Math.Ceiling((date.UtcDateTime - App.Clock.UtcNow).TotalSeconds)
            : 60;
        // Keeps the wait between one second and one day, so "0" or a past date gives 1.
        return (int)Math.Clamp(seconds, 1, 86400);
    }
}
