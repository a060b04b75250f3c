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
    static readonly TimeSpan ConnectWithin = TimeSpan.FromSeconds(15), HeadStart = TimeSpan.FromSeconds(1.5);

    /// <summary>The quickest to connect first.</summary>
    static readonly string[] Transports = [RoomStart.WebSocketSecure, RoomStart.Tcp, RoomStart.Udp];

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
        try
        {
            await using var connection = await Connect();
            connected = true;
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
            var cause = error.GetBaseException();
            deliver(new Lost(Reason(error), $"{cause.GetType().Name}: {cause.Message}"));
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

    /// <summary>
    /// A transport that is slow to connect gets the others beside it, and the first that is there carries the room. One
    /// that is refused fails at once.
    /// </summary>
    async Task<HubConnection> Connect()
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        patience.CancelAfter(ConnectWithin);
        var tries = new List<Task<HubConnection>>();
        string[] transports = start.TransportFallback ? [start.Transport, .. Transports] : [start.Transport];
        foreach (var transport in transports.Distinct())
        {
            tries.Add(new HubLink(address, start with { Transport = transport }, deliver).Open(patience.Token));
            await Task.WhenAny(FirstOf(tries), Task.Delay(HeadStart, patience.Token));
            if (tries.Exists(each => each.IsCompletedSuccessfully) || tries.TrueForAll(each => each.IsCompleted)) break;
        }
        var first = await FirstOf(tries);
        patience.Cancel();
        foreach (var late in tries.Where(each => each != first)) _ = Drop(late);
        return await first;
    }

    async Task<HubConnection> Open(CancellationToken patience)
    {
        var connection = Build();
        try
        {
            await connection.StartAsync(patience);
            return connection;
        }
        catch
        {
            await connection.DisposeAsync();
            throw;
        }
    }

    /// <summary>The first that connects, else the last that fails.</summary>
    static async Task<Task<HubConnection>> FirstOf(IEnumerable<Task<HubConnection>> tries)
    {
        var open = tries.ToList();
        while (true)
        {
            var ended = await Task.WhenAny(open);
            if (ended.IsCompletedSuccessfully || open.Count == 1) return ended;
            open.Remove(ended);
        }
    }

    static async Task Drop(Task<HubConnection> late)
    {
        await ((Task)late).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (late.IsCompletedSuccessfully) await late.Result.DisposeAsync();
    }

    async Task Speak(HubConnection connection)
    {
        try
        {
            await foreach (var message in outbox.Reader.ReadAllAsync())
                await connection.SendAsync("Say", MessagePackSerializer.Serialize(message, Packing.Messages));
            closing.Cancel();
        }
        catch (Exception) when (connection.State != HubConnectionState.Connected)
        {
            // The stream of messages ends too, and tells why.
        }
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
