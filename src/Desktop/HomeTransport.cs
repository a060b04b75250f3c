using LudoMivel.Engine;
using LudoMivel.Operator;

namespace LudoMivel.Desktop;

/// <summary>Names the player's home with each request, so that another user's operator leaves it unanswered.</summary>
sealed class HomeTransport(IHttpTransport network, HostMap hosts, BackendChoice backend) : IHttpTransport
{
    public async Task<HttpReply> Send(HttpRequest request, CancellationToken abort)
    {
        await backend.Ready.WaitAsync(abort).ConfigureAwait(false);
        if (backend.Shared?.Home is { } home && hosts.Resolve(new(request.Url)).IsLoopback)
            request.Headers[OperatorHost.HomeHeader] = home;
        return await network.Send(request, abort).ConfigureAwait(false);
    }
}
