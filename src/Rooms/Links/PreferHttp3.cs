/*
 * Stamps each outgoing request with version 3.0 before passing it on; orOlder decides whether a
 * lower version may answer or the request fails without HTTP/3.
 */
using System.Net;

namespace LudoMivel.Rooms;

/// <summary>Asks for HTTP/3 on every request.</summary>
sealed class PreferHttp3(HttpMessageHandler inner, bool orOlder) : DelegatingHandler(inner)
{
    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        request.Version = HttpVersion.Version30;
        request.VersionPolicy =
            orOlder ? HttpVersionPolicy.RequestVersionOrLower : HttpVersionPolicy.RequestVersionExact;
        return base.SendAsync(request, cancel);
    }
}
