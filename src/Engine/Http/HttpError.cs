using System.Net.Sockets;
using System.Security.Authentication;

namespace LudoMivel.Engine;

/// <summary>
/// Failures in words that stay the same on every system, for callers decide by them whether to try again.
/// </summary>
static class HttpError
{
    public static string TextOf(Exception? error) => error switch
    {
        null or OperationCanceledException => "Request aborted",
        UriFormatException or NotSupportedException => "Malformed address",
        ArgumentException => "Malformed request",
        HttpRequestException { InnerException: AuthenticationException } => "Secure connection refused",
        HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } =>
            "Network error: unknown host",
        HttpRequestException { HttpRequestError: HttpRequestError.ConfigurationLimitExceeded } => "Reply too large",
        HttpRequestException or IOException or SocketException => "Network error: no connection",
        _ => "Unknown Error",
    };
}
