using System.Diagnostics;
using LudoMivel.Rooms;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Logging;

namespace LudoMivel.Bench;

/// <summary>
/// How many four-player rooms this machine carries at ten calls a second each. The relay has a process of its own; all
/// players share another one and the same processors, so a relay alone carries more.
/// </summary>
static class RoomsBench
{
    const double SlowestAllowed = 100;
    static readonly TimeSpan Measured = TimeSpan.FromSeconds(10);
    static readonly byte[] Key = "a key for measuring only"u8.ToArray();

    public static async Task Run()
    {
        using var relay = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["rooms", "relay"])
        {
            RedirectStandardOutput = true,
            RedirectStandardInput = true,
        })!;
        var address = new Uri((await relay.StandardOutput.ReadLineAsync())!);
        var carried = "none";
        try
        {
            Console.WriteLine("rooms   calls/s   delay ms: median   95 %   99 %   relay's processors");
            var load = new RoomLoad(address, new TicketSigner(Key) { Lifetime = TimeSpan.FromHours(1) });
            foreach (var rooms in new[] { 1, 100, 250, 500, 750, 1000, 1500, 2000, 3000, 4000 })
            {
                await load.Grow(rooms);
                var busyBefore = relay.TotalProcessorTime;
                var delays = await load.Measure(Measured);
                relay.Refresh();
                var busy = (relay.TotalProcessorTime - busyBefore) / Measured;
                Array.Sort(delays);
                double At(double share) =>
                    delays.Length == 0 ? double.PositiveInfinity : delays[(int)(share * (delays.Length - 1))];
                var rate = delays.Length / Measured.TotalSeconds;
                Console.WriteLine(
                    $"{rooms,5}   {rate,7:0}   {At(0.5),16:0.0}   {At(0.95),4:0.0}   {At(0.99),4:0.0}   {busy,6:0.0}");
                if (At(0.99) > SlowestAllowed || rate < rooms * RoomLoad.CallsPerSecond * 0.95) break;
                carried = $"{rooms} rooms, {rooms * 4} players, "
                    + $"median delay of a call {At(0.5):0.0} ms, 99 % within {At(0.99):0.0} ms";
            }
        }
        finally
        {
            relay.Kill();
        }
        Console.WriteLine($"Carried: {carried}");
    }

    public static async Task HostRelay()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        builder.Services.AddRooms(Key);
        await using var app = builder.Build();
        app.MapRooms();
        await app.StartAsync();
        Console.WriteLine(app.Urls.First() + RelaySetup.DefaultPath);
        while (await Console.In.ReadLineAsync() != null) { }
    }
}
