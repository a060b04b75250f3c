/*
 * Pairs the outcome of a support request with the wait before the next one, and words it for the
 * sheet. The wait is 0 unless the client supplies one.
 */
namespace LudoMivel.Game;

/// <param name="RetrySeconds">Of use when rate-limited.</param>
public readonly record struct PublicLoginSupportResponse(PublicLoginSupportOutcome Outcome, int RetrySeconds = 0)
{
    /// <summary>
    /// A network error is not worded as a failure, because the request may have arrived before the
    /// connection broke. The sheet also uses the rate-limit sentence when it reopens during a wait.
    /// </summary>
    public string Words => Outcome switch
    {
        PublicLoginSupportOutcome.Sent => "Your support request has been sent. Our team will follow up by email.",
        PublicLoginSupportOutcome.Invalid => "Please check your email, issue type and message, then try again.",
        PublicLoginSupportOutcome.RateLimited => "Too many requests. Please wait before sending again.",
        PublicLoginSupportOutcome.Unavailable => "Support is temporarily unavailable. Please try again later.",
        PublicLoginSupportOutcome.NetworkError => "We couldn't confirm whether your request was received. "
            + "Check your connection and email before sending again.",
        _ => "We couldn't confirm your support request. Please try again later.",
    };
}
