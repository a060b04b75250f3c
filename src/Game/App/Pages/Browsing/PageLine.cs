/*
 * Sends the requests of a page view through App.Http with cookies from its own container, and
 * leaves redirects to the caller. Send does not test the address, so Reaches must be asked first.
 */
using System.Net;

namespace LudoMivel.Game;

/// <summary>The requests of one page view. Its cookies end with it, and the app's session never travels here.</summary>
sealed class PageLine(IReadOnlyList<string> hosts)
{
    const float Patience = 20;

    readonly CookieContainer cookies = new();

    public bool Reaches(Uri address) => address.Scheme == Uri.UriSchemeHttps && address.IsOn(hosts);

    public HttpCall Send(PageRequest request, string accept, int largest, Action<HttpCall> answered)
    {
        var address = request.Address;
        // The fragment is cut off: /shop?a=1#top asks for /shop?a=1.
        var sent = new HttpRequest(request.Form is null ? "GET" : "POST", address.GetLeftPart(UriPartial.Query))
        {
            Body = request.Form,
            Timeout = Patience,
            LargestReply = largest,
            FollowsRedirects = false,
            Headers =
            {
                ["Accept"] = accept,
                ["Accept-Language"] = LudoWyvornLocalizationRuntime.ResolveLanguageCode(),
                ["Cookie"] = cookies.GetCookieHeader(address) is { Length: > 0 } known ? known : null,
                ["Origin"] = request.Form is null ? null : $"https://{address.Authority}",
            },
        };
        return App.Http.Send(sent, call =>
        {
            // Cookies are kept before the answer is passed on, because the caller may follow a
            // redirect at once and that request must carry them.
            Keep(address, call.Header("Set-Cookie"));
            answered(call);
        });
    }

    void Keep(Uri address, string? offered)
    {
        if (offered is null) return;
        try
        {
            // A cookie that the container refuses is logged and dropped; the answer still reaches
            // the caller.
            cookies.SetCookies(address, offered);
        }
        catch (CookieException)
        {
            Log.Warning($"[PageView] {address.Host} offered a cookie that cannot be kept.");
        }
    }
}
