using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Channels;

namespace LudoMivel.Rooms.Tests;

/// <summary>A way to a server through which everything is late, stands still, or breaks.</summary>
public sealed class BadLine : IDisposable
{
    readonly TcpListener door = new(IPAddress.Loopback, 0);
    readonly Uri server;
    readonly List<TcpClient> open = [];
    volatile bool isSilent;

    public BadLine(Uri server)
    {
        this.server = server;
        door.Start();
        _ = Welcome();
    }

    public Uri Address => new UriBuilder(server) { Port = ((IPEndPoint)door.LocalEndpoint).Port }.Uri;

    /// <summary>Half of the ping.</summary>
    public TimeSpan Delay { get; set; }

    /// <summary>Nothing gets through, and nobody is told; it arrives when this is set back.</summary>
    public bool IsSilent { get => isSilent; set => isSilent = value; }

    /// <summary>Connections whose first words hold this are never answered.</summary>
    public string Swallows { get; set; } = "";

    public void Cut()
    {
        lock (open)
        {
            foreach (var end in open) end.Close();
            open.Clear();
        }
    }

    public void Dispose()
    {
        door.Stop();
        Cut();
    }

    async Task Welcome()
    {
        try
        {
            while (true)
            {
                var near = await door.AcceptTcpClientAsync();
                _ = Connect(near);
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The door is closed.
        }
    }

    async Task Connect(TcpClient near)
    {
        // The handshake is a ping of its own.
        await Task.Delay(2 * Delay);
        var far = new TcpClient { NoDelay = true };
        near.NoDelay = true;
        await far.ConnectAsync(server.Host, server.Port);
        lock (open) open.AddRange([near, far]);
        _ = Carry(near, far);
        _ = Carry(far, near);
    }

    async Task Carry(TcpClient from, TcpClient to)
    {
        var late = Channel.CreateUnbounded<(DateTime Due, byte[] Words)>();
        _ = Deliver(late.Reader, to);
        var buffer = new byte[64 * 1024];
        try
        {
            for (int read; (read = await from.GetStream().ReadAsync(buffer)) > 0;)
            {
                if (Swallows != "" && Encoding.ASCII.GetString(buffer, 0, read).Contains(Swallows)) return;
                late.Writer.TryWrite((DateTime.UtcNow + Delay, buffer[..read]));
            }
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException or InvalidOperationException)
        {
            // Cut.
        }
        late.Writer.TryComplete();
    }

    async Task Deliver(ChannelReader<(DateTime Due, byte[] Words)> late, TcpClient to)
    {
        try
        {
            await foreach (var (due, words) in late.ReadAllAsync())
            {
                while (IsSilent || DateTime.UtcNow < due) await Task.Delay(5);
                await to.GetStream().WriteAsync(words);
            }
            to.Close();
        }
        catch (Exception error) when (error is IOException or ObjectDisposedException or InvalidOperationException)
        {
            // Cut.
        }
    }
}
