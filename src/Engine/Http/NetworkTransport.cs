using System.Net;
using System.Text;

namespace LudoMivel.Engine;

/// <summary>
/// Sends requests over the network with their own headers only: no cookies, no expectations, a known length.
/// A GET follows redirects, everything else reports them.
/// </summary>
public sealed class NetworkTransport(HostMap hosts) : IHttpTransport, IDisposable
{
    const int LongestChain = 10;

    readonly HttpClient client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        UseCookies = false,
        Proxy = new OutsideProxy(),
        ActivityHeadersPropagator = null,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        RequestHeaderEncodingSelector = (_, _) => Encoding.UTF8,
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>Requests wait for it: a backend that starts together with the app.</summary>
    public Task Ready { get; init; } = Task.CompletedTask;

    // The first request of a process sets up much on its way; none of that may hold up a frame.
    public Task<HttpReply> Send(HttpRequest request, CancellationToken abort) =>
        Task.Run(() => Follow(request, abort), abort);

    public void Dispose() => client.Dispose();

    async Task<HttpReply> Follow(HttpRequest request, CancellationToken abort)
    {
        await Ready.WaitAsync(abort).ConfigureAwait(false);
        var start = new Uri(request.Url);
        var address = start;
        for (var hop = 0; ; hop++)
        {
            using var message = Build(request, address, trusted: address.Authority == start.Authority);
            using var answer = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, abort)
                .ConfigureAwait(false);
            if (request is { Method: "GET", FollowsRedirects: true } && hop < LongestChain
                && Next(address, answer) is { } next)
            {
                address = next;
                continue;
            }
            await answer.Content.LoadIntoBufferAsync(request.LargestReply, abort).ConfigureAwait(false);
            return new((int)answer.StatusCode, await answer.Content.ReadAsByteArrayAsync(abort).ConfigureAwait(false),
                FieldsOf(answer));
        }
    }

    HttpRequestMessage Build(HttpRequest request, Uri address, bool trusted)
    {
        var target = hosts.Resolve(address);
        var message = new HttpRequestMessage(new(request.Method), target);
        if (target != address) message.Headers.Host = address.Authority;
        if (request.Body is { } body)
        {
            message.Content = new ByteArrayContent(body.Content);
            message.Content.Headers.TryAddWithoutValidation("Content-Type",
                request.Headers["Content-Type"] ?? body.ContentType);
        }
        foreach (var (name, value) in request.Headers)
        {
            if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase)) continue;
            // The other headers name the player; another program, be it on the same host, has no business with them.
            if (!trusted && !name.Equals("Accept", StringComparison.OrdinalIgnoreCase)) continue;
            if (!message.Headers.TryAddWithoutValidation(name, value))
                throw new ArgumentException($"The header {name} cannot be sent.");
        }
        return message;
    }

    static Uri? Next(Uri address, HttpResponseMessage answer)
    {
        if (answer.StatusCode is not (HttpStatusCode.MovedPermanently or HttpStatusCode.Found or HttpStatusCode.SeeOther
            or HttpStatusCode.TemporaryRedirect or HttpStatusCode.PermanentRedirect)) return null;
        if (answer.Headers.Location is not { } location) return null;
        var next = new Uri(address, location);
        return next.Scheme == Uri.UriSchemeHttps || next.Scheme == address.Scheme ? next : null;
    }

    static HttpFields FieldsOf(HttpResponseMessage answer)
    {
        var fields = new HttpFields();
        foreach (var (name, values) in answer.Headers.NonValidated) fields[name] = values.ToString();
        foreach (var (name, values) in answer.Content.Headers.NonValidated) fields[name] = values.ToString();
        return fields;
    }
}
