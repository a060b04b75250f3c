using System.Net;
using System.Threading.Channels;
using LudoMivel.Rooms.Wire;
using MessagePack;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace LudoMivel.Rooms;

/// <summary>A peer's connection over the net.</summary>
sealed class HubLink(Uri address, RoomStart start, Action<RoomMessage> deliver) : IRelayLink
{
    static readonly TimeSpan ConnectWithin = TimeSpan.FromSeconds(10);

    readonly Channel<PeerMessage> outbox = Channel.CreateUnbounded<PeerMessage>(new() { SingleReader = true });
    readonly CancellationTokenSource closing = new();
    volatile bool connected;

    public void Send(PeerMessage message) => outbox.Writer.TryWrite(message);

    /// <summary>What was sent before still goes out.</summary>
    public void Close()
    {
        outbox.Writer.TryComplete();
        if (!connected) closing.Cancel();
    }

    /// <summary>From connecting to the end; never on the thread that draws.</summary>
    public async Task Run(JoinRequest request)
    {
        await using var connection = Build();
        try
        {
            await Connect(connection);
            var joining = MessagePackSerializer.Serialize(request, Packing.Messages);
            var messages = connection.StreamAsync<byte[]>("Join", joining, closing.Token);
            var speaking = Speak(connection);
            await foreach (var message in messages)
                deliver(MessagePackSerializer.Deserialize<RoomMessage>(message, Packing.Messages));
            deliver(new Lost(StopReason.SocketClosed));
            Close();
            await speaking;
        }
        catch (Exception error)
        {
            deliver(new Lost(Reason(error)));
        }
    }

    HubConnection Build() => new HubConnectionBuilder()
        .WithUrl(new UriBuilder(address)
        {
            Query = $"{RelayNetwork.TransportField}={Uri.EscapeDataString(start.Transport)}",
        }.Uri, Choose)
        .AddMessagePackProtocol()
        .WithKeepAliveInterval(TimeSpan.FromSeconds(2))
        .WithServerTimeout(TimeSpan.FromSeconds(8))
        .Build();

    async Task Connect(HubConnection connection)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        patience.CancelAfter(ConnectWithin);
        await connection.StartAsync(patience.Token);
        connected = true;
    }

    async Task Speak(HubConnection connection)
    {
        try
        {
            await foreach (var message in outbox.Reader.ReadAllAsync())
                await connection.SendAsync("Say", MessagePackSerializer.Serialize(message, Packing.Messages));
        }
        catch (Exception) when (connection.State != HubConnectionState.Connected)
        {
            // The stream of messages ends too, and tells why.
        }
        closing.Cancel();
    }

    StopReason Reason(Exception error) => error switch
    {
        TimeoutException or OperationCanceledException => StopReason.Timeout,
        _ => connected ? StopReason.SocketClosed : StopReason.Error,
    };

    /// <summary>Three different routes, as networks that break one often leave another alone.</summary>
    void Choose(HttpConnectionOptions options)
    {
        // A proxy without an address passes everything by; the machine's own knows no loopback.
        if (address.IsLoopback) options.Proxy = new WebProxy();
        switch (start.Transport)
        {
            case RoomStart.Udp:
                // HTTP/3 runs over UDP; where an end lacks it, only the fallback helps.
                options.Transports = HttpTransportType.LongPolling;
                options.HttpMessageHandlerFactory = handler => new PreferHttp3(handler, start.TransportFallback);
                break;
            case RoomStart.WebSocketSecure:
                options.Transports = HttpTransportType.WebSockets;
                options.SkipNegotiation = true;
                break;
            default:
                options.Transports =
                    HttpTransportType.WebSockets | (start.TransportFallback ? HttpTransportType.LongPolling : 0);
                break;
        }
    }
}
