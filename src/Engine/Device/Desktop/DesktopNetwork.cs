using System.Net.Sockets;

namespace LudoMivel.Engine;

/// <summary>Knocks at the backend now and then, in the background, and remembers whether somebody was there.</summary>
public sealed class DesktopNetwork(Uri backend, HostMap hosts, Clock clock) : INetwork
{
    const double SecondsBetween = 5;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(4);

    double nextKnock;
    volatile bool reached = true;

    public Reachability Reach
    {
        get
        {
            // A backend on this machine needs no network, also while it passes from one program to another.
            if (!backend.IsLoopback && clock.RealTime >= nextKnock)
            {
                nextKnock = clock.RealTime + SecondsBetween;
                _ = Task.Run(Knock);
            }
            return reached ? Reachability.LocalNetwork : Reachability.None;
        }
    }

    async Task Knock()
    {
        var target = hosts.Resolve(backend);
        var door = new OutsideProxy().GetProxy(target) ?? target;
        using var socket = new TcpClient();
        using var limit = new CancellationTokenSource(Patience);
        try
        {
            await socket.ConnectAsync(door.Host, door.Port, limit.Token).ConfigureAwait(false);
            reached = true;
        }
        catch (Exception error) when (error is SocketException or OperationCanceledException)
        {
            reached = false;
        }
    }
}
