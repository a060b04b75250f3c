using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;

namespace LudoMivel.Rooms.Tests;

/// <summary>A relay on loopback, and peers that are pumped until something holds.</summary>
public sealed class NetRelay : IAsyncLifetime
{
    readonly WebApplication app;
    readonly List<RoomClient> peers = [];

    public NetRelay()
    {
        // The machine's proxy, which knows no loopback, must not come between the programs of one machine.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        builder.Services.AddRooms("0123456789abcdef0123"u8.ToArray(), new RelayLimits { MessagesPerSecond = 50 });
        app = builder.Build();
        app.MapRooms();
    }

    public Relay Relay => app.Services.GetRequiredService<Relay>();

    public Uri Address => new(new Uri(app.Urls.First()), RelaySetup.DefaultPath);

    public Task InitializeAsync() => app.StartAsync();

    public async Task DisposeAsync()
    {
        foreach (var peer in peers) peer.Close();
        await Stop();
    }

    public Task Stop() => app.StopAsync();

    public string Ticket(string user, string room) =>
        app.Services.GetRequiredService<TicketSigner>().Issue(new(user, room, Players: 4));

    /// <summary>Starts a peer and waits for the result.</summary>
    public StopReason Start(RoomClient peer, RoomStart start, SharedObject? shared = null)
    {
        peers.Add(peer);
        var result = peer.Start(start, shared);
        Until(() => result.IsCompleted);
        return result.Result;
    }

    public RoomClient Join(string room, string user, SharedObject shared, string transport = RoomStart.Tcp)
    {
        var peer = NewPeer();
        var start = new RoomStart { Room = room, Ticket = Ticket(user, room), Players = 4, Transport = transport };
        Assert.Equal(StopReason.Ok, Start(peer, start, shared));
        return peer;
    }

    public RoomClient NewPeer() => new(new RelayNetwork(Address));

    public void Until(Func<bool> holds)
    {
        var watch = Stopwatch.StartNew();
        while (!holds())
        {
            // The relay itself waits 15 s for a peer that has gone and spoke by long polling.
            Assert.True(watch.Elapsed < TimeSpan.FromMinutes(1), "It never came true.");
            foreach (var peer in peers.ToArray()) peer.Pump();
            Thread.Sleep(2);
        }
    }
}
